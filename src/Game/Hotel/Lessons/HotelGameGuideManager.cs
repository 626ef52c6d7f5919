using Game.Config.Hotel;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Hotel;

/// <summary>
/// Starts a lesson when its event comes in a level, and leads through its steps. A lesson is given once, or again after a lost
/// level.
/// </summary>
public sealed partial class HotelGameGuideManager : Singletion<HotelGameGuideManager>
{
    // Events that came while a window had paused the level.
    private readonly Queue<HotelGuideGameEvent> waiting = [];

    // The lesson that began last in this level, or 0.
    private int rollBackGroupID;

    public HotelGameGuideActionType GameGuideActionType { get; private set; }

    public int CurrentGuideId { get; private set; }

    /// <summary>The running step's place in <see cref="CurrentGuideSteps"/>.</summary>
    public int CurrentStepId { get; private set; }

    public HotelGGGroup? CurrentGuideGroup { get; private set; }

    public List<HotelGGStep> CurrentGuideSteps { get; private set; } = [];

    public HotelGameGuideStepExecutor? GuideStepExecutor { get; private set; }

    public bool IsRunning { get; private set; }

    public HotelLevelCollection? LevelCollection { get; private set; }

    public HotelGuideGameEvent? TriggerEventData { get; private set; }

    public bool OpenGuide { get; set; } = !GameOptions.Current.NoLessons;

    /// <summary>True when the lesson itself has paused the level.</summary>
    public bool MakePause { get; set; }

    /// <summary>True while a window has paused the level, and with it the lesson.</summary>
    public bool IsHeld => !MakePause && LevelCollection is { IsPause: true };

    private static HotelGGConfigManager Tables => HotelGGConfigManager.Instance;

    private static StorageDictionary<string, bool> Saved => StorageManager.Instance.GetStorage<StorageHotel>().GameGuideData;

    public void InitGameGuideManager(HotelLevelCollection levelCollection)
    {
        LevelCollection = levelCollection;
        levelCollection.SceneCtr.IsAreaIdInBlackList = IsAreaIdInBlackList;
    }

    public void Tick()
    {
        GuideStepExecutor?.KeepTime();
        if (IsHeld)
            return;
        if (waiting.TryDequeue(out var late))
            Handle(late);
        if (GuideStepExecutor is not { } step || !step.IsFinished())
            return;
        step.OnStepEnded();
        CurrentStepId++;
        BeginStep();
    }

    public void OnGameEvent(BaseEvent e)
    {
        if (e is not HotelGuideGameEvent news)
            return;
        if (IsHeld || waiting.Count > 0)
            waiting.Enqueue(news);
        else
            Handle(news);
    }

    public bool InitNewGuide(int guideId)
    {
        CurrentGuideId = guideId;
        if (guideId <= 0)
            return false;
        CurrentGuideGroup = Tables.GuideGroups.Find(group => group.Id == guideId);
        if (CurrentGuideGroup is null)
            return false;
        CurrentGuideSteps = [.. Tables.GuideSteps.Where(step => step.GroupId == guideId).OrderBy(static step => step.StepId)];
        IsRunning = true;
        MakePause = false;
        CurrentStepId = 0;
        rollBackGroupID = guideId;
        BeginStep();
        // A lesson without steps is over by now.
        if (IsRunning)
            EventDispatcher.Queue(EventEnum.HOTEL_GAMEGUIDE_START, guideId);
        return true;
    }

    /// <summary>Stops the lesson, which is not learned yet. The level stays as it is.</summary>
    public void Reset()
    {
        Stop();
        waiting.Clear();
    }

    /// <summary>Called at the end of the level. With <paramref name="need"/>, its last lesson will be given again.</summary>
    public void RollBack(bool need)
    {
        if (need)
            GuideStepExecutor?.TakeGiftBack();
        Reset();
        if (need && rollBackGroupID > 0)
            ClearGameGuide(rollBackGroupID);
        rollBackGroupID = 0;
    }

    /// <summary>Switches the lessons off. A level with a running lesson goes on without it.</summary>
    public void SwitchOff()
    {
        var id = CurrentGuideId;
        var wasRunning = IsRunning;
        Reset();
        OpenGuide = false;
        if (wasRunning)
            GoOnWithLevel(id);
    }

    /// <summary>Whether a lesson would begin with this level, which then has the lesson's guests.</summary>
    public bool WillTeach(int levelId) => LessonOf(levelId) is { } group && IsDue(group);

    /// <summary>Whether the lesson is learned. One that nobody asked about yet is noted as not learned.</summary>
    public bool GetGameGuideState(int guideGroupId) => Saved.GetOrAdd($"{guideGroupId}", static _ => false);

    public void SaveGameGuide(int guideGroupId, bool val) => Saved[$"{guideGroupId}"] = val;

    public void ClearGameGuide(int id) => Saved.Remove($"{id}");

    public bool IsAreaIdInBlackList(int areaId) => IsRunning && CurrentGuideGroup!.BlackAreaList.Contains(areaId);

    private static HotelGGGroup? LessonOf(int levelId) =>
        Tables.GuideGroups.Find(group => group.TriggerType == (int)LevelStart && group.TriggerValue1 == $"{levelId}");

    // The save notes a lesson that was looked at, also while lessons are off.
    private bool IsDue(HotelGGGroup group) =>
        GameGuideActionType switch
        {
            HotelGameGuideActionType.Ignore => false,
            HotelGameGuideActionType.Unlimit => true,
            _ => !GetGameGuideState(group.Id),
        } && OpenGuide;

    private void Handle(HotelGuideGameEvent news)
    {
        if (GuideStepExecutor is { } step)
        {
            step.OnGameEvent(news.GuideEventType, news.ParamId);
            return;
        }
        var groups = Tables.GuideGroups.FindAll(group => group.TriggerType == (int)news.GuideEventType);
        if (groups.Count == 0 || LevelCollection is not { IsStart: true })
            return;
        if (groups.Find(group => IsDue(group) && LessonEvents.Begins(group, news.ParamId)) is { } due)
        {
            TriggerEventData = news;
            InitNewGuide(due.Id);
        }
        else
            news.EndAction?.Invoke();
    }

    // Begins the step at CurrentStepId; behind the last one, the lesson is learned.
    private void BeginStep()
    {
        if (CurrentStepId < CurrentGuideSteps.Count)
        {
            GuideStepExecutor = new HotelGameGuideStepExecutor(CurrentGuideSteps[CurrentStepId], this);
            GuideStepExecutor.OnStepBegan();
            return;
        }
        var id = CurrentGuideId;
        var trigger = TriggerEventData;
        Stop();
        trigger?.EndAction?.Invoke();
        SaveGameGuide(id, true);
        EventDispatcher.Queue(new HotelGuideGameEvent(GuideFinished, id));
        GoOnWithLevel(id);
    }

    // For each end of a lesson. An interrupted one (Reset) leaves the level as it is; else GoOnWithLevel follows.
    private void Stop()
    {
        if (LevelCollection is { IsStart: true } level)
            level.SceneCtr.ResetByGame();
        IsRunning = false;
        GuideStepExecutor = null;
        TriggerEventData = null;
        CurrentGuideId = 0;
        CurrentStepId = 0;
        HotelLessonWindow.I?.Leave();
    }

    private void GoOnWithLevel(int id)
    {
        EventDispatcher.Queue(EventEnum.HOTEL_GAMEGUIDE_END, id);
        if (MakePause)
            LevelCollection?.Resume();
        MakePause = false;
        LevelCollection?.ResumeTime();
        // A guest of the lesson that was never told to order would stay for ever.
        LevelCollection
            ?.CurrentNormalGuests.FindAll(static guest => guest.IsCofnfigTimelineNow)
            .ForEach(static guest => guest.TriggerCallService());
    }
}
