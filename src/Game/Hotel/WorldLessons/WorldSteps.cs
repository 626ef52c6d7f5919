using Engine;
using Game.Cards.Map;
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

    // Something longer than this for its height, or larger, gets a rectangular hole.
    private const float Oblong = 1.3f;
    private const float Large = 170;
    private const float RoundShare = 0.7f;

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
            if (window() is not { } open)
                return null;
            var lit = target(open);
            return Lighting(lit?.ActiveInTree == true ? lit : null, Words(text));
        };

    /// <summary>The finger on a button.</summary>
    public static MakeStep Point<T>(int text, Func<T?> window, Func<T, GameObject?> target, Action<T> tap)
        where T : class =>
        () =>
            window() is { } open && target(open) is { } node
                ? Lighting(node, new() { tutorialId = text, callbackInside = () => tap(open) })
                : null;

    /// <summary>
    /// The finger on the button at home that opens the next window; where there is none, the window opens by itself.
    /// </summary>
    public static MakeStep Way(int text, Func<GameObject?> button, Action open) =>
        () =>
            Bar() is null
                ? null
                : Lighting(
                    button(),
                    new()
                    {
                        tutorialId = text,
                        callbackInside = open,
                        mayPassOver = true,
                        waitNextUI = true,
                        DelaySetTarget = 0.5f,
                    }
                );

    public static MakeStep Waits(this MakeStep step) => step.With(static data => data.waitNextUI = true);

    public static MakeStep After(this MakeStep step, float seconds) => step.With(data => data.DelaySetTarget = seconds);

    public static MakeStep Anywhere(this MakeStep step) =>
        step.With(static data => data.canTouchAnywhere2FinishCurrentSubStep = true);

    public static MakeStep LeadsAway(this MakeStep step) => step.With(static data => data.ContinueCheck = false);

    public static MakeStep DirectStartGame(int text) =>
        Point(text, Bar, static it => it.GoTinyGame, static _ => LevelStart.StartFree()).After(0.6f);

    public static MakeStep ToGoals(int text) =>
        Point(text, Bar, static it => it.GoTinyGame, static _ => LevelObjWindow.TryOpen(UIWindowType.PopupTip));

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
                it.SelectItem(facility);
                return it.BtnUpgrade;
            },
            static it => it.OnClickUpgrade()
        );

    public static MakeStep Rule(int text, eFaildConditionType rule) => Show(text, Goals, it => it.GetFailConditionTrans(rule));

    public static MakeStep Pick(int text, int booster, Func<LevelObjWindow, GameObject> cell) =>
        Point(text, Goals, cell, it => it.SelectBooster(booster));

    public static MakeStep Play(int text) => Point(text, Goals, static it => it.PlayBtnTrans, static it => it.PlayForNothing());

    /// <summary>The lesson gives the booster for free, each time that it comes.</summary>
    public static MakeStep PlayWith(int text, int booster) =>
        Point(
            text,
            Goals,
            static it => it.PlayBtnTrans,
            it =>
            {
                if (it.PlayForNothing())
                    HotelItemModel.Instance.AddItem(booster, 1, new(ItemChangeReason.Fte));
            }
        );

    public static MakeStep Gift(int text, int item) =>
        Show(text, Box, it => it.GetRectByItemID(item)).After(0.5f).With(static data => data.rectMask = true);

    public static MakeStep Collect(int text, bool goesOn = false) =>
        Show(text, Box, static _ => null).With(data => data.callbackInside = () => Box()?.OnClickClose(withGuideCheck: goesOn));

    private static LevelObjWindow? Goals() => Opened<LevelObjWindow>(UINameConst.LevelObjUI);

    private static GiftBagOpenController? Box() => Opened<GiftBagOpenController>(UINameConst.GiftBagWindow);

    private static T? Opened<T>(string path)
        where T : UIWindow => UIManager.Instance.GetOpenedWindowByPath<T>(path);

    private static HotelWorldGuideData Words(int text) =>
        new()
        {
            tutorialId = text,
            canTouchAnywhere2FinishCurrentSubStep = true,
            showArrow = false,
        };

    private static HotelWorldGuideData Lighting(GameObject? target, HotelWorldGuideData data)
    {
        if (target is null)
            return data;
        var longer = Math.Max(target.Size.X, target.Size.Y);
        var shorter = Math.Min(target.Size.X, target.Size.Y);
        var isRound = longer < Large && longer < Oblong * shorter;
        return data with
        {
            target = target,
            rectMask = !isRound,
            hasCircle = isRound && data.showArrow,
            radiusScale = RoundShare,
        };
    }

    private static MakeStep With(this MakeStep step, Action<HotelWorldGuideData> change) =>
        () =>
        {
            if (step() is not { } data)
                return null;
            change(data);
            return data;
        };
}
