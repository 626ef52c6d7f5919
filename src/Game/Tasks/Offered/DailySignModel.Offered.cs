using Game.Config.General;

namespace Game.Tasks;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class DailySignModel
{
    /// <summary>Week by week, day by day.</summary>
    public static int SortConfig(DailySign a, DailySign b) =>
        a.GroupIndex == b.GroupIndex ? a.Daily - b.Daily : a.GroupIndex - b.GroupIndex;
}
