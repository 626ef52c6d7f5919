using System.Text.Json.Serialization;

namespace Game.Config.ControlCenter;

/// <summary>When features of the home screen open.</summary>
public sealed class ControlCenterConfigManager : ConfigManager<ControlCenterConfigManager>
{
    public ControlCenterConfigManager() : base("Configs/ControlCenterConfig/controlcenter")
    {
        Sheet("maincontrol", ControlCenterRows.Default.ListMainControl, rows => MainControlList = rows);
        Sheet("mainui", ControlCenterRows.Default.ListMainUI, rows => MainUIList = rows);
        Sheet("mainuientrance", ControlCenterRows.Default.ListMainUIEntrance, rows => MainUIEntranceList = rows);
        Sheet("schedule", ControlCenterRows.Default.ListSchedule, rows => ScheduleList = rows);
    }

    public List<MainControl> MainControlList { get; private set; } = [];
    public List<MainUI> MainUIList { get; private set; } = [];
    public List<MainUIEntrance> MainUIEntranceList { get; private set; } = [];
    public List<Schedule> ScheduleList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<MainControl>))]
[JsonSerializable(typeof(List<MainUI>))]
[JsonSerializable(typeof(List<MainUIEntrance>))]
[JsonSerializable(typeof(List<Schedule>))]
internal sealed partial class ControlCenterRows : JsonSerializerContext;
