using Game.Common;

namespace Game.UI;

/// <summary>The hotel's spinner. A third argument says what to do when it gives up.</summary>
[WindowPath(UINameConst.UIWaiting), WindowPath("HotelUI/Waiting")]
public sealed class UIWaitingController : WaitingWindow
{
    private Action? onTimeout;

    protected override void OnOpenWindow(object[] objs)
    {
        onTimeout = objs is [_, _, Action giveUp] ? giveUp : null;
        base.OnOpenWindow(objs);
    }

    protected override void OnTimeOut() => Once.Run(ref onTimeout);
}
