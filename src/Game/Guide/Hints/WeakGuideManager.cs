using Engine;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Guide;

/// <summary>Looks for the first hint that applies whenever home changes, and shows it after its delay.</summary>
public sealed class WeakGuideManager : Manager<WeakGuideManager>
{
    private readonly EventListeners events = new();
    private WeakGuideBase[] GuideCheckList = [];
    private Routine? wait;

    /// <summary>The hint that waits or is shown.</summary>
    public WeakGuideBase? CurrentGuide { get; private set; }

    public void Init() =>
        GuideCheckList = GameOptions.Current.NoLessons
            ? []
            : [new WeakGuideActivityCook(), .. Sockets.Instance.Plugged<WeakGuideBase>(), new WeakGuideLevelButton()];

    public void CheckGuide(WeakGuideCheckType type)
    {
        var (chosen, delay) = GuideCheckList
            .Where(kind => kind.CheckTypes.Contains(type))
            .Select(static kind => (Kind: kind, Delay: kind.CheckGuideDelayTime()))
            .FirstOrDefault(static each => each.Delay >= 0);
        if (chosen == CurrentGuide && chosen is { IsGuiding: true })
            return;
        StopGuide();
        CurrentGuide = chosen;
        if (chosen is not null)
            wait = StartRoutine(CommonUtils.DelayWork(delay, chosen.Start));
    }

    public void StopGuide()
    {
        wait?.Stop();
        if (CurrentGuide is { IsGuiding: true })
            CurrentGuide.End();
        CurrentGuide = null;
    }

    protected override void Awake()
    {
        events.Add(EventEnum.OnOpenWindow, _ => CheckGuide(WeakGuideCheckType.WindowChange));
        events.Add(EventEnum.OnCloseWindow, _ => CheckGuide(WeakGuideCheckType.WindowChange));
        events.Add(EventEnum.OnBubbleShow, _ => CheckGuide(WeakGuideCheckType.BubbleChange));
        events.Add(EventEnum.ONOpenSelectPanel, _ => StopGuide());
        // Its second value is true when the hint ends. It may come without values, which means nothing here.
        events.Add(EventEnum.HideBubbleStarBoard, message =>
        {
            if (message.datas is [_, true, ..])
                StopGuide();
            else if (message.datas is [_, false, ..])
                CheckGuide(WeakGuideCheckType.BubbleChange);
        });
        // The end of the steps at home is the moment for the cooking event's hint. Without it, the others are asked.
        events.Add(EventEnum.OnCheckChainEnd, _ =>
        {
            CheckGuide(WeakGuideCheckType.CheckChainEnd);
            if (CurrentGuide is null)
                CheckGuide(WeakGuideCheckType.WindowChange);
        });
    }

    protected override void OnDestroy() => events.RemoveAll();
}
