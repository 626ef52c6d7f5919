namespace Game.UI;

/// <summary>
/// Opens and closes a spinner. <see cref="Instance"/> is the usual one; that of <see cref="WaitingCtrl"/> looks the same and opens
/// and closes apart from it.
/// </summary>
public sealed class WaitingManager(string path)
{
    public static WaitingManager Instance { get; } = new("HotelUI/Waiting");

    /// <summary>Blocks the screen at once, shows the wheel after the delay and gives up after the time-out.</summary>
    public void OpenWindow(float timeOut = 30, float delayTime = 0) =>
        UIManager.Instance.OpenWindow(path, UIWindowType.PopupTip, timeOut, delayTime);

    public void CloseWindow() => UIManager.Instance.CloseWindow(path, destroy: false);

    public bool IsOpening() => UIManager.Instance.IsWindowOpen(path);
}
