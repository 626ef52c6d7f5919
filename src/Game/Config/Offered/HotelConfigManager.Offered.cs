/*
 * Gives access to the hotel tables, largely by passing calls on to CurMapCfg, the tables of the
 * current map, so the same call can answer differently after the map changes. InitMapConfigs sets
 * that map, or NoMap when there is no file. Other members work on whole files: GetTableInfo
 * returns sheets as raw JSON by name, the form that InitOsk3Config takes in. A level's id contains
 * its map, which is found by dividing by MapGrade.
 */
using System.Text.Json;
using Engine;
using Game.Config.General;
using Sdk.Core;

namespace Game.Config.Hotel;

public sealed partial class HotelConfigManager
{
    /// <summary>
    /// The sheets of any file by their names; the remote configuration's text replaces the whole file. None when there is no file.
    /// </summary>
    public Dictionary<string, JsonElement> GetTableInfo(string configPath, string key)
    {
        var sheets = new Dictionary<string, JsonElement>();
        // The check comes first because the load below assumes that the text exists. A fault is
        // logged and the caller gets an empty dictionary, not an exception.
        if (FaultOf(configPath, key) is { } fault)
        {
            Log.Error(fault);
            return sheets;
        }
        var own = Resources.Load<string>(configPath)!;
        // Without a remote hook, or when it returns null, the file's own text is parsed.
        using var file = RowReader.Parse(Remote?.Invoke(key, own) ?? own);
        // Each sheet is cloned because its elements belong to the parsed document, which is
        // disposed on return. If a sheet's name occurs twice, the later one stays.
        foreach (var sheet in file.RootElement.EnumerateObject())
            sheets[sheet.Name] = sheet.Value.Clone();
        return sheets;
    }

    public bool IsDisableWinStreakLevel(int levelId) => levelId < 1;

    /// <inheritdoc cref="UseMap"/>
    public MapCfgSet? GetMapConfigSet(int mapId) => UseMap(mapId);

    /// <summary>Likewise as <see cref="InitMapConfigsEx"/>, but a map without a file leaves no map the current one.</summary>
    public void InitMapConfigs(int mapId) => CurMapCfg = InitMapConfigsEx(mapId) ?? NoMap;

    public void CreateAllHotelLevelConfigs(int mapId)
    {
        // Only the current map is rebuilt; a call for any other map is ignored.
        if (CurMapCfg.Map.MapId == mapId)
            CurMapCfg.CreateAllHotelLevelConfigs();
    }

    public bool IsLoopLevelNotLastMap(int levelId)
    {
        // Whole-number division drops the level's number and leaves the map's id. A map that
        // MapConfigDic lacks does not count as the last, so a repeating level there still gives
        // true.
        var mapId = levelId / MapGrade;
        var isOnLastMap = MapConfigDic.ContainsKey(mapId) && IsTheLastMap(mapId);
        return IsLoopLevel(levelId) && !isOnLastMap;
    }

    public void InitWorldConfigs() => World.InitConfig();

    /// <summary>
    /// Maps that are not in the game are passed over: with 1 and 2 in the game and 3 not, map 2 is
    /// the last. The id itself is not looked up, so 3 or 99 would also give true;
    /// IsLoopLevelNotLastMap therefore checks MapConfigDic first.
    /// </summary>
    public bool IsTheLastMap(int mapId) =>
        mapId > 0 && HotelWorldMapConfigs.Count > 0 && !HotelWorldMapConfigs.Exists(map => map.MapId > mapId && map.IsInGame);

    /// <summary>Items and the story's lines are in the card game's file, which is read first.</summary>
    public List<HotelItemConfig> HotelItemConfigs => QZ7CfgGameConfigManager.Instance.HotelItemConfigList;

    public void InitGameConfigs() => InitConfig();

    /// <summary>Takes only comments, reputation, countries, story, sounds and portraits, from the sheets of a game file.</summary>
    public void InitOsk3Config(Dictionary<string, JsonElement> table)
    {
        ReadSheets(
            table,
            ConfigConst.C_HotelComment,
            ConfigConst.C_HotelReputation,
            ConfigConst.C_CountryRFMTableName,
            ConfigConst.C_ReputationParamTableName,
            ConfigConst.C_CharacterSound,
            ConfigConst.C_UserPortrait
        );
        // Called by hand once the sheets are read, with null because they arrive already parsed
        // and there is no file text to pass on.
        Loaded(null);
    }

    public Dictionary<int, Shop> ShopConfigsDic =>
        ByUniqueId(ConfigConst.C_HotelShopTableName, HotelShopConfigs, static row => row.Id);

    /// <summary>Sells other rows and bundles, until the player's group is determined anew.</summary>
    public void RefreshShopConfig(List<Shop> shop, List<HotelBundleConfig> bundles)
    {
        // Both lists are replaced whole, so to change only one, pass the present list for the
        // other.
        HotelShopConfigs = shop;
        HotelBundleConfigs = bundles;
    }

    public HotelItemConfig? GetData_ItemsConfig(int id) => QZ7Utils.GetItem(id);

    /// <summary>
    /// Setting this does not remake AllHotelLevelConfigs, from which the map's
    /// GetHotelLevelConfigById answers. Call CreateAllHotelLevelConfigs afterwards, or that look-up
    /// still finds the former rows.
    /// </summary>
    public List<HotelLevelConfig> HotelLevelConfigs
    {
        get => CurMapCfg.HotelLevelConfigs;
        set => CurMapCfg.HotelLevelConfigs = value;
    }

    /// <summary>
    /// The number of rows also caps the round: with 5 rows, round 8 uses the row with id 5. Ids
    /// should therefore run from 1 to the count. The repeating levels already made do not follow a
    /// change here until they are made again.
    /// </summary>
    public List<HotelLoopLevelConfig> HotelLoopLevelConfigs
    {
        get => CurMapCfg.HotelLoopLevelConfigs;
        set => CurMapCfg.HotelLoopLevelConfigs = value;
    }

    public List<HotelTimelineConfig> HotelTimelineConfigs
    {
        get => CurMapCfg.HotelTimelineConfigs;
        set => CurMapCfg.HotelTimelineConfigs = value;
    }

    /// <summary>
    /// The first row whose range holds the number of failures is taken, both ends included. With
    /// ranges 0 to 2 and 2 to 4, two failures get the former, so the order of rows matters.
    /// </summary>
    public List<DynamicDifficultyConfig> DynamicDifficultyConfigs
    {
        get => CurMapCfg.DynamicDifficultyConfigs;
        set => CurMapCfg.DynamicDifficultyConfigs = value;
    }

    public List<HotelFormulaConfig> HotelFormulaConfigs
    {
        get => CurMapCfg.HotelFormulaConfigs;
        set => CurMapCfg.HotelFormulaConfigs = value;
    }

    public List<ItemsConfig> ItemsConfigs
    {
        get => CurMapCfg.ItemsConfigs;
        set => CurMapCfg.ItemsConfigs = value;
    }

    public List<ResponseAreaConfig> ResponseAreaConfigs
    {
        get => CurMapCfg.ResponseAreaConfigs;
        set => CurMapCfg.ResponseAreaConfigs = value;
    }

    public List<GuestGroupConfig> GuestGroupConfigs
    {
        get => CurMapCfg.GuestGroupConfigs;
        set => CurMapCfg.GuestGroupConfigs = value;
    }

    public List<SpecialGuestConfig> SpecialGuestConfigs
    {
        get => CurMapCfg.SpecialGuestConfigs;
        set => CurMapCfg.SpecialGuestConfigs = value;
    }

    public ItemsConfig? GetItemConfigByID(int id) => CurMapCfg.GetItemConfigByID(id);

    public HotelUpgradeConfig? GetUpgradeConfigByIDAndLevel(int id, int level) =>
        CurMapCfg.GetUpgradeConfigByIDAndLevel(id, level);

    public ToolsAreaConfig? GetToolsAreaConfigById(int id) => CurMapCfg.GetToolsAreaConfigById(id);

    public ResponseAreaConfig? GetResponseAreaConfigById(int id) => CurMapCfg.GetResponseAreaConfigById(id);

    public ResponseAreaConfig? GetResponseAreaConfigByToolId(int toolId) => CurMapCfg.GetResponseAreaConfigByToolId(toolId);

    public GuestGroupConfig? GetGuestGroupConfigById(int groupId) => CurMapCfg.GetGuestGroupConfigById(groupId);

    /// <summary>
    /// A designed level gives the table's own row, so changing it changes the table. A repeating
    /// level gives a new row at each call, and changes to it are lost unless the caller keeps it.
    /// </summary>
    public HotelLevelConfig? GetAnyHotelLevelConfigById(int levelId) => CurMapCfg.GetAnyHotelLevelConfigById(levelId);

    public HotelLoopLevelConfig? GetHotelLoopLevelConfigById(int id) => CurMapCfg.GetHotelLoopLevelConfigById(id);

    /// <summary>
    /// The copies all bear the requested level's id, even those taken from the level that it
    /// repeats, so LevelId does not tell where a guest came from.
    /// </summary>
    public List<SpecialGuestConfig> GetSpecialGuestConfigs(int levelId) => CurMapCfg.GetSpecialGuestConfigs(levelId);
}
