using System.Text.Json;
using Sdk.Core;
using Sdk.Storage;
using static Sdk.Network.ConfigHubUtil;

namespace Sdk.Network;

/// <summary>
/// A module of the configuration hub. It can pin a group in the save, so that an offer does not change while the player looks at
/// it.
/// </summary>
public abstract class ConfigManagerBase
{
    /// <summary>The module's name in both caches and on the server.</summary>
    public abstract string Guid { get; }

    public abstract int VersionMinIOS { get; }

    /// <summary>The oldest configuration that this program understands.</summary>
    public abstract int VersionMinAndroid { get; }

    public abstract List<string> SubModules { get; }

    /// <summary>Version and group of the configuration in use.</summary>
    public MetaData? MetaData { get; protected set; }

    public bool IsRemote { get; protected set; }

    public bool IsLoaded { get; protected set; }

    internal int VersionMin => GetCurrentVersion(VersionMinIOS, VersionMinAndroid);

    private static ConfigHubManager Hub => ConfigHubManager.Instance;

    private static StorageDictionary<string, StorageConfigHub> Pins =>
        StorageManager.Instance.GetStorage<StorageCommon>().ConfigHub;

    public abstract bool CheckTable(JsonElement table);

    /// <summary>Whether the module can serve a group that the server has not sent.</summary>
    public abstract bool HasGroup(int groupId);

    /// <summary>The module's rows. Both arguments are passed on to <see cref="processCache"/>.</summary>
    public abstract List<T> GetConfig<T>(CacheOperate cacheOp = CacheOperate.None, long cacheDuration = 0);

    /// <summary>
    /// Uses a group's configuration from now on, or with two nulls the module's own, and sets <see cref="MetaData"/>.
    /// </summary>
    public abstract void InitConfig(MetaData? metaData, string? jsonData);

    public virtual MetaData GetMetaDataDefault() => new(VersionMinIOS, VersionMinAndroid, DefaultGroupId);

    /// <summary>Registers with the hub, and forgets a pinned group that is no longer available.</summary>
    public void Init()
    {
        if (!Hub.IsRegistered(this))
            Hub.Register(this);
        checkCache();
    }

    public void Release()
    {
        if (Hub.IsRegistered(this))
            Hub.Unregister(this);
    }

    /// <summary>The pinned group; -1 for none.</summary>
    public int GetCacheGroupId() => getCache()?.UserGroup ?? -1;

    public long GetCacheCreateTime() => getCache()?.CreateTime ?? -1;

    public MetaData? GetMetaDataCached() => getCache() is { } pin ? new(pin.VersionIOS, pin.VersionAndroid, pin.UserGroup) : null;

    /// <summary>Whether the server has named another group than the pinned one.</summary>
    public bool IsGroupIdChanged(bool log = false)
    {
        var pinned = GetCacheGroupId();
        var named = Hub.GetGroupIdSpecified(Guid);
        if (pinned < 0 || named < 0)
            return false;
        if (log)
            L($"IsGroupIdChanged:groupIdCached({pinned})/groupIdRemote({named})");
        return pinned != named;
    }

    public string getModuleString() =>
        getModuleInfoString(
            MetaData?.VersionIOS ?? 0,
            MetaData?.VersionAndroid ?? 0,
            MetaData?.GroupId ?? -1,
            Hub.GetGroupIdSpecified(Guid),
            GetCacheGroupId(),
            ""
        );

    public string getCacheString()
    {
        if (getCache() is not { } pin)
            return "cache:[null]";
        // The time since its end, so it is negative as long as the pin holds.
        var left = pin.Duration < 0 ? "permanent" : $"{Utils.GetTimeStamp() - (pin.CreateTime + pin.Duration)}";
        return "cache:"
            + getModuleInfoString(
                pin.VersionIOS,
                pin.VersionAndroid,
                MetaData?.GroupId ?? -1,
                Hub.GetGroupIdSpecified(Guid),
                pin.UserGroup,
                left
            );
    }

    public string DebugCacheClear() => clearCache("from debug");

    /// <summary>Pins a group for so many milliseconds; below 0 for ever, and with 0 not at all.</summary>
    protected void processCache(CacheOperate op, long cacheDuration)
    {
        if (!Enum.IsDefined(op))
            throw new ArgumentOutOfRangeException(nameof(op));
        var isPinned = getCache() is not null;
        if (op == CacheOperate.UpdateCache && isPinned)
            clearCache("remove cache when update it manually.");
        var keepsPin = op == CacheOperate.None || op == CacheOperate.UseCache && isPinned;
        if (keepsPin || cacheDuration == 0)
            return;
        var taken = (op == CacheOperate.UseCache ? MetaData : Hub.GetMetaDataCached(Guid)) ?? GetMetaDataDefault();
        Pins[Guid] = new()
        {
            Module = Guid,
            VersionIOS = taken.VersionIOS,
            VersionAndroid = taken.VersionAndroid,
            UserGroup = taken.GroupId,
            CreateTime = Utils.GetTimeStamp(),
            Duration = cacheDuration,
        };
        L("save cacheL2:" + getCacheString());
        if (op == CacheOperate.UpdateCache)
            Hub.LoadConfig(Guid);
    }

    protected string clearCache(string reason)
    {
        if (!Pins.Remove(Guid))
            return $"the cacheL2 of {Guid} is not exist";
        var text = $"remove cacheL2:[{Guid}] - {reason}";
        L(text);
        return text;
    }

    /// <summary>The pin, unless it is too old for this program or its time is over.</summary>
    protected StorageConfigHub? getCache(bool log = false)
    {
        if (!Pins.TryGetValue(Guid, out var pin))
            return null;
        var version = GetCurrentVersion(pin.VersionIOS, pin.VersionAndroid);
        if (version < VersionMin)
            clearCache($"version out of date, remove it.(v{version} < v{VersionMin})");
        else if (pin.Duration > 0 && pin.CreateTime + pin.Duration < Utils.GetTimeStamp())
            clearCache("version out of time, remove it.");
        else
        {
            if (log)
                L("load cacheL2:" + getCacheString());
            return pin;
        }
        return null;
    }

    /// <summary>Forgets the pinned group when neither the server has sent it nor the module has it.</summary>
    protected void checkCache()
    {
        if (getCache() is { } pin && !Hub.CacheExist(Guid, pin.UserGroup) && !HasGroup(pin.UserGroup))
            clearCache($"the group({pin.UserGroup}) is not available, remove it.");
    }

    protected string getModuleInfoString(int ios, int android, int current, int remote, int cache, string left) =>
        $"[{Guid} - version<i({ios})/a({android})> group<current({current})/remote({remote})/cache({cache})>"
        + (left.Length > 0 ? $" left<{left}>]" : "]");
}
