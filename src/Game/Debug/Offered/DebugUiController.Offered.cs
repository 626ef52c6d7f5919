namespace Game.Debug;

// Nothing in the game itself calls this: it is for scripts and partners.
public sealed partial class DebugUiController
{
    /// <summary>The tabs as they were when the menu first opened.</summary>
    public List<DebugTabCfg> Cfg => DebugModel.Instance.Cfg ?? [];
}
