using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;

namespace Game.Homecoming;

/// <summary>The title picture: the game's name before the hotel by the sea, and a bar that fills while the game loads.</summary>
public sealed partial class UiLoadingController : Component
{
    private const string Path = "UI/Osk3UI/UILoading/UILoading";
    private const float TipSeconds = 5;

    private readonly EventListeners events = new();

    // The clouds, water and boats behind the bar need no more frames.
    private readonly RestingPace pace = new(rateInSoftware: 10);
    private Slider slider = null!;
    private Label loadingText = null!;
    private Label loadingTips = null!;
    private float untilTip;
    private float shown;

    /// <summary>The title picture while it is on screen.</summary>
    public static UiLoadingController? Instance
    {
        get => field ? field : null;
        private set;
    }

    private GameObject BgNode => Node.Find("bgNode")!;

    public static void Show()
    {
        SeaView.Show();
        if (Instance || Resources.Load<GameObject>(Path) is not { } tree)
            return;
        Instance = GameObject.Instantiate(tree, UIRoot.Instance.mRoot).Get<UiLoadingController>();
        AudioManager.Instance.PlayMusic("loading", loop: true);
    }

    /// <summary>Hides the name and the bar; the picture behind them stays.</summary>
    public static void Hide()
    {
        if (!Instance)
            return;
        var leaving = Instance.Node;
        Instance = null;
        leaving.GetOrAdd<Animator>().Play("disappear", leaving.Destroy);
    }

    /// <summary>Moves the bar to this percentage, never back.</summary>
    public void SetLoadingPrecentage(float num)
    {
        shown = Math.Max(shown, num);
        slider.Value = shown / 100;
        loadingText.Text = LocalizationManager.Say("UI_loading_progress_text", $"{shown:0.0}");
    }

    /// <summary>Shows the bar and the pelican, or hides them and moves the name up to make room for a window.</summary>
    public void ShowBar(bool on)
    {
        if (slider.Node.Active != on)
            Node.Find<Animator>("Title")!.Play(on ? "return" : "rise");
        slider.Node.Active = on;
        SeaView.ShowBellhop(on);
    }

    protected override void Awake()
    {
        slider = Node.Find<Slider>("Slider")!;
        loadingText = Node.Find<Label>("Slider/progressinfo")!;
        loadingTips = Node.Find<Label>("Slider/loadingtips")!;
        SetLoadingPrecentage(0);
        events.Add<SpeedUpLoadingAnimation>(EventEnum.SPEED_UP_LOADING_ANIMATION, OnSpeedUp);
    }

    protected override void OnDestroy() => events.RemoveAll();

    protected override void Update(float dt)
    {
        // Without the bar the screen waits for the player's answer, and can rest.
        pace.Update(dt, isBusy: slider.Node.Active || Instance != this);
        untilTip -= dt;
        if (untilTip > 0)
            return;
        untilTip = TipSeconds;
        loadingTips.Text = GameTextUtils.GetRandomTip();
    }

    private void OnSpeedUp(SpeedUpLoadingAnimation change)
    {
        foreach (var motion in BgNode.GetBelow<Animator>())
            motion.Speed = change.SpineTimeScale;
        foreach (var figure in BgNode.GetBelow<Character>())
            figure.Speed = change.SpineTimeScale;
    }
}
