using Game.Common;

namespace Game.UI;

/// <summary>The hotel's spinner. A third argument says what to do when it gives up.</summary>
[WindowPath(UINameConst.UIWaiting), WindowPath("HotelUI/Waiting")]
public sealed class UIWaitingController : WaitingWindow
{
    private Action? onTimeout;

    /// <summary>Blocks the screen until it is closed, or the seconds have run out; only then it calls back.</summary>
    public static void Popup(float timeout, Action? onTimeout = null) =>
        UIManager.Instance.OpenWindow(UINameConst.UIWaiting, timeout, 0f, onTimeout!);

    protected override void OnOpenWindow(object[] objs)
    {
        onTimeout = Optional<Action>(objs, 2);
        base.OnOpenWindow(objs);
    }

    protected override void OnTimeOut() => Once.Run(ref onTimeout);
}
