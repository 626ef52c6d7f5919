using Engine;
using Engine.UI;
using Game.Frame;
using Game.Guide;
using Game.UI;

namespace Game.Events.Activity;

/// <summary>
/// An event's button on the home bar: grey until its files have come, then with the time that is left, until the event is over.
/// </summary>
public abstract class UIEntranceBase : Component
{
    public const string ButtonRes = "EventButtons";

    private const float CountDownInterval = 1;

    private bool currentResState;
    private float lastTime;

    public virtual string ActivityId => Event.ActivityId;

    /// <summary>
    /// Read from <c>Start</c> on, so a button for one of two equal events can be told its event after it was made.
    /// </summary>
    protected abstract ModelBase Event { get; }

    /// <summary>Removed when the button is destroyed.</summary>
    protected EventListeners Listeners { get; } = new();

    /// <summary>The count-down.</summary>
    protected Label? _txt { get; private set; }

    protected virtual string ButtonPath => "";

    protected virtual string IconGroupPath => "Root/IconGroup";

    protected virtual string ProgressGroupPath => "Root/Progress";

    protected virtual string TimeGroupPath => "Root/TimeGroup";

    protected virtual string DownloadPath => "Root/DownLoad";

    private bool IsOn => IsActivityOpenedWithoutRes() || IsActivityInRewardWithoutRes();

    /// <summary>
    /// For <see cref="Sockets.HomeButton"/>: the tree of that name in "UI/EventButtons"; null while the event is not running.
    /// </summary>
    public static T? Create<T>(GameObject parent, ModelBase model, string name)
        where T : UIEntranceBase, new() =>
        model.IsActivityActive() ? UIRoot.CreateButton<T>($"UI/{ButtonRes}/{name}", parent) : null;

    /// <summary>
    /// For a tap on the button: whoever has found the way needs no lesson on it. Those on what lies behind it begin at once.
    /// </summary>
    protected static void SkipLesson(QZ7GameGuideType lesson)
    {
        if (QZ7GameGuideManager.Instance is { IsGuide: true } guides)
            guides.SetState(lesson, QZ7GuideState.Over);
    }

    protected override void Start()
    {
        _txt = Node.TryFind(TimeGroupPath + "/Text")?.Get<Label>();
        ShowReady(IsActivityResReady());
        (Get<Button>() ?? Node.Find<Button>(ButtonPath))?.OnClick(OnClickCall);
        UpdateTime();
        Listeners.Add(EventEnum.ACTIVITY_UPDATE, OnActivityUpdate);
        Listeners.Add(EventEnum.DOWNLOAD_FINISH, OnActivityUpdate);
    }

    protected override void OnDestroy() => Listeners.RemoveAll();

    protected override void Update(float dt)
    {
        if (currentResState)
            CountDownTime(dt);
        else if (IsActivityResReady())
        {
            ShowReady(true);
            OnResOK();
        }
        else
        {
            Node.TryFind(ProgressGroupPath + "/FG")?.Get<Image>()?.Fill = GetProgress();
            Node.TryFind(ProgressGroupPath + "/Text")?.Get<Label>()?.Text = $"{(int)(GetProgress() * 100)}%";
        }
    }

    /// <summary>Opens the event's window.</summary>
    protected abstract void OnClick();

    protected virtual bool IsActivityResReady() => Event.IsActivityResAllDownloaded();

    protected virtual bool IsActivityOpenedWithoutRes() => Event.IsActivityOpened();

    protected virtual bool IsActivityInRewardWithoutRes() => Event.IsActivityInReward();

    protected virtual float GetProgress() => Event.GetDownloadProgress();

    /// <summary>Called once a second, and whenever an event changes.</summary>
    protected virtual void UpdateTime() =>
        _txt?.Text = Event.IsActivityInReward()
            ? Label.Translate("UI_activity_ends")
            : CommonUtils.FormatLongToTimeStr((long)Event.GetActivityLeftTime());

    /// <summary>Called when the files have just arrived.</summary>
    protected virtual void OnResOK() { }

    protected virtual void OnActivityUpdate(BaseEvent message)
    {
        if (!IsOn)
            return;
        Node.Active = true;
        UpdateTime();
    }

    protected virtual void CountDownTime(float dt)
    {
        if (!IsOn)
        {
            Node.Active = false;
            return;
        }
        lastTime += dt;
        if (lastTime < CountDownInterval)
            return;
        lastTime = 0;
        UpdateTime();
    }

    protected virtual void OnClickCall()
    {
        if (!IsOn)
            return;
        if (IsActivityResReady())
        {
            OnClick();
            return;
        }
        CommonUtils.Tell(Host.Device.IsOnline ? "UI_acitvity_download_tips" : "UI_acitvity_download_no_net");
        ShowReady(false);
        // The arrow asks for a tap, which has come.
        Node.TryFind(DownloadPath)?.Active = false;
        Model.Instance.TryPullActivityRes(ActivityId);
    }

    private void ShowReady(bool isReady)
    {
        currentResState = isReady;
        foreach (var path in (string[])[TimeGroupPath, IconGroupPath + "/Icon"])
            Node.TryFind(path)?.Active = isReady;
        foreach (var path in (string[])[ProgressGroupPath, DownloadPath, IconGroupPath + "/IconGray"])
            Node.TryFind(path)?.Active = !isReady;
    }
}
