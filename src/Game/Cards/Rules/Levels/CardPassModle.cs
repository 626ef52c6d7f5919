using Engine;
using Game.Config;
using Game.Config.General;
using Game.Config.Levels;
using Sdk.Core;

namespace Game.Cards.Rules;

/// <summary>
/// The designed levels: each table row with its layout files, a list for each group of players, in two variants.
/// </summary>
public sealed partial class CardPassModle : Singletion<CardPassModle>
{
    public const string LayoutPath = "Configs/CardPassDataConfig/CardPassData";

    /// <summary>From this id on, levels lie on branch maps and not on the main road.</summary>
    public const int FirstBranchPassId = 80001;

    // The levels of each group of players, and below the lists of the player's own group.
    private readonly Dictionary<int, List<CardPassData>> groups = [];
    private readonly Dictionary<int, List<CardPassData>> groupsB = [];
    private List<CardPassData> normalList = [];
    private List<CardPassData> variantBList = [];
    private List<CardPassData> branchList = [];
    private LayoutReader layouts = new(static _ => null);

    /// <summary>
    /// The faults of the layouts, whose levels are played as far as possible. Reading it checks all of them.
    /// </summary>
    public IReadOnlyList<string> Problems => layouts.Problems;

    /// <summary>Whether the player belongs to the group that tests the B levels. The test groups set it.</summary>
    public Func<bool> IsVariantB { get; set; } = static () => false;

    /// <summary>
    /// The changes of the player's group to the deal of a level, for levels that were entered before and for new ones. The groups
    /// set it.
    /// </summary>
    public Func<bool, (float Recheat, int CheatBaseCount, float SceneCardCheat)> GroupDeal { get; set; } = static _ => default;

    /// <summary>The player's levels in order; the level number is the index plus 1.</summary>
    public List<CardPassData> CardPassList => variantBList.Count > 0 && IsVariantB() ? variantBList : normalList;

    /// <summary>The levels of all branch maps.</summary>
    public IReadOnlyList<CardPassData> BranchPassList => branchList;

    private static CardPassCycle? Cycle => QZ7CfgGameConfigManager.Instance.CardPassCycleList.FirstOrDefault();

    /// <summary>Reads all levels; <paramref name="readText"/> gives a resource's text or null. False: no level.</summary>
    public bool InitConfigPre(Func<string, string?> readText) =>
        Load(QZ7Utils.GetCardPassConfigList(false), QZ7Utils.GetCardPassConfigList(true), readText);

    /// <summary>Joins rows, by group of players, with their layouts.</summary>
    public bool Load(
        Dictionary<int, List<TableCardPassConfig>> rows,
        Dictionary<int, List<TableCardPassConfig>> rowsB,
        Func<string, string?> readText
    )
    {
        layouts = new LayoutReader(readText);
        Load(groups, rows, (name, level) => layouts.Read(name, level));
        // A B level has a layout of its own only where it differs.
        Load(groupsB, rowsB, (name, level) => layouts.Read(name + "_B", level, mayMiss: true) ?? layouts.Read(name, level));
        // The first group, until the player's own is known.
        RefreshCardPassDataList(100);
        return CardPassList.Count > 0;
    }

    /// <summary>Chooses the levels of a group of players; an unknown group gets the first one's.</summary>
    public void RefreshCardPassDataList(int useType)
    {
        normalList = Of(groups).FindAll(static pass => pass.Id < FirstBranchPassId);
        variantBList = Of(groupsB).FindAll(static pass => pass.Id < FirstBranchPassId);
        branchList = Of(groups).FindAll(static pass => pass.Id >= FirstBranchPassId);

        List<CardPassData> Of(Dictionary<int, List<CardPassData>> all) =>
            all.GetValueOrDefault(useType) ?? all.Values.FirstOrDefault() ?? [];
    }

    public CardPassData? GetFirstPassData() => CardPassList.FirstOrDefault();

    public CardPassData? GetCardPassDataByPassId(int passId) => Find(pass => pass.Id == passId);

    public CardPassData? GetCardPassDataByPassIndex(int passIndex) =>
        CardPassList.ElementAtOrDefault(passIndex) ?? GetFirstPassData();

    public CardPassData? GetCardPassDataByPassResBtnName(string name) => Find(pass => pass.PassResBtnName == name);

    /// <summary>A level as it is played, priced and paid on its map.</summary>
    /// <param name="place">On the main map an index, which may lie behind the last designed level; on a branch map the id.</param>
    /// <param name="mapType">The map.</param>
    public CardPassData? GetCardPassDataByMapType(int place, MapType mapType = MapType.MapNormal)
    {
        if (mapType is MapType.MapEctype or MapType.MapEctype70002)
            return GetCardPassDataByPassId(place);
        var pass = GetCardPassDataByPassIndex(CardUtil.GetPassRealIndex(place, CardPassList.Count, Cycle));
        return pass is null ? null : CardUtil.ResolveCardPassData(pass, place + 1, Cycle);
    }

    /// <summary>How many rows the table of levels has, those of all groups and maps.</summary>
    public static int GetNormalPassCount() => QZ7CfgCardPassConfigManager.Instance.CardPassConfigList.Count;

    /// <summary>The number of the last designed level.</summary>
    public static int GetNormalPassFinalLevel() => Cycle?.CycleFinalLevel ?? 490;

    /// <summary>One of the table's balloons, each with the same chance; without any, no level has one.</summary>
    public static FlyBubbleConfig? GetFlyBubbleConfig() =>
        QZ7CfgGameConfigManager.Instance.FlyBubbleConfigList switch
        {
            [] => null,
            [var only] => only,
            var rows => rows[Host.Random.Next(rows.Count)],
        };

    private CardPassData? Find(Predicate<CardPassData> match) => CardPassList.Find(match) ?? branchList.Find(match);

    private static void Load(
        Dictionary<int, List<CardPassData>> levels,
        Dictionary<int, List<TableCardPassConfig>> rowsOfGroups,
        Func<string, int, CardPassEditData?> layoutOf
    )
    {
        levels.Clear();
        foreach (var (useType, rows) in rowsOfGroups)
        {
            var list = new List<CardPassData>();
            levels[useType] = list;
            foreach (var row in rows)
            {
                // The player's first entry into a level can have a layout of its own.
                var later = layoutOf(row.Param.Name, row.Config.Id);
                var first = row.Param.Name2.Length == 0 ? null : layoutOf(row.Param.Name2, row.Config.Id);
                // When only the layout of the first entry can be read, it serves for all.
                if ((later ?? first) is { } layout)
                    list.Add(CardUtil.GetCardPassDataByConfig(row, layout, later is null ? null : first));
            }
        }
    }
}
