namespace Game.Debug;

public sealed partial class DebugUiController
{
    /// <summary>The tabs as they were when the menu first opened.</summary>
    public List<DebugTabCfg> Cfg => DebugModel.Instance.Cfg ?? [];
}
