using Engine;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

/// <summary>Runs one level after another on its floor: start, clock and pause. The other files hold one topic each.</summary>
public sealed partial class HotelLevelCollection(HotelFloor floor)
{
    private const float IntroDelay = 0.1f;

    // Counts the starts, so that a window of an earlier level cannot change this one.
    private int run;

    public HotelFloor SceneCtr => floor;

    public GuestTimeline Timeline { get; } = new(floor.Dice);

    public RoomServiceGenerator Generator { get; } = new(floor);

    public LevelTerms Terms { get; private set; } = new(0);

    public HotelLevelConfig HotelLevelConfig { get; set; } = new();

    /// <summary>From <see cref="Start"/> until the level is won, lost or left.</summary>
    public bool IsInPlay { get; private set; }

    /// <summary>True when the introduction is over, until the level ends.</summary>
    public bool IsStart { get; set; }

    public bool IsPause { get; set; }

    /// <summary>True while a lesson stops clock, patience and work; people still walk.</summary>
    public bool IsPauseTime { get; set; }

    /// <summary>A lesson is running.</summary>
    public bool IsInGuide { get; set; }

    /// <summary>True while the guests are those of a lesson. The clock waits until they are done.</summary>
    public bool IsUseTimelineConfig { get; set; }

    /// <summary>True when a lesson wants the last like to be shown again and again.</summary>
    public bool NeedShowRepeatLike { get; set; }

    /// <summary>Seconds left.</summary>
    public float LastTime { get; set; }

    public float LevelTime { get; set; }

    public float LevelPlayTime { get; private set; }

    public bool IsEnableLike { get; set; }

    public bool IsEnableSmile { get; set; }

    public bool IsEnableMatchRoom { get; set; }

    public bool IsEnableVipGuest { get; set; }

    private IHotelHost Host => floor.Host;

    public static eFaildConditionType ConvertToFaildCondition(int tp) => HotelBaseComponent.Defined<eFaildConditionType>(tp);

    // The tables count the goals from 0, where the enum has its "none".
    public static eConditionType ConvertToCondition(int tp) => HotelBaseComponent.Defined<eConditionType>(tp + 1);

    /// <summary>
    /// False until the player has left the last level, and for a level that the map does not have; nothing is charged then.
    /// </summary>
    public bool Start(IEnumerable<int>? lstBooster = null)
    {
        if (IsInPlay || Host.IsInTheGame || !ReloadData())
            return false;
        IsInPlay = true;
        Host.Enter(this);
        if (Terms.PlaysLesson)
            HotelTimelineInfos.AddRange(
                floor
                    .Tables.HotelTimelineConfigs.Where(guest => guest.LevelId == HotelLevelConfig.LevelId)
                    .Select(static guest => guest.Clone())
            );
        IsUseTimelineConfig = HotelTimelineInfos.Count > 0;
        if (IsUseTimelineConfig)
            ChangeRemainGuestCount(HotelTimelineInfos.Count(static guest => guest.BornType == 0), TriggerChange: false);
        else
            PlanArrivals();

        foreach (var booster in lstBooster ?? [])
            Host.Spend(this, booster, gift: false);
        foreach (var kind in Terms.Endless.Append((eBoosterType)HotelLevelConfig.FreeBooster))
            Boost(kind);
        AllowTaps(false);
        Host.TellStory(this, InThisRun(GameStart));
        return true;
    }

    /// <summary>
    /// Makes the hotel ready for the level that the player is at. False when the map does not have it; then nothing changes.
    /// </summary>
    public bool ReloadData()
    {
        var terms = Host.GetTerms();
        if (floor.Tables.GetHotelLevelConfigById(terms.LevelId) is not { } row)
        {
            Log.Error($"There is no hotel level {terms.LevelId}.");
            return false;
        }
        CleanLevel();
        Terms = terms;
        HotelLevelConfig = row;
        IsEnableLike = terms.IsEnableLike;
        IsEnableSmile = terms.IsEnableSmile;
        IsEnableMatchRoom = terms.IsEnableMatchRoom;
        IsEnableVipGuest = terms.IsEnableVipGuest;
        CompleteCondition = ConvertToCondition(row.ObjectiveType);
        CompleteTarget = row.ObjectiveValue;
        LevelTime = row.TimeOut;
        LastTime = row.TimeOut;
        LevelPlayTime = 0;
        BuyReviveCnt = 0;
        WatchAdReviveCount = 0;
        BuyReviveReason.Clear();
        SetBonuses();
        SetArrivals();
        return true;
    }

    /// <summary>
    /// Ends the running level without a result, forgets what was earned, and empties the hotel. Pending calls are dropped.
    /// </summary>
    public void CleanLevel()
    {
        run++;
        StopRunning();
        Outcome = LevelOutcome.None;
        GiveUpChance = false;
        IsPauseTime = false;
        IsInGuide = false;
        IsUseTimelineConfig = false;
        ExtraMoney = 1;
        ExtraMoveSpeed = 1;
        ExtraWorkTime = 1;
        DynamicDifficultyConfig = null;
        NeedShowRepeatLike = false;
        Generator.ResetGenerator();
        ResetCounters();
        ResetBonuses();
        ResetArrivals();
        floor.ReSetEmployees();
        floor.OnLevelClean();
        floor.Clock.Clear();
        floor.Raise(EventEnum.CLEAN_LEVEL);
    }

    public void Tick(float dt)
    {
        if (IsEnding || IsPause)
            return;
        if (IsPauseTime)
            dt = 0;
        TriggerComponentsTick(dt);
        // A facility may just have paused the level.
        if (!IsStart || IsPause)
            return;
        LevelPlayTime += dt;
        if (!IsUseTimelineConfig)
            LastTime -= dt;
        if (LastTime <= 0)
        {
            LastTime = 0;
            End();
        }
        else if (CreateAndTriggerEnabel())
        {
            CreateNormalGuest(dt);
            CreateSpecialGuest(dt);
            TriggerGuestsTick(dt);
            if (!Generator.IsPause)
                Generator.Tick(dt);
        }
    }

    public void TriggerComponentsTick(float dt)
    {
        foreach (var facility in floor.HotelComponents)
            facility.Tick(dt);
    }

    public void Pause()
    {
        IsPause = true;
        floor.UpdateWorkNoise();
    }

    /// <summary>An offer of a second chance has to be answered first.</summary>
    public void Resume() => IsPause = WaitsForAnswer;

    public void PauseTime() => IsPauseTime = true;

    public void ResumeTime() => IsPauseTime = false;

    public void ShowRepeatLike() => NeedShowRepeatLike = true;

    public void HideRepeatLike() => NeedShowRepeatLike = false;

    /// <summary>The introduction, after which the level runs.</summary>
    public void GameStart()
    {
        floor.Raise(EventEnum.GAME_START);
        floor.Raise(EventEnum.HotelLevelStart, Terms.LevelId);
        floor.Clock.After(IntroDelay, () => Host.Introduce(InThisRun(RealStart)));
    }

    private void RealStart()
    {
        IsStart = true;
        AllowTaps(true);
        floor.RealStart();
        floor.Guide(HotelGGEventTypeEnum.LevelStart, Terms.LevelId);
    }

    private void AllowTaps(bool allowed)
    {
        floor.SetAllowClickDesk(allowed);
        floor.SetAllowDoubleClickDesk(allowed);
    }

    // Runs the step once, and only if the same level is still in play.
    private Action InThisRun(Action step)
    {
        var asked = run;
        var done = false;
        return () =>
        {
            if (done || asked != run || !IsInPlay)
                return;
            done = true;
            step();
        };
    }
}
