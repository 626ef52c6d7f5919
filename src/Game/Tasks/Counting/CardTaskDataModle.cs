/*
 * Holds the task rows for lookup by id. Until InitConfigPre has filled the list, every lookup
 * gives null.
 */
using Engine;
using Game.Config;
using Game.Config.General;
using Sdk.Core;

namespace Game.Tasks;

/// <summary>The table of all tasks.</summary>
public sealed partial class CardTaskDataModle : Singletion<CardTaskDataModle>
{
    private List<TaskConfig> tableTaskConfigs = [];

    public bool InitConfigPre()
    {
        tableTaskConfigs = QZ7Utils.GetTaskList();
        if (tableTaskConfigs.Count == 0)
            Log.Warning("There are no tasks");
        return tableTaskConfigs.Count > 0;
    }

    /// <summary>
    /// If two rows share an id, the first one wins.
    /// </summary>
    public TaskConfig? GetTaskConfigByTaskId(int taskId) => tableTaskConfigs.Find(row => row.Id == taskId);
}
