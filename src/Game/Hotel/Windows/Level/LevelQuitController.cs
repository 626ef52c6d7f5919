/*
 * Confirms leaving a level: opening pauses it, and the answer either resumes it or quits it. Both
 * answers go through Answer, which lets one choice through and closes the window after it.
 */
using Engine.UI;

namespace Game.Hotel;

/// <summary>Asks whether the player really wants to leave the level, and says what that costs.</summary>
public sealed class LevelQuitController : LevelWindow
{
    public const string Path = "Osk3UI/Level/LevelQuit";

    public void ContinueLevel() => Answer(Level.Resume);

    public void QuitLevel() =>
        Answer(static () =>
        {
            // The level is quit before the hotel is left, and both happen while this window is
            // still open.
            Level.Quit();
            HotelWindows.Leave();
        });

    protected override void PrivateAwake()
    {
        BindClick("Root/ButtonGroup/ContinueButton", ContinueLevel);
        BindClick("Root/BGGroup/CloseButton", ContinueLevel);
        BindClick("Root/ButtonGroup/QuitButton", QuitLevel, "sfx_ui_Common_Cancel");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Level.Pause();
        // Unlimited energy picks the infinite icon and its text; otherwise the life and the
        // reduction show, never both sets together.
        var isFree = HotelEnergyModel.Instance.IsEnergyUnlimited();
        GetItem("Root/MainGroup/InfiniteIconImage").Active = isFree;
        GetItem("Root/MainGroup/LifeImage").Active = !isFree;
        GetItem("Root/MainGroup/ReduceOne").Active = !isFree;
        GetItem<Label>("Root/MainGroup/DescribeText").Key = isFree ? "UI_level_notice_quit_infinite" : "UI_level_notice_quit";
        Appear();
    }
}
