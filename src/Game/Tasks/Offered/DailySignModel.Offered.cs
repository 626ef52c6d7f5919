using Game.Config.General;

namespace Game.Tasks;

public sealed partial class DailySignModel
{
    /// <summary>Week by week, day by day.</summary>
    public static int SortConfig(DailySign a, DailySign b) =>
        a.GroupIndex == b.GroupIndex ? a.Daily - b.Daily : a.GroupIndex - b.GroupIndex;
}
