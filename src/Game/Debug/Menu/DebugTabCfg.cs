using Game.Frame;

namespace Game.Debug;

/// <summary>A tab of the developer menu: its caption, its commands, and its place among the tabs.</summary>
public sealed record DebugTabCfg(string TitleStr, List<DebugCfg> Cfg, int Idx)
{
    public DebugTabCfg()
        : this("", [], 0) { }

    public string TitleStr { get; set; } = TitleStr;

    public List<DebugCfg> Cfg { get; set; } = Cfg;

    public int Idx { get; set; } = Idx;
}
