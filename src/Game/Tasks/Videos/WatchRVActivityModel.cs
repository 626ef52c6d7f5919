/*
 * Holds the step table in memory for the controller and the window; until InitConfigPre has run
 * the list is empty and a lookup by id gives null.
 */
using Engine;
using Game.Config;
using Sdk.Core;

namespace Game.Tasks;

/// <summary>The steps of the video gifts, in the order of their ids.</summary>
public sealed partial class WatchRVActivityModel : Singletion<WatchRVActivityModel>
{
    private List<TableWatchRVActivityConfig> watchRVActivityConfigs = [];

    /// <summary>
    /// The order matters to others: the controller stops at the first unreached step, and the
    /// window takes the following row as the next step.
    /// </summary>
    public static List<TableWatchRVActivityConfig> Read() =>
        [.. TableManager.Instance.GetTable<TableWatchRVActivityConfig>("Configs/CardPassConfig").OrderBy(static row => row.id)];

    public bool InitConfigPre()
    {
        watchRVActivityConfigs = Read();
        if (watchRVActivityConfigs.Count == 0)
            Log.Warning("There are no gifts for videos");
        return watchRVActivityConfigs.Count > 0;
    }

    public IReadOnlyList<TableWatchRVActivityConfig> GetWatchRVActivityConfigList() => watchRVActivityConfigs;

    public TableWatchRVActivityConfig? GetWatchRVActivityConfigById(int id) => watchRVActivityConfigs.Find(row => row.id == id);
}
