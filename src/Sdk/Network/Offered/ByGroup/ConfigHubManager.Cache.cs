using System.Text.Json;
using Engine.Data;
using Sdk.Core;
using static Sdk.Network.ConfigHubUtil;

namespace Sdk.Network;

// The first cache: every group's configuration that the server has sent, encrypted in the preferences.
public sealed partial class ConfigHubManager
{
    private readonly Dictionary<string, CacheModule> cacheModules = [];

    public bool CacheExist(string guid, int groupId) => Cached(guid)?.Groups.ContainsKey(groupId) == true;

    /// <summary>
    /// The group with this id, or, below 0, the one that the server named. When it is too old for this program, all groups of the
    /// module are dropped.
    /// </summary>
    private CacheGroup? Group(ConfigManagerBase module, int groupId)
    {
        var cached = Cached(module.Guid);
        var group = cached?.Groups.GetValueOrDefault(groupId < 0 ? cached.GroupIdSpecified : groupId);
        if (group is null || group.MetaData.Version >= module.VersionMin)
            return group;
        Forget(module.Guid, $"version out of date.(v{group.MetaData.Version} < v{module.VersionMin})");
        return null;
    }

    /// <summary>Keeps what the server has sent; false when it is empty, or too old for this program or for what is kept.</summary>
    /// <param name="isServersChoice">False when the game has asked for this very group.</param>
    private bool Keep(ConfigManagerBase module, CacheGroup sent, bool isServersChoice)
    {
        var version = sent.MetaData.Version;
        var groupId = sent.MetaData.GroupId;
        if (sent.JsonData.Length == 0 || version < module.VersionMin || version < Group(module, groupId)?.MetaData.Version)
            return false;
        var cached = Cached(module.Guid) ?? new(module.Guid, DefaultGroupId, []);
        if (isServersChoice)
            cached = cached with { GroupIdSpecified = groupId };
        cached.Groups[groupId] = sent;
        cacheModules[module.Guid] = cached;
        Utils.SaveToLocal(GetCacheModuleKey(module.Guid), JsonSerializer.Serialize(cached));
        L($"save cacheL1:[{module.Guid}] - groupIdSpecified:{cached.GroupIdSpecified}, group:{sent.GetString(true)}");
        return true;
    }

    private CacheModule? Cached(string guid)
    {
        if (cacheModules.TryGetValue(guid, out var cached) || !Preferences.HasKey(GetCacheModuleKey(guid)))
            return cached;
        cached = Parse(Utils.ReadFromLocal(GetCacheModuleKey(guid), ""));
        if (cached is null)
            Forget(guid, "damaged");
        else
            cacheModules[guid] = cached;
        return cached;
    }

    private static CacheModule? Parse(string json)
    {
        try
        {
            var read = JsonSerializer.Deserialize<CacheModule>(json);
            return read?.Groups?.Values.All(static group => group is { MetaData: not null, JsonData: not null }) == true
                ? read
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void Forget(string guid, string reason)
    {
        cacheModules.Remove(guid);
        Preferences.DeleteKey(GetCacheModuleKey(guid));
        L($"remove cacheL1:[{guid}] - {reason}");
    }

    /// <summary>One group's configuration.</summary>
    public sealed record CacheGroup(MetaData MetaData, string JsonData)
    {
        public string GetString(bool withJson) => $"{MetaData} {(withJson ? "json:\n" + JsonData : "")}";

        public override string ToString() => GetString(false);
    }

    /// <summary>All groups of one module, and the one that the server named in the last full request.</summary>
    public sealed record CacheModule(string Guid, int GroupIdSpecified, Dictionary<int, CacheGroup> Groups)
    {
        public CacheGroup? GetCacheGroupSpecified() => Groups.GetValueOrDefault(GroupIdSpecified);

        public string GetString(bool withJson) =>
            $"[{Guid}]\n" + string.Concat(Groups.Values.Select(group => group.GetString(withJson) + "\n"));

        public override string ToString() => GetString(false);
    }
}
