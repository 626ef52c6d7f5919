using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Hotel;

/// <summary>Counts down a run of wins, and ends it when its time is up.</summary>
public sealed class KeepWinButtonController : Component
{
    private float delayTime;

    public static KeepWinButtonController? Create(GameObject parent) =>
        UIRoot.CreateButton<KeepWinButtonController>("UI/HotelUI/KeepWinButton", parent);

    /// <summary>Does nothing: the time is shown anew each second.</summary>
    public void Refresh() { }

    protected override void Awake() =>
        Get<Button>()?.OnClick(static () => UIManager.Instance.OpenWindow(KeepWinController.Path, UIWindowType.Normal));

    protected override void Update(float dt)
    {
        delayTime -= dt;
        if (delayTime > 0 || ClientMgr.Instance.CurKeepWinStorage is not { } run)
            return;
        delayTime = 1;
        Node.Find<Label>("Text")!.Text = KeepWinController.TimeLeft(run);
        if (run.EndTime > Utils.GetTimeStampSeconds())
            return;
        run.IsInActivity = false;
        Node.Active = false;
        EventDispatcher.Queue(EventEnum.HOTEL_KEEP_WIN_END);
    }
}
