/*
 * Keeps the player's ladder of videos and four families of bundles, each in memory and, as JSON
 * under its module's name, in the hotel's save. An Init method prefers the saved choice and
 * generates one from the tables only when there is none. Generating does not save: bundles are
 * saved when they are first read, the ladder when AdTaskGetConfig is told to. Init or Generate
 * therefore has to come before the first read, which would otherwise save an empty choice.
 */
using System.Text.Json;
using Engine;
using Game.Config.AdGroups;
using Sdk.Storage;

namespace Game.Ads;

// Content that is chosen once by the player's segment, and kept in the save even if tables, segment or country change.
public sealed partial class UserGroupModel
{
    private const int DebugLength = 200;

    /// <summary>
    /// The table is fetched inside a lambda, so it is not touched until a choice is generated.
    /// SeasonalBundles takes the tuple by position as id, bundle, segment, countries and shop; all
    /// are int, so the compiler would not notice two that were swapped.
    /// </summary>
    private readonly SeasonalBundles<Bundle> xmas = new(
        EnumUserGroupModule.Xmas2020,
        static () => Tables.BundleList,
        static row => (row.Id, row.BundleId, row.UserGroup, row.CountryGroup, row.ShopItemId)
    );
    private readonly SeasonalBundles<BundleValentine2021> valentine = new(
        EnumUserGroupModule.Valentine2021,
        static () => Tables.BundleValentine2021List,
        static row => (row.Id, row.BundleId, row.UserGroup, row.CountryGroup, row.ShopItemId)
    );
    private readonly SeasonalBundles<BundleRecall> recall = new(
        EnumUserGroupModule.Recall,
        static () => Tables.BundleRecallList,
        static row => (row.Id, row.BundleId, row.UserGroup, row.CountryGroup, row.ShopItemId)
    );
    private readonly SeasonalBundles<BundleSakura> sakura = new(
        EnumUserGroupModule.Sakura,
        static () => Tables.BundleSakuraList,
        static row => (row.Id, row.BundleId, row.UserGroup, row.CountryGroup, row.ShopItemId)
    );

    private AdTask? adTaskConfig;

    /// <summary>0 for a country in no group.</summary>
    internal int CountryGroup => Tables.CountryGroupList.Find(static row => IsHerCountry(row.Code))?.GroupId ?? 0;

    private static StorageDictionary<string, string> Cache => Hotel.UserGroupData.CacheConfig;

    /// <summary>
    /// Uses the same options as Parse, so that fields are written as well as read. A null object is
    /// stored as the text "null".
    /// </summary>
    public void CacheSave<T>(EnumUserGroupModule module, T obj) =>
        Cache[module.ToString()] = JsonSerializer.Serialize(obj, WithFields);

    public string? CacheGet(EnumUserGroupModule module) => Cache.GetValueOrDefault(module.ToString());

    public void CacheClear(EnumUserGroupModule module) => Cache.Remove(module.ToString());

    /// <summary>Reads a choice from the save; one that cannot be read is deleted.</summary>
    public T? CacheLoad<T>(EnumUserGroupModule module)
        where T : class
    {
        var json = CacheGet(module);
        var kept = Parse<T>(json);
        // The text "null" is what CacheSave writes for a missing choice, so it is left alone.
        // Broken JSON also gives null from Parse, but is removed here.
        if (kept is null && json is not (null or "" or "null"))
            CacheClear(module);
        return kept;
    }

    public void InitAdTask()
    {
        adTaskConfig = CacheLoad<AdTask>(EnumUserGroupModule.AdTask);
        if (adTaskConfig is null)
            GenerateAdTask();
    }

    /// <summary>Each ladder asks for a sum that the player has paid: takes the one with the highest that she has reached.</summary>
    public void GenerateAdTask()
    {
        if (GetCommonConfig() is not { } common)
            return;
        // With ladders at 0, 500 and 2000 cents and 700 paid, the one at 500 is taken. If none is
        // reached, MaxBy gives null and the former choice stays.
        var reached = Tables
            .AdTaskList.Where(row => row.UserGroup == common.Id && (ulong)row.RevenueUSDCents <= Account.RevenueUSDCents)
            .MaxBy(static row => row.RevenueUSDCents);
        if (reached is null)
            Log.Error($"the ad task of usergroup:{common.Id} cannot be found in AdsTaskList");
        else
            adTaskConfig = reached;
    }

    public AdTask? AdTaskGetConfig(EnumUserGroupOperate operate)
    {
        // The new choice has to be made before the save below, or the old one would be stored.
        // None does neither and returns what is in memory, which may be null.
        if (operate == EnumUserGroupOperate.Update)
            GenerateAdTask();
        if (operate is EnumUserGroupOperate.Init or EnumUserGroupOperate.Update)
            CacheSave(EnumUserGroupModule.AdTask, adTaskConfig);
        return adTaskConfig;
    }

    public void InitBundleXmas() => xmas.Init();

    /// <summary>
    /// Replaces the choice in memory only. If the save already holds one, GetBundleConfigs does not
    /// overwrite it, and the next InitBundleXmas brings it back.
    /// </summary>
    public void GenerateBundleXmas() => xmas.Generate();

    public List<Bundle> GetBundleConfigs() => xmas.Get();

    public string DebugGetBundlesString() => xmas.ToString();

    public void InitBundleValentine2021() => valentine.Init();

    public void GenerateBundleValentine2021() => valentine.Generate();

    public List<BundleValentine2021> GetBundleConfigsValentine2021() => valentine.Get();

    public string DebugGetBundlesStringValentine2021() => valentine.ToString();

    public void InitBundleRecall() => recall.Init();

    public void GenerateBundleRecall() => recall.Generate();

    public List<BundleRecall> GetBundleRecall() => recall.Get();

    public string DebugGetBundleRecall() => recall.ToString();

    public void InitBundleSakura() => sakura.Init();

    public void GenerateBundleSakura() => sakura.Generate();

    public List<BundleSakura> GetBundleSakura() => sakura.Get();

    public string DebugGetBundleSakura() => sakura.ToString();

    public static string DebugString(string? s) => s is { Length: > DebugLength } ? s[..DebugLength] + "..." : s ?? "";

    public string DebugCacheList() =>
        string.Concat(
            Enum.GetValues<EnumUserGroupModule>()
                .Select(module => $"{(int)module} - {module}:{(CacheGet(module) is null ? "null" : "cached")}\n")
        );

    public string DebugCacheGet(int module)
    {
        // The cast accepts any number, so IsDefined has to decide: 1 shows AdTask, while 99 falls
        // back to the list of all modules.
        var one = (EnumUserGroupModule)module;
        return Enum.IsDefined(one) ? $"module:{one} - {DebugString(CacheGet(one))}" : DebugCacheList();
    }

    /// <summary>A number that names no module clears them all.</summary>
    public string DebugCacheClear(int module)
    {
        var one = (EnumUserGroupModule)module;
        var isOne = Enum.IsDefined(one);
        if (isOne)
            CacheClear(one);
        else
            Array.ForEach(Enum.GetValues<EnumUserGroupModule>(), CacheClear);
        // Takes the group's rows for adverts and balloons again. Ladder and bundles in memory stay
        // until their own Init or Generate runs.
        InitUserGroupModule();
        return isOne ? $"module:{one} - cleared!" : "all modules cleared!";
    }
}
