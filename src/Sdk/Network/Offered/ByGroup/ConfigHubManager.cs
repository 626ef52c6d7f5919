using Protocol;
using Sdk.Core;
using static Sdk.Network.ConfigHubUtil;

namespace Sdk.Network;

/// <summary>
/// Serves modules whose configuration comes from the server and differs by group of players. Every group that was sent is kept in
/// the preferences (the first cache); the group that a module has pinned for the player is kept in the save (the second).
/// The game has no module.
/// </summary>
public sealed partial class ConfigHubManager : Manager<ConfigHubManager>
{
    private readonly OrderedDictionary<string, ConfigManagerBase> modules = [];

    /// <summary>Whether each sign-in asks for all modules again.</summary>
    public bool AutoSync { get; set; }

    public void Register(ConfigManagerBase module)
    {
        if (!modules.TryAdd(module.Guid, module))
            E($"register {module.Guid} to config hub repeated.");
    }

    public void Unregister(ConfigManagerBase module)
    {
        if (!modules.Remove(module.Guid))
            E($"unregister {module.Guid} from config hub cannot be found.");
    }

    public bool IsRegistered(ConfigManagerBase module) => modules.ContainsKey(module.Guid);

    /// <summary>Loads every module from the caches, then asks the server.</summary>
    public void Init()
    {
        foreach (var module in modules.Values)
            Load(module, log: true);
        RequestAll();
    }

    public void LoadConfig(string guid)
    {
        if (modules.TryGetValue(guid, out var module))
            Load(module, log: false);
    }

    /// <summary>Asks for the pinned groups that this device lacks.</summary>
    public void CheckRemoteConfig()
    {
        var missing = new Dictionary<string, uint>();
        foreach (var module in modules.Values)
        {
            var group = module.GetCacheGroupId();
            if (group >= 0 && !CacheExist(module.Guid, group))
                missing[module.Guid] = (uint)group;
        }
        UserGroupConfigManager.Request(missing, (_, reply) => OnRemoteResponse(reply, isServersChoice: false));
    }

    public void OnLoginSuccess()
    {
        if (AutoSync)
            RequestAll();
    }

    /// <summary>The group that each loaded module uses.</summary>
    public Dictionary<string, string> GetStatusInfo() =>
        modules
            .Values.Where(static module => module.MetaData is not null)
            .ToDictionary(static module => module.Guid, static module => $"{module.MetaData!.GroupId}");

    /// <summary>The group that the server named for a module; -1 when it has sent nothing.</summary>
    public int GetGroupIdSpecified(string guid) => Cached(guid)?.GroupIdSpecified ?? -1;

    public MetaData? GetMetaDataCached(string guid) =>
        modules.ContainsKey(guid) ? Cached(guid)?.GetCacheGroupSpecified()?.MetaData : null;

    private void RequestAll() =>
        UserGroupConfigManager.Instance.Request(modules.Keys, (_, reply) => OnRemoteResponse(reply, isServersChoice: true));

    private void OnRemoteResponse(SGetSegmentationConfig? reply, bool isServersChoice)
    {
        if (reply is null)
            return;
        var sent = Split(reply);
        foreach (var (guid, metaData) in sent.metaData)
        {
            if (!modules.TryGetValue(guid, out var module))
                E($"the {guid} is unregister when initial from server.");
            else if (Keep(module, new(metaData, sent.GetData(guid)), isServersChoice))
                Load(module, log: false);
        }
        EventManager.Instance.Trigger<ConfigHubUpdatedEvent>().Trigger();
        if (isServersChoice)
            CheckRemoteConfig();
    }

    // A module without a version is left out.
    private static ConfigHubData Split(SGetSegmentationConfig reply)
    {
        var sent = new ConfigHubData();
        sent.jsonData.AddAllKVPFrom(reply.ConfigData);
        foreach (var (guid, group) in reply.GroupIdData)
            if (reply.VersionCode.TryGetValue(guid, out var version))
                sent.metaData[guid] = new((int)version.IosVersion, (int)version.AndroidVersion, (int)group);
        return sent;
    }

    private void Load(ConfigManagerBase module, bool log)
    {
        var group = Group(module, module.GetCacheGroupId());
        if (log && group is not null)
            L($"load cacheL1:[{module.Guid}] - {group.GetString(true)}");
        module.InitConfig(group?.MetaData, group?.JsonData);
    }

    /// <summary>What the server has sent, by module.</summary>
    public sealed class ConfigHubData
    {
        public OrderedDictionary<string, MetaData> metaData = [];
        public Dictionary<string, string> jsonData = [];

        public string GetData(string guid) => jsonData.GetValueOrDefault(guid, "");

        public MetaData? GetMetaData(string guid) => metaData.GetValueOrDefault(guid);
    }
}
