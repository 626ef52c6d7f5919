namespace Game.UI;

/// <summary>Opens and closes the spinner, which keeps fingers off while the game waits for something.</summary>
public sealed class WaitingManager(string path)
{
    internal const string Path = "HotelUI/Waiting";

    public static WaitingManager Instance { get; } = new(Path);

    /// <summary>Blocks the screen at once, shows the wheel after the delay and gives up after the time-out.</summary>
    public void OpenWindow(float timeOut = 30, float delayTime = 0) =>
        UIManager.Instance.OpenWindow(path, UIWindowType.PopupTip, timeOut, delayTime);

    public void CloseWindow() => UIManager.Instance.CloseWindow(path, destroy: false);

    public bool IsOpening() => UIManager.Instance.IsWindowOpen(path);

    /// <summary>Closes whichever spinner is open, because the game now waits for the player, and answers it.</summary>
    public static WaitingManager? GiveWay()
    {
        WaitingManager[] both = [Instance, WaitingCtrl.Instance];
        var open = Array.Find(both, static each => each.IsOpening());
        foreach (var each in both)
            each.CloseWindow();
        return open;
    }
}
