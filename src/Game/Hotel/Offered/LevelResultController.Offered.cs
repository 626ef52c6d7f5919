namespace Game.Hotel;

public sealed partial class LevelResultController
{
    /// <summary>Closes the window at once, which leads home.</summary>
    public void OnContinue() => CloseWindowWithinUIMgr();
}
