/*
 * Decides what the player does at one look at the screen. Life finds the window through Front and
 * passes it to Act, which deals with an advert first, then with a lesson, and only then with the
 * window itself. For a window it looks up the habit in a table by type and falls back on Leave.
 * Habits do little at a time and count on being called again, so a tap that fails is simply tried
 * at a later look.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Platform;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Debug;
using Game.Events.BranchMap;
using Game.Events.Cooking;
using Game.Events.Season;
using Game.Events.Slot;
using Game.Home;
using Game.Profile;
using Game.Prompts;
using Game.Social;
using Game.Store;
using Game.Story;
using Game.Tasks;
using Game.UI;
using Game.Wallet;

namespace Play.Month;

/// <summary>The <see cref="AveragePlayer"/> before the screen. She acts by taps and the back key alone, one at a time.</summary>
internal sealed partial class Guest
{
    // Seconds for which the player looks at a window before she does anything there.
    private const float FirstLook = 0.8f;
    private const string Reading = "wait 1";

    private readonly Script script;
    private readonly Diary diary;
    private readonly Random whim;
    /// <summary>
    /// The first entry whose type fits the window wins, so a derived window type must stand before
    /// its base type.
    /// </summary>
    private readonly (Type Window, Action<UIWindow> Do)[] habits;
    private (UIWindow? Window, double Since) looksAt;

    public Guest(Script script, Diary diary, int seed)
    {
        this.script = script;
        this.diary = diary;
        // Serves both her taste in designs and her way of leaving windows, so an added draw in one
        // shifts the other for the same seed.
        whim = new Random(seed);
        chooser = new Chooser(seed);
        // The player's habits in each window. She leaves any other window, so she buys no offers.
        habits =
        [
            (typeof(UIMainGroupController), AtHome),
            (typeof(ChoosePortraitController), Taps("Root/Button")),
            (typeof(DialogueController), _ => Read()),
            (typeof(ChapterDialogueWindow), _ => Read()),
            (typeof(LikeUsWindow), Taps("FirstButton")),
            (typeof(RateUsController), Taps("FirstButton")),
            (typeof(PassEnterTipWindow), window => Enter((PassEnterTipWindow)window)),
            (typeof(PassFrontItemBuyWindow), Taps("BuyButton")),
            (typeof(CardPassWindows), window => PlayCards((CardPassWindows)window)),
            (typeof(HavrestSureWindow), Taps("RewardButton")),
            (typeof(CommonRewardWindow), Taps("SureBtn")),
            (typeof(DailySignWindow), Claims("ClaimButton")),
            (typeof(DailyTaskWindow), ClaimTasks),
            (typeof(MailboxWindow), ReadMail),
            (typeof(LetterWindow), Claims("ShowGroup/Button")),
            (typeof(UIStoreController), TakeStoreGift),
            (typeof(SeasonMapWindow), ClaimSeason),
            (typeof(MapEctypeWindow), GoOnOuting),
            (typeof(ActivityUISlotPanel), Spin),
            (typeof(UIMain), Cook),
        ];
    }

    /// <summary>The window that has her attention.</summary>
    public static UIWindow? Front =>
        UIManager.Instance.Stack is [.., var top]
            ? top
            : UIRoot
                .Instance.Node.GetBelow<UIWindow>()
                .FirstOrDefault(static window =>
                    window.Node.ActiveInTree
                    && window
                        is CardPassWindows
                            or SeasonMapWindow
                            or MapEctypeWindow
                            or ActivityUISlotPanel
                            or UIMainGroupController
                );

    private static int Coins => CardPlayerModle.Instance.GetPlayerCoinCount();

    /// <summary>Her next level on the main road, from which all prices follow.</summary>
    public static CardPassData Next => CardPassModle.Instance.NextLevel!;

    /// <summary>Looks at the screen, and perhaps does one thing.</summary>
    public void Act(UIWindow? front)
    {
        // Adverts are sought among the direct children of the root, not through the front window,
        // and get no first look.
        if (UIRoot.Instance.Node.Children.FirstOrDefault(static node => node.Get<AdvertScreen>() is not null) is { } advert)
            CloseAdvert(advert);
        else if (Pupil.IsTaught)
            Follow();
        else if (front is not null && !CommonCutSceneCtrl.Instance.IsInCutScene() && HasLookedAt(front))
        {
            // With no match, Find returns an empty pair whose Do is null, and she leaves the
            // window.
            var habit = Array.Find(habits, habit => habit.Window.IsInstanceOfType(front)).Do ?? Leave;
            habit(front);
        }
    }

    /// <summary>
    /// The wait starts anew whenever another window comes to the front, but not between two acts in
    /// the same one. With looks 0.3 s apart, a window first seen at 10.0 s is acted on at 10.9 s,
    /// the first look past 10.8 s.
    /// </summary>
    private bool HasLookedAt(UIWindow front)
    {
        if (front != looksAt.Window)
            looksAt = (front, Time.RealNow);
        return Time.RealNow - looksAt.Since >= FirstLook;
    }

    private void Follow()
    {
        if (Pupil.TryFollow())
            script.Run(Reading);
        else
            Pupil.GoOn();
    }

    private void Read()
    {
        script.Run(Reading);
        Pupil.Tap(Vector2.Zero);
    }

    /// <summary>
    /// The result of the tap is dropped: if the button is out of reach she stays, and tries at the
    /// next look.
    /// </summary>
    private static Action<UIWindow> Taps(string button) => window => window.Tap(button);

    private Action<UIWindow> Claims(string button) =>
        window =>
        {
            // A button that is shown but takes no tap yet keeps her here; she leaves only once it
            // is gone.
            if (!window.Tap(button) && !window.Shows(button))
                Leave(window);
        };

    // Some windows know no back key, and wait for a tap anywhere.
    private void Leave(UIWindow window)
    {
        // About one time in four she taps the corner instead of pressing the key, and only if the
        // window is on the stack and something lies under that point. The draw comes after the
        // stack check, so windows off the stack use up no random number.
        if (
            UIManager.Instance.Stack.Contains(window)
            && whim.Next(4) == 0
            && Pointer.NodeAt(Camera.Interface.CanvasToScreen(Corner)) is not null
        )
            Pupil.Tap(Corner);
        else
            Keys.Press("Escape");
    }

    /// <summary>
    /// Canvas positions count from the middle: on a canvas of 1000 by 600 this is (-490, -294),
    /// just inside the edges at -500 and -300.
    /// </summary>
    private static Vector2 Corner => Screen.Canvas * -0.49f;

    private void CloseAdvert(GameObject advert)
    {
        // Noted before the key is pressed, while the advert is still on the screen.
        diary.SawAdvert(advert);
        Keys.Press("Escape");
    }

    private void ClaimTasks(UIWindow tasks)
    {
        if (DailyTaskCtrl.Instance.CanClaimReward())
            tasks.Tap("GetBtn");
        else
            Leave(tasks);
    }

    private void ReadMail(UIWindow mailbox)
    {
        // The mark and its button share a parent. One letter is opened at a look, and she leaves
        // when no mark is left.
        if (mailbox.Node.All("New") is [var unread, ..])
            unread.Parent!.Find("Button").Tap();
        else
            Leave(mailbox);
    }

    private void TakeStoreGift(UIWindow store)
    {
        // The dot marks a gift to be taken, and its parent is the button. If that takes no tap,
        // the list is dragged 400 to the left and the next look tries again.
        if (store.Node.All("ShopItemGift/GetButton/redDotImg") is not [var dot, ..])
            Leave(store);
        else if (!dot.Parent.Tap())
            script.Run("drag 1000 400 to 600 400");
    }
}
