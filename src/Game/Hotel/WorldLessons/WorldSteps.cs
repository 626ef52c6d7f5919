/*
 * Makes the steps of the home lessons as functions, each of which builds new step data when it is
 * run, or gives null while the window or node it needs is missing. Talk, Show, Point and Way make
 * the basic steps; the named ones, such as Upgrade and Pick, are built from these. Extension
 * methods such as Lit and After go through With, which wraps a step and changes its data once it
 * is made, so in a chain the later call wins. Nothing is kept between runs: windows are looked up
 * anew each time.
 */
using Engine;
using Engine.UI;
using Game.Cards.Map;
using Game.Common;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using static Game.Hotel.BaseHotelWorldGuide;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The kinds of step that <see cref="WorldLessonTable"/> uses. The mask catches the tap, so each step does what the button would.
/// </summary>
internal static partial class WorldSteps
{
    public const int Silent = -1;

    /// <summary>
    /// Played by ToGoals and Play, which act without a button's Tap.
    /// </summary>
    private const string ClickSound = "sfx_ui_Common_ClickButton";

    /// <summary>
    /// These lookups are passed on as functions, so that a step asks for its window when it is run
    /// and not when it is put together.
    /// </summary>
    public static HomeBar? Bar() => HomeBar.Instance;

    public static UpgradeWindow? Upgrades() => Opened<UpgradeWindow>(UINameConst.UpgradeUI);

    public static HotelDeliveryController? Delivery() => Opened<HotelDeliveryController>(UINameConst.DeliveryUI);

    public static JournalController? Journal() => Opened<JournalController>(UINameConst.JournalUI);

    public static DailyBounsUIController? Week() => Opened<DailyBounsUIController>(UINameConst.DailyBonus);

    /// <summary>Words that any tap ends.</summary>
    public static MakeStep Talk(int text) => () => Words(text);

    /// <summary>Words about something in a window, which is lit if it is there.</summary>
    public static MakeStep Show<T>(int text, Func<T?> window, Func<T, GameObject?> target)
        where T : class =>
        () =>
        {
            // Only a missing window gives no step. A missing or hidden target still lets the words
            // through, without a target.
            if (window() is not { } open)
                return null;
            var lit = target(open);
            return Words(text) with { target = lit?.ActiveInTree == true ? lit : null, hasCircle = lit is not null };
        };

    /// <summary>The finger on something to tap.</summary>
    public static MakeStep Point<T>(int text, Func<T?> window, Func<T, GameObject?> target, Action<T> tap)
        where T : class =>
        () =>
            window() is { } open && target(open) is { } node
                ? new()
                {
                    tutorialId = text,
                    target = node,
                    hasCircle = true,
                    callbackInside = () => tap(open),
                }
                : null;

    /// <summary>The finger on a button.</summary>
    public static MakeStep Press<T>(int text, Func<T?> window, Func<T, GameObject?> button)
        where T : class => Point(text, window, button, it => button(it)!.Get<Button>()!.Tap());

    /// <summary>
    /// The finger on the button at home that opens the next window; where there is none, the window opens by itself.
    /// </summary>
    public static MakeStep Way(int text, Func<GameObject?> button, Action open) =>
        () =>
        {
            // The button functions may rely on the bar after this: ToJournal reads it without a
            // test of its own.
            if (Bar() is null)
                return null;
            // Null is a valid answer here, unlike in Point: the callback then becomes the open
            // action itself. A node that is found must carry a Button.
            var node = button();
            return new()
            {
                tutorialId = text,
                target = node,
                hasCircle = true,
                callbackInside = node is null ? open : node.Get<Button>()!.Tap,
                mayPassOver = true,
                waitNextUI = true,
                DelaySetTarget = 0.5f,
            };
        };

    public static MakeStep Waits(this MakeStep step) => step.With(static data => data.waitNextUI = true);

    /// <summary>
    /// Replaces the delay, so on a step from Way it takes the place of the 0.5 set there.
    /// </summary>
    public static MakeStep After(this MakeStep step, float seconds) => step.With(data => data.DelaySetTarget = seconds);

    /// <summary>
    /// Steps from Talk and Show have this set already by Words; it makes a difference to those from
    /// Point and Way.
    /// </summary>
    public static MakeStep Anywhere(this MakeStep step) =>
        step.With(static data => data.canTouchAnywhere2FinishCurrentSubStep = true);

    /// <summary>The hole's radius as a share of the target's longer side and so much more, and its shift.</summary>
    public static MakeStep Lit(this MakeStep step, float share = 0.5f, float wider = 0, float x = 0, float y = 0) =>
        step.With(data =>
        {
            // All three values are written on each call, so a second Lit puts what it leaves out
            // back to the defaults. With a target 200 long, Lit(wider: -61) gives 0.5 * 200 - 61 =
            // 39.
            data.radiusScale = share;
            data.radiusOffset = wider;
            data.HoleMarginPos = new Vector2(x, y);
        });

    /// <summary>Shifts the ring about the hole.</summary>
    public static MakeStep Ring(this MakeStep step, float x, float y) =>
        step.With(data =>
        {
            // These fields are apart from those of Lit, so the two can be called in either order.
            data.offsetX = x;
            data.offsetY = y;
        });

    /// <summary>Shifts the finger, in world units.</summary>
    public static MakeStep Finger(this MakeStep step, float x, float y, bool fromLeft = false) =>
        step.With(data =>
        {
            data.arrowOffsetX = x;
            data.arrowOffsetY = y;
            // Written even when left out, so a later call without it turns it off.
            data.arrowPointFromLeft2Right = fromLeft;
        });

    public static MakeStep LeadsAway(this MakeStep step) => step.With(static data => data.ContinueCheck = false);

    /// <summary>
    /// The button only gives the finger its place: the tap calls LevelStart and not the button's
    /// Tap.
    /// </summary>
    public static MakeStep DirectStartGame(int text) =>
        Point(text, Bar, static it => it.GoTinyGame, static _ => LevelStart.StartFree()).Lit(0.7f).After(0.6f);

    public static MakeStep ToGoals(int text) =>
        Point(
                text,
                Bar,
                static it => it.GoTinyGame,
                static _ =>
                {
                    AudioManager.Instance.PlaySound(ClickSound);
                    // Pick, Rule and Play look for the goals window through Goals, and give no
                    // step until it is found.
                    LevelObjWindow.TryOpen(UIWindowType.PopupTip);
                }
            )
            .Lit(0.7f);

    /// <summary>Waits while another window has taken the home bar's place.</summary>
    public static MakeStep WithBar(this MakeStep step) => () => Bar() is { IsOut: true } ? null : step();

    /// <summary>
    /// If the left column has no such button, the step calls JournalController.Open instead.
    /// </summary>
    public static MakeStep ToJournal(int text) =>
        Way(text, static () => Bar()!.ParentOf(HomeColumn.Left).TryFind("JournalButton"), JournalController.Open);

    /// <summary>Home has no button for the upgrades, so their window opens at once.</summary>
    public static MakeStep ToUpgrades() => Way(Silent, static () => null, static () => UpgradeWindow.Open());

    public static MakeStep Upgrade(int text, int facility) =>
        Point(
                text,
                Upgrades,
                it =>
                {
                    // The target function also selects. Point calls it before it builds the data,
                    // so the facility is chosen by the time its button is lit. It runs each time
                    // the step is asked for, so selecting must bear repeating.
                    it.SelectItem(facility);
                    return it.BtnUpgrade;
                },
                static it => it.BtnUpgrade.Get<Button>()!.Tap()
            )
            .Lit(wider: -61);

    /// <summary>
    /// Goes through Show, so a rule without a node in the window still gets its words. Only the Y
    /// shift of the hole depends on the rule.
    /// </summary>
    public static MakeStep Rule(int text, eFaildConditionType rule) =>
        Show(text, Goals, it => it.GetFailConditionTrans(rule))
            .Lit(wider: 20, x: -5, y: rule == eFaildConditionType.MissOrder ? 5 : 2);

    /// <summary>
    /// The tap selects by booster and not by cell, so the caller must pass the cell that belongs to
    /// the same booster.
    /// </summary>
    public static MakeStep Pick(int text, int booster, Func<LevelObjWindow, GameObject> cell) =>
        Point(text, Goals, cell, it => it.SelectBooster(booster));

    public static MakeStep Play(int text) => Play(text, static () => { });

    /// <summary>The lesson gives the booster for free, each time that it comes.</summary>
    public static MakeStep PlayWith(int text, int booster) =>
        Play(text, () => HotelItemModel.Instance.AddItem(booster, 1, new(ItemChangeReason.Fte)));

    /// <summary>Waits for a box that has the item.</summary>
    public static MakeStep Gift(int text, int item) =>
        Show(text, () => Box()?.GetRectByItemID(item), static it => it).Lit(0.6f).Ring(0, -20);

    /// <summary>
    /// Has no target, so any tap ends the step. The box is looked up again when the callback runs,
    /// and one that has closed by then is passed over.
    /// </summary>
    public static MakeStep Collect(int text, bool goesOn = false) =>
        Show(text, Box, static _ => null).With(data => data.callbackInside = () => Box()?.OnClickClose(withGuideCheck: goesOn));

    private static LevelObjWindow? Goals() => Opened<LevelObjWindow>(UINameConst.LevelObjUI);

    private static GiftBagOpenController? Box() => Opened<GiftBagOpenController>(UINameConst.GiftBagWindow);

    /// <summary>
    /// A null from here passes through Show or Point and becomes a step that is not ready yet.
    /// </summary>
    private static T? Opened<T>(string path)
        where T : UIWindow => UIManager.Instance.GetOpenedWindowByPath<T>(path);

    /// <summary>
    /// Show copies this and adds a target, so its steps too end with any tap and show no arrow.
    /// </summary>
    private static HotelWorldGuideData Words(int text) =>
        new()
        {
            tutorialId = text,
            canTouchAnywhere2FinishCurrentSubStep = true,
            showArrow = false,
        };

    private static MakeStep Play(int text, Action first) =>
        Point(
                text,
                Goals,
                static it => it.PlayBtnTrans,
                it =>
                {
                    AudioManager.Instance.PlaySound(ClickSound);
                    // Must come before the call that plays, so that the item from PlayWith has
                    // been added when the level starts.
                    first();
                    it.OnClickPlay();
                }
            )
            .Lit(0.3f);

    /// <summary>
    /// Only wraps: the inner step runs first, then the change. For DirectStartGame that is Point,
    /// then Lit with 0.7, then After with 0.6.
    /// </summary>
    private static MakeStep With(this MakeStep step, Action<HotelWorldGuideData> change) =>
        () =>
        {
            // A step that is not ready stays so, and the changes need no null test.
            if (step() is not { } data)
                return null;
            // Changes the object in place. That stays within one run, because Words, Point and Way
            // make a new one each time.
            change(data);
            return data;
        };
}
