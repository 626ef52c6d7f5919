/*
 * Builds console texts from the hub's modules and works on both caches: L1 through Cached and
 * Forget, L2 through each module's own pin. Methods with an index look the module up with At and
 * turn to all modules on null.
 */
using static Sdk.Network.ConfigHubUtil;

namespace Sdk.Network;

// Texts for a developer's console. An index is a module's place in the order of registering; any other number means all modules.
public sealed partial class ConfigHubManager
{
    public string DebugCacheGetRemote()
    {
        // The text below is returned whatever the server replies.
        RequestAll();
        return "ok";
    }

    public string DebugGroupList() => List(static module => $":{module.MetaData}");

    public string DebugCacheL1List(bool cacheStatus) =>
        List(module =>
            !cacheStatus ? ""
            : Cached(module.Guid) is null ? ":null"
            : ":cached"
        );

    public string DebugCacheL1Get(int index)
    {
        if (At(index) is not { } module)
            return DebugCacheL1List(true);
        if (Cached(module.Guid)?.GetString(true) is not { } text)
            return $"[{module.Guid}] - null";
        // The log gets the whole text, the caller its first 200 characters.
        L(text);
        return DebugString(text);
    }

    public string DebugCacheL1ClearAll()
    {
        foreach (var guid in modules.Keys)
            Forget(guid, "debug clear all");
        return "L1 all cleared";
    }

    public string DebugCacheL1Clear(int index)
    {
        if (At(index) is not { } module)
            return DebugCacheL1ClearAll();
        Forget(module.Guid, $"debug clear {index}");
        return $"[{module.Guid}] cleared!";
    }

    /// <summary>
    /// Reading goes through getCache, which removes an outdated or expired pin, so this can change
    /// the save.
    /// </summary>
    public string DebugCacheL2Get(int index) => At(index)?.getCacheString() ?? DebugCacheL1List(false);

    public string DebugCacheL2Clear(int index) =>
        At(index)?.DebugCacheClear() ?? string.Concat(modules.Values.Select(static module => module.DebugCacheClear() + "\n"));

    /// <summary>
    /// With two modules, -1 and 2 both give null.
    /// </summary>
    private ConfigManagerBase? At(int index) => modules.Values.ElementAtOrDefault(index);

    private string List(Func<ConfigManagerBase, string> detail) =>
        "Modules:\n" + string.Concat(modules.Values.Select((module, index) => $"{index} - [{module.Guid}]{detail(module)}\n"));
}
