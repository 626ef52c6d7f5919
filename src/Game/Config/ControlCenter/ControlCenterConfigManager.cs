/*
 * Ties four sheets of one JSON file to lists, which stay empty until InitConfig or Read succeeds;
 * ConfigFiles.Load does not include this manager.
 */
namespace Game.Config.ControlCenter;

/// <summary>When features of the home screen open.</summary>
public sealed class ControlCenterConfigManager : ConfigManager<ControlCenterConfigManager>
{
    public ControlCenterConfigManager()
        : base("Configs/ControlCenterConfig/controlcenter")
    {
        // A load assigns a new list, so a reference kept from before still shows the old rows.
        Sheet<MainControl>("maincontrol", rows => MainControlList = rows);
        Sheet<MainUI>("mainui", rows => MainUIList = rows);
        Sheet<MainUIEntrance>("mainuientrance", rows => MainUIEntranceList = rows);
        Sheet<Schedule>("schedule", rows => ScheduleList = rows);
    }

    public List<MainControl> MainControlList { get; private set; } = [];
    public List<MainUI> MainUIList { get; private set; } = [];
    public List<MainUIEntrance> MainUIEntranceList { get; private set; } = [];
    public List<Schedule> ScheduleList { get; private set; } = [];
}
