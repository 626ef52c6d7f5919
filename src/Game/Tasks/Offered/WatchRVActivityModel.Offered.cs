/*
 * Orders config rows by ascending id and finds the first whose totalCount equals the count
 * exactly; a count between two rows gives null.
 */
using Game.Config;

namespace Game.Tasks;

public sealed partial class WatchRVActivityModel
{
    public static int SortWatchRVActivityConfigList(TableWatchRVActivityConfig a, TableWatchRVActivityConfig b) =>
        a.id.CompareTo(b.id);

    public TableWatchRVActivityConfig? GetWatchRVActivityConfigByTotalCount(int count) =>
        watchRVActivityConfigs.Find(row => row.totalCount == count);
}
