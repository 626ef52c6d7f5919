/*
 * Opens the sign-in window over the title picture once DisposeModel has run, and clears the
 * windows on leaving, before another scene opens its own.
 */
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;

namespace Game.Startup;

/// <summary>Signs the player in, still before the title picture.</summary>
public sealed class SceneFsmLogin : FsmState<SceneFsm>
{
    public override void Enter(object[] args)
    {
        UiLoadingController.Show();
        ClientMgr.Instance.DisposeModel();
        UIManager.Instance.OpenWindow<LoginController>(UIWindowType.Fixed);
    }

    public override void Exit() => UIManager.Instance.ClearAllWindows();
}
