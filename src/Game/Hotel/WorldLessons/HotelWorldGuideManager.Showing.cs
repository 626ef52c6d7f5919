using Engine;
using Game.Frame;
using Game.Guide;
using static Game.Hotel.HotelWorldGuideStepEnum;
using static Protocol.BiEventQuillane.Types;
using static Protocol.BiEventQuillane.Types.GameEventType;
using Step = Game.Hotel.HotelWorldGuideStepEnum;

namespace Game.Hotel;

// The one step that is on the screen, and the touch that ends it.
public sealed partial class HotelWorldGuideManager
{
    // How long the steps at home wait for a lesson whose next window has not opened.
    private const float Patience = 5;

    private static readonly Dictionary<(Step, int SubStep), GameEventType> ToldWhenShown = new()
    {
        [(FirstEnterGame, 6)] = GameEventFteHighlightEntry11,
        [(Upgrade1, 1)] = GameEventFteStoryUpgrade,
        [(Upgrade2, 3)] = GameEventFteStoryBeverage,
        [(Shop1, 1)] = GameEventFteStoryShop,
        [(DropFoodCondition, 2)] = GameEventFteStoryNoThrow,
        [(ChallengeLevel, 1)] = GameEventFteStoryChallenge,
        [(ChallengeLevel, 3)] = GameEventFteHighlightEntry115,
        [(OfflineReward, 3)] = GameEventFteMapStory,
        [(MissGuestCondition, 1)] = GameEventFteStoryNoLoseGuests,
        [(MissOrderCondition, 1)] = GameEventFteStoryNoLoseOrder,
        [(Booster601, 4)] = GameEventFteStorySpeedUp,
        [(Booster601, 5)] = GameEventFteUseSpeedUp,
        [(Booster605, 1)] = GameEventFteStoryMagic,
    };

    private double hiddenAt = double.MinValue;

    // The step that is shown or, without one, was shown last.
    private HotelWorldGuideData? latest;

    public HotelWorldGuideData? Shown { get; private set; }

    /// <summary>True while a step is shown. Hides the component's own <c>IsRunning</c>.</summary>
    public new bool IsRunning => Shown is not null;

    public Step CurrentStep => Shown?.step ?? Step.None;

    public float MaxWaitTime { get; private set; } = 30;

    /// <summary>For scripts: how long the step has been shown, up to <see cref="MaxWaitTime"/>. The game never reads it.</summary>
    public float TickTime { get; private set; }

    /// <summary>True while a step is shown, or the next one is about to be.</summary>
    public bool HoldsHome
    {
        get
        {
            var isBetweenSteps = marks.Count > 0 && Time.Now - hiddenAt < Patience;
            return IsRunning || isBetweenSteps;
        }
    }

    /// <summary>True while a lesson waits for a delivery, which must not be held back.</summary>
    public bool TeachesUpgrades => HasMark(Upgrade1) || HasMark(Upgrade2);

    internal bool IsScreenTaken => IsRunning || QZ7GameGuideManager.Instance.CheckGuideIsRunning();

    /// <summary>A step that is refused changes nothing.</summary>
    public bool TryShowGuide(HotelWorldGuideData data, bool ignoreFinished)
    {
        var hasButton = data.target && data.callbackInside is not null;
        var canEnd = hasButton || data.canTouchAnywhere2FinishCurrentSubStep;
        var isLearned = !ignoreFinished && IsFinished(data.step);
        if (!OpenGuide || IsRunning || !canEnd || isLearned)
            return false;
        if (WorldLessonWindow.Open() is not { } window)
            return false;
        Shown = data;
        latest = data;
        TickTime = 0;
        MaxWaitTime = data.maxWaitTime;
        window.Show(data);
        QZ7GameGuideManager.Instance.NoteOtherLesson();
        if (ToldWhenShown.TryGetValue((data.step, data.subStep), out var told))
            HotelBI.Instance.SendGameEvent(told);
        return true;
    }

    public void HideGuide()
    {
        if (Shown is not { } data)
            return;
        Shown = null;
        TickTime = MaxWaitTime;
        hiddenAt = Time.Now;
        TidyUp(data);
    }

    /// <summary>Ends the shown lesson unlearned: it begins anew when it is next asked for.</summary>
    public void Abandon()
    {
        var guide = GuideOf(CurrentStep);
        HideGuide();
        guide?.Dispose();
    }

    public void OnTouchMaskEvent(HotelGGTouchMaskEnum result, Vector2 pos)
    {
        if (Shown is not { } data)
            return;
        if (result == HotelGGTouchMaskEnum.Outside)
        {
            data.callbackOutside?.Invoke();
            if (!data.forceGuide)
                HideGuide();
            return;
        }
        if (data.isSave)
            SaveStep(data.step);
        // Before the action, which may put something on the screen itself.
        TidyUp(data);
        try
        {
            data.callbackInside?.Invoke();
            if (data.step == FirstEnterGame)
                HotelBI.Instance.SendGameEvent(GameEventFteStoryDialogue);
            if (data is { step: OfflineReward, subStep: 5 })
                HotelBI.Instance.SendGameEvent(GameEventFteActGetMap1Gold);
        }
        finally
        {
            // No mask is left, even if the action throws.
            HideGuide();
        }
        data.postCallback?.Invoke();
    }

    private static void TidyUp(HotelWorldGuideData data)
    {
        var undo = data.callbackHidden;
        data.callbackHidden = null;
        undo?.Invoke();
    }
}
