namespace Game.Hotel;

/// <summary>A row of <see cref="WorldLessonTable"/>, and how far the player has come in it.</summary>
public sealed class BaseHotelWorldGuide(
    HotelWorldGuideStepEnum guideStep,
    HotelWorldCondition condition,
    int value,
    params BaseHotelWorldGuide.MakeStep[] steps
)
{
    private int idx;

    /// <summary>Null while the step's window is not there.</summary>
    public delegate HotelWorldGuideData? MakeStep();

    public HotelWorldGuideStepEnum GuideStep => guideStep;

    public HotelWorldCondition Condition => condition;

    public int Value => value;

    /// <summary>A further condition for the lesson.</summary>
    public Func<bool>? Gate { get; init; }

    /// <summary>For the developer menu: makes the save fit the lesson, and opens the window in which it begins.</summary>
    public Action? Stage { get; init; }

    /// <summary>True when the step was due while another lesson was on the screen.</summary>
    public bool IsBlocked { get; private set; }

    private static HotelWorldGuideManager Manager => HotelWorldGuideManager.Instance;

    public bool CanWork(int val) => (condition == HotelWorldCondition.None || val == value) && (Gate is null || Gate());

    public void CheckGuide(int val)
    {
        if (!Manager.OpenGuide || Manager.IsFinished(guideStep) || Manager.HasMark(guideStep) || !CanWork(val))
            return;
        Manager.AddMark(guideStep);
        DoGuide();
    }

    public void CheckContinue()
    {
        if (Manager.HasMark(guideStep) && Manager.CurrentStep != guideStep)
            DoGuide();
    }

    /// <summary>Called at the end, whether the lesson was learned or not.</summary>
    public void Dispose()
    {
        idx = 0;
        IsBlocked = false;
        Manager.RemoveMark(guideStep);
    }

    // Shows the next step. If that cannot be done now, the lesson stays where it is until it is asked to continue.
    private void DoGuide()
    {
        if (idx >= steps.Length)
        {
            Dispose();
            return;
        }
        IsBlocked = Manager.IsScreenTaken;
        // Making a step may change its window, so it is made only when it can be shown.
        if (IsBlocked || steps[idx]() is not { } data)
            return;
        FillIn(data);
        // Where the button is missing, the lesson does what its tap would do.
        var isDoneForHer = data is { mayPassOver: true, target: null };
        if (!isDoneForHer && !Manager.TryShowGuide(data, ignoreFinished: false))
            return;
        idx++;
        if (isDoneForHer)
            data.callbackInside?.Invoke();
    }

    // What follows from the step's place in the lesson.
    private void FillIn(HotelWorldGuideData data)
    {
        data.step = guideStep;
        data.isSave = idx == steps.Length - 1;
        data.postCallback = data.waitNextUI ? null : CheckContinue;
        if (data.subStep == 0)
            data.subStep = idx + 1;
    }
}
