using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Events.BranchMap;

/// <summary>
/// The scene of a branch map. Arguments: a level id that is handed on, the level that a win has opened, whether the player
/// comes from a level, whether other windows are closed, whether she watched a video at the level's end. There are none when she
/// comes from home.
/// </summary>
public class SceneFsmMapEctype(BranchInstance branch) : FsmState<SceneFsm>, IResPreload
{
    public SceneFsmMapEctype()
        : this(BranchInstance.Island) { }

    /// <summary>The arguments for a player who comes from a level.</summary>
    public static object[] FromLevel(int opened, bool sawVideo) => [0, opened, true, true, sawVideo];

    public void Preload() => UIRoot.LoadPrefab(branch.WindowPath);

    public override void Enter(object[] args)
    {
        Whereabouts.Instance.IsStartPlay = false;
        UIRoot.Instance.CatchEmptyTaps(false);
        if (args is [int enterPassId, int opened, bool fromLevel, bool closesWindows, bool sawVideo])
            branch.Ctrl.OpenMapEctypeWindow(enterPassId, opened, fromLevel, closesWindows, sawVideo);
        else
            branch.Ctrl.OpenMapEctypeWindow(0, 0, isExitCardPassEnter: false, isCloseAllPopWindow: true, isPlayRV: false);
    }

    public override void Exit()
    {
        branch.Ctrl.CloseMapWindow(true);
        branch.Ctrl.Destory();
        UIManager.Instance.CloseAllOpenWindows(false);
        UIRoot.Instance.CatchEmptyTaps(true);
    }
}
