using Game.Common;

namespace Game.UI;

/// <summary>A spinner that calls back when it gives up: its third argument says what to do.</summary>
[WindowPath(UINameConst.UIWaiting)]
public sealed class UIWaitingController : WaitingWindow
{
    private const float UsualSeconds = 10;

    private Action? onTimeout;

    /// <summary>Blocks the screen until it is closed, or the seconds have run out; only then it calls back.</summary>
    public static void Popup(float timeout, Action? onTimeout = null) =>
        UIManager.Instance.OpenWindow(UINameConst.UIWaiting, timeout, 0f, onTimeout!);

    protected override void OnOpenWindow(object[] objs)
    {
        onTimeout = Optional<Action>(objs, 2);
        base.OnOpenWindow(objs is [] ? [UsualSeconds] : objs);
    }

    protected override void Tick(float dt)
    {
        var wasOpen = mIsOpen;
        base.Tick(dt);
        if (wasOpen && !mIsOpen)
            Once.Run(ref onTimeout);
    }
}
