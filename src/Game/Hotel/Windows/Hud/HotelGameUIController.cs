/*
 * Runs the screen over a level by polling. PrivateAwake finds the nodes, notes where the corner
 * groups stand and binds the buttons; OnOpenWindow draws everything once without animation. After
 * that Tick compares level and screen size with the values shown last, and redraws the goals or
 * moves the corners only on a difference, while clock and hands do their own comparing. The level
 * is fetched from HotelWindows at each use and never stored, so it can change under an open
 * window.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Hotel;

/// <summary>The screen over a running hotel level. In each frame it shows the level's state, and keeps none itself.</summary>
public sealed partial class HotelGameUIController : UIWindow
{
    private const string Goals = "TopLeft/TopCenterGroup/";
    private const string Objective = Goals + "LevelObjective/";
    private const float CountSeconds = 0.3f;
    private const float RedShare = 0.3f;
    private const int LastSeconds = 10;

    /// <summary>How long a heart flies to the love meter.</summary>
    public const float HeartSeconds = 0.8f;

    private static readonly Color Alarm = Color.Parse("#FF9080");

    // Moved inwards, because a very wide screen may have round corners.
    private static readonly (string Group, Func<Vector2> Origin, float Inwards)[] Corners =
    [
        ("TopLeft", static () => ProfiledScreenFixOriginPos.TopLeftPos, 45),
        ("TopRight", static () => ProfiledScreenFixOriginPos.TopRightPos, -30),
        ("HandsIndicator", static () => ProfiledScreenFixOriginPos.HandsIndicatorPos, 45),
        ("LoveProgressbarRoot", static () => ProfiledScreenFixOriginPos.LoveProgressbarPos, -30),
    ];

    private Slider progress = null!;
    private Image green = null!;
    private Image red = null!;
    private Label clock = null!;
    /// <summary>
    /// The label's own colour, to return to when the time rises above the last seconds again.
    /// </summary>
    private Color clockColor;
    private (int Current, int Target, int Guests) shown;
    /// <summary>
    /// ShowTime never yields a negative second, so -1 makes its first call write the clock.
    /// </summary>
    private int shownSecond = -1;
    /// <summary>
    /// Starts at zero, which no real screen has, so the first Tick puts the corners in place.
    /// </summary>
    private Vector2 shownScreen;

    public Image ObjectiveIcon { get; private set; } = null!;

    public GameObject TsObjective => GetItem(Objective + "CurrentCount");

    public GameObject TsPeople => GetItem("TopLeft/GuestCount/Count");

    public UILoveProgressbarController? LoveProgressbar { get; private set; }

    private static IHotelLevel Level => HotelWindows.Level;

    /// <summary>
    /// What is still on its way to the counter is held back: with 7 reached and 2 on the way, 5 is
    /// shown, and the number rises as they arrive.
    /// </summary>
    private int Current => Level.Current - (LoveProgressbar?.OnTheWay ?? 0);

    /// <summary>Where a goal stands: 0 is the objective, 1 to 3 are the mishaps.</summary>
    public GameObject? GetFailDataByCondi(int tp)
    {
        if (tp == 0)
            return ObjectiveIcon.Node;
        var mishap = (eFaildConditionType)tp;
        // A condition that is not among the mishaps has no node, hence null.
        return LevelGoals.Mishaps.Contains(mishap) ? GetItem($"{Goals}MinorGoals/{LevelGoals.NodeOf(mishap)}") : null;
    }

    /// <summary>Called when the level is over: blocks all taps.</summary>
    public void ShowMask() => GetItem("Mask").Active = true;

    public void ShowLoveProgressbar()
    {
        // Can be called in each Tick: the meter is made once, and not at all while the level has
        // no Love.
        if (LoveProgressbar is null && Level.Love is not null)
            LoveProgressbar = UILoveProgressbarController.Create(GetItem("LoveProgressbarRoot"), Level, ObjectiveIcon);
    }

    /// <summary>From a place on the canvas to the love meter. The love itself is counted already.</summary>
    public void FlyLovingHeart(Vector2 from, Action? action = null)
    {
        // Without a meter the action runs at once, so a caller that waits for it still goes on.
        if (LoveProgressbar is not { } meter)
            action?.Invoke();
        else
            EffectManager.Instance.Fly(
                new Flight("effects/heart", from, meter.LoveHeartTrs.CanvasPosition)
                {
                    Tree = "vfx_Trail_Heart_0",
                    Pulses = meter.LoveHeartImageTrs,
                    Seconds = HeartSeconds,
                    Size = new(56),
                    StartSound = "",
                    Done = action,
                }
            );
    }

    public void RefreshUI(bool anim)
    {
        // Noted before drawing, so that the next Tick finds no difference and does not start the
        // animation again.
        shown = (Current, Level.CompleteTarget, Level.RemainGuestCount);
        var (current, target, guests) = shown;
        var finished = GetItem(Objective + "Finished");
        // 3 of 12 gives 0.25 and 15 of 12 stays at 1. A target of 0 counts as reached and avoids a
        // division by zero.
        var share = target > 0 ? Math.Min(1, current / (float)target) : 1;
        // Must come before the next assignment: the old Active tells whether the goal was reached
        // earlier, so the sound plays only on the step across.
        if (anim && !finished.Active && current >= target)
            AudioManager.Instance.PlaySound("sfx_Level_ReachGoal");
        finished.Active = current >= target;
        GetItem<Label>(Objective + "TotalCount").Text = $"{target}";
        TsPeople.Get<Label>()!.Text = $"{guests}";
        UITweenNumber.Create(TsObjective.Get<Label>()!, current, anim ? CountSeconds : 0, ease: Ease.OutQuad);
        // An older animation would go on pulling the slider towards its own, outdated share.
        progress.Node.KillTweens();
        if (anim)
            Tweens.Number(progress.Value, share, CountSeconds, progress.SetSilently, progress.Node).SetEase(Ease.Linear);
        else
            progress.SetSilently(share);
        ShowTime();
    }

    public void FixCornerUIPos()
    {
        shownScreen = Screen.Size;
        // Wide means at least 2 to 1. On 2400 by 1080 (about 2.2) TopLeft moves 45 to the right
        // and TopRight 30 to the left; on 1920 by 1080 (about 1.8) nothing moves.
        var isWide = Screen.Size.X / Screen.Size.Y >= 2;
        // Counted from the noted origin and not from the present place, so that repeated calls do
        // not add up.
        foreach (var (group, origin, inwards) in Corners)
            GetItem(group).Anchored = origin() + new Vector2(isWide ? inwards : 0, 0);
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        ObjectiveIcon = GetItem<Image>(Objective + "ObjectiveIcon");
        progress = GetItem<Slider>(Objective + "ProgressSlider");
        green = GetItem<Image>("TopLeft/Timer/FillAreaGreen");
        red = GetItem<Image>("TopLeft/Timer/FillAreaRed");
        clock = GetItem<Label>("TopLeft/Timer/Time");
        clockColor = clock.Color;
        ObjectiveIcon.Sprite = HotelUtils.GetMainObjectiveSprite(Level.CompleteCondition);
        foreach (var mishap in LevelGoals.Mishaps)
            GetFailDataByCondi((int)mishap)!.Active = Level.FaildConditions.Contains(mishap);
        // Shifts the hands by their distance from the map's middle: a Hands of 700 on a map 1200
        // wide gives 100 to the right. This must precede Init, or FixCornerUIPos would later undo
        // the shift.
        if (ClientMgr.Instance.Floor?.Layout is { } layout)
            GetItem("HandsIndicator").Anchored += new Vector2(layout.Hands - layout.Size.X / 2, 0);
        // Init takes the places by index, so the order of Corners is part of the contract.
        ProfiledScreenFixOriginPos.Init(Array.ConvertAll(Corners, corner => GetItem(corner.Group).Anchored));
        BindButtons();
        EffectManager.Instance.AddCounters(BoosterButton);
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CHANGE_ITEM, _ => RefreshBoosters());
        AddEvent<UIWindow>(EventEnum.OnCloseWindow, OnWindowClosed);
        AddEvent(EventEnum.HotelLevelEnd, _ => ShowMask());
        // The result has counters of its own in the same corners.
        AddEvent(EventEnum.GAME_END, _ => Node.FadeTo(0, 0.2f));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        ClearStepBtn.Active = HotelUnlockModel.Instance.IsCancelMoveUnlock();
        RefreshBoosters();
        // Sets shown before Tick compares it, so the opening values normally appear without
        // counting up.
        RefreshUI(anim: false);
        // Places corners, clock, hands and meter now, before the fade makes the window visible.
        Tick(0);
        Node.GetOrAdd<Group>().Alpha = 0;
        Node.FadeTo(1, 0.3f);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        // The counters were added in PrivateAwake, not on opening, so a window that only closes
        // keeps them.
        if (destroy)
            EffectManager.Instance.RemoveCounters(BoosterButton);
    }

    protected override void Tick(float dt)
    {
        if (shown != (Current, Level.CompleteTarget, Level.RemainGuestCount))
            RefreshUI(anim: true);
        if (shownScreen != Screen.Size)
            FixCornerUIPos();
        // Time is not among the values compared above, so it needs its own call in each Tick.
        ShowTime();
        ShowHands();
        ShowLoveProgressbar();
        // The offer of a second chance shows the diamonds in the same place.
        GetItem("TopLeft").Active = !ClientMgr.Instance.IsBuyingChance;
        // A minimised window pauses the level. Checked each frame, because a level also begins or continues behind a banner, a
        // lesson or a video.
        if (Host.IsPaused && Level is { IsRunning: true, IsInGuide: false })
            OpenPause(popsIn: false);
    }

    private void ShowTime()
    {
        // Fractions are cut off, so 9.8 seconds read as 9, and time below zero reads as 0.
        var second = (int)Math.Max(0, Level.LastTime);
        if (second != shownSecond)
        {
            shownSecond = second;
            clock.Text = Utils.GetTimeString("%mm:%ss", second);
            clock.Color = second <= LastSeconds ? Alarm : clockColor;
            // Beats from 10 down to 1, not at 0, and not for a second that changes while the level
            // stands still.
            if (second is > 0 and <= LastSeconds && Level.IsRunning)
                Beat();
        }
        // Uses the uncut time, so the bar shrinks smoothly between seconds. 80 of 200 seconds give
        // 0.4 and a green bar, 50 give 0.25 and a red one. A level without a time limit gives 0.
        var left = Level.LevelTime > 0 ? Math.Clamp(Level.LastTime / Level.LevelTime, 0, 1) : 0;
        green.Fill = left;
        red.Fill = left;
        green.Node.Active = left > RedShare;
        red.Node.Active = left <= RedShare;
    }

    // Called once in each of the last seconds.
    private void Beat()
    {
        var plate = GetItem("TopLeft/Timer");
        // Stops a pulse that is still running, so that two do not set the scale at once.
        plate.KillTweens();
        plate.Scale = new Vector2(1.2f);
        plate.ScaleTo(1, 0.5f).SetEase(Ease.OutQuad);
        AudioManager.Instance.PlaySound("sfx_Level_Clock");
    }

    /// <summary>Where the groups in the corners stand on a narrow screen; infinitely far away until the first level.</summary>
    public static class ProfiledScreenFixOriginPos
    {
        /// <summary>
        /// Static, so the places outlast a window until the next one's Init overwrites them.
        /// FixCornerUIPos needs Init to have run, or it would move the groups infinitely far away.
        /// </summary>
        public static Vector2 TopLeftPos { get; private set; } = new(float.PositiveInfinity);

        public static Vector2 TopRightPos { get; private set; } = new(float.PositiveInfinity);

        public static Vector2 HandsIndicatorPos { get; private set; } = new(float.PositiveInfinity);

        public static Vector2 LoveProgressbarPos { get; private set; } = new(float.PositiveInfinity);

        /// <summary>Four places, in the order above.</summary>
        public static void Init(Vector2[] poses)
        {
            // The indexes follow the rows of Corners; a row added or moved there needs the same
            // change here.
            TopLeftPos = poses[0];
            TopRightPos = poses[1];
            HandsIndicatorPos = poses[2];
            LoveProgressbarPos = poses[3];
        }
    }
}
