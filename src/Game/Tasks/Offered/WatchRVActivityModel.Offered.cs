using Game.Config;

namespace Game.Tasks;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class WatchRVActivityModel
{
    public static int SortWatchRVActivityConfigList(TableWatchRVActivityConfig a, TableWatchRVActivityConfig b) =>
        a.id.CompareTo(b.id);

    public TableWatchRVActivityConfig? GetWatchRVActivityConfigByTotalCount(int count) =>
        watchRVActivityConfigs.Find(row => row.totalCount == count);
}
