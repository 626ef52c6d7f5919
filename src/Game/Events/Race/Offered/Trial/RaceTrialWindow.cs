/*
 * Offers two buttons: one closes the window, the other calls OnPlayerComplete on the AITest
 * component, which is looked up once, when the window awakes.
 */
using Game.UI;

namespace Game.Events.Race;

/// <summary>The developers' stage for the trial race.</summary>
[WindowPath(Path)]
[ForDevelopers]
public sealed class RaceTrialWindow : UIWindow
{
    public const string Path = "Debug/RaceTrial";

    public static void Open() => UIManager.Instance.OpenWindow(Path, UIWindowType.Normal);

    protected override void PrivateAwake()
    {
        BindClick("Root/CloseButton", () => CloseWindowWithinUIMgr(true));
        BindClick("Root/Clear", Get<AITest>()!.OnPlayerComplete);
    }
}
