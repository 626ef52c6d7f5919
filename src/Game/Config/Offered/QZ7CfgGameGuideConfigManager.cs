/*
 * Binds the five sheets of one configuration file to typed lists. The constructor gives the base
 * class the file's path and, for each sheet, a name, a row type and a callback that stores the
 * rows.
 */
namespace Game.Config.Lessons;

/// <summary>Lessons for scripts and partners: the file ships empty, and the game reads none of its rows.</summary>
public sealed class QZ7CfgGameGuideConfigManager : ConfigManager<QZ7CfgGameGuideConfigManager>
{
    public QZ7CfgGameGuideConfigManager()
        : base("Configs/QZ7/gameguide")
    {
        // The callback replaces the whole list, so a reference taken earlier keeps showing the old
        // rows.
        Sheet<GuideActionType>("guideactiontype", rows => GuideActionTypeList = rows);
        Sheet<GuideEventType>("guideeventtype", rows => GuideEventTypeList = rows);
        Sheet<GuideHoleBindType>("guideholebindtype", rows => GuideHoleBindTypeList = rows);
        Sheet<Group>("group", rows => GroupList = rows);
        Sheet<Step>("step", rows => StepList = rows);
    }

    public List<GuideActionType> GuideActionTypeList { get; private set; } = [];
    public List<GuideEventType> GuideEventTypeList { get; private set; } = [];
    public List<GuideHoleBindType> GuideHoleBindTypeList { get; private set; } = [];
    public List<Group> GroupList { get; private set; } = [];
    public List<Step> StepList { get; private set; } = [];
}
