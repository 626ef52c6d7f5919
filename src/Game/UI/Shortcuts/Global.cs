namespace Game.UI;

/// <summary>A third spinner, which can call back when it gives up.</summary>
public static partial class Global
{
    /// <summary>Blocks the screen until it is hidden, or the seconds have run out; only then it calls back.</summary>
    public static void ShowUIWaiting(float timeout, Action? onTimeout = null) => UIWaitingController.Popup(timeout, onTimeout);

    public static void HideUIWaiting() => UIManager.Instance.CloseWindow(UINameConst.UIWaiting);
}
