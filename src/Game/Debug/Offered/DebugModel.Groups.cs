using Game.Frame;

namespace Game.Debug;

// The commands in groups. The menu shows its tabs, and a new command needs nothing here.
public sealed partial class DebugModel
{
    // Where the commands of daily use stand on the tab "Common".
    private static readonly Range[] DailyUse = [17..20, 22..51, 52..60];

    /// <summary>The tabs as they were at the first <see cref="Init"/>; the menu shows those of <see cref="GetCfg"/>.</summary>
    public List<DebugTabCfg>? Cfg { get; private set; }

    /// <summary>Commands that were not put into a group yet.</summary>
    public List<DebugCfg> NewDebugCfgList { get; } = [];

    /// <summary>The groups, for scripts and partners: the menu itself has only tabs.</summary>
    public Dictionary<DebugTabEnum, List<DebugCfg>> NewDebugConfig { get; } = [];

    public void Init()
    {
        if (Cfg is not null)
            return;
        InitDebugConfig();
        Cfg = GetCfg();
    }

    /// <summary>Sorts the commands of the general tabs into those of daily use and the rest.</summary>
    public void InitDebugConfig()
    {
        var common = GetCommonCfg();
        foreach (var list in (List<DebugCfg>[])[common, GetNewsCfg(), GetPiggyBankCfg(), GetStorageCfg()])
            AddDebugConfgList(list);
        Group(DebugTabEnum.Common, [.. DailyUse.SelectMany(part => common[part]).Select(static command => command.TitleStr)]);
        if (NewDebugCfgList.Count > 0)
            Group(DebugTabEnum.NotGroup, [.. NewDebugCfgList.Select(static command => command.TitleStr)]);
    }

    public void AddDebugConfgList(IEnumerable<DebugCfg> commands) => NewDebugCfgList.AddRange(commands);

    /// <summary>Moves the first waiting command of this title into a group that exists.</summary>
    public void AddOneConfig(DebugTabEnum tab, string title)
    {
        var index = NewDebugCfgList.FindIndex(command => command.TitleStr == title);
        if (index < 0)
            return;
        NewDebugConfig[tab].Add(NewDebugCfgList[index]);
        NewDebugCfgList.RemoveAt(index);
    }

    private void Group(DebugTabEnum group, string[] titles)
    {
        NewDebugConfig[group] = [];
        foreach (var title in titles)
            AddOneConfig(group, title);
    }
}
