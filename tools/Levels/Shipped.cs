using Engine;
using Game.Cards.Rules;
using Game.Config;

namespace Levels;

/// <summary>The levels and tables as the game has them.</summary>
public static class Shipped
{
    public static CardPassGlobalData Global { get; private set; } = null!;

    /// <summary>The designed levels of the main road, then the branch maps. A repeated level has the layout of the designed one.</summary>
    public static List<CardPassData> Levels =>
        [
            .. CardPassModle.Instance.CardPassList.Where(static level => level.Name == $"{Number(level)}"),
            .. CardPassModle.Instance.BranchPassList,
        ];

    /// <summary>The level's number in the design book.</summary>
    public static int Number(CardPassData level) =>
        level.Id >= CardPassModle.FirstBranchPassId ? level.Id : level.Id - LevelDesign.BeforeFirst;

    /// <summary>The level's name in the design book.</summary>
    public static string Name(CardPassData level) =>
        CardPassEditData.Read(Resources.Load<string>(CardPassModle.LayoutPath + level.Name)!).Name;

    public static string Designs => Path.Combine(Resources.Folder, "../tools/Levels/Designs");

    public static void Load()
    {
        ConfigFiles.Load();
        CardPassModle.Instance.InitConfigPre(static path => Resources.Has<string>(path) ? Resources.Load<string>(path) : null);
        Global = CardPassGlobalData.FromTables();
    }
}
