using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Home;
using Game.UI;
using Sdk.Core;

namespace Game.Startup;

/// <summary>The title picture: the game's name before the hotel by the sea, and a bar that fills while the game loads.</summary>
public sealed class UiLoadingController : Component
{
    private const string Path = "UI/Osk3UI/UILoading/UILoading";
    private const float TipSeconds = 5;

    private Slider slider = null!;
    private Label loadingText = null!, loadingTips = null!;
    private float untilTip, shown, target;

    /// <summary>The title picture while it is on screen.</summary>
    public static UiLoadingController? Instance { get; private set; }

    public static void Show()
    {
        SeaView.Show();
        if (Instance || Resources.Load<GameObject>(Path) is not { } tree) return;
        Instance = GameObject.Instantiate(tree, UIRoot.Instance.mRoot).Get<UiLoadingController>();
        AudioManager.Instance.PlayMusic("loading");
    }

    /// <summary>Lets the name and the bar leave the picture; what lies behind stays.</summary>
    public static void Hide()
    {
        if (!Instance) return;
        var leaving = Instance.Node;
        Instance = null;
        leaving.GetOrAdd<Animator>().Play("disappear", leaving.Destroy);
    }

    /// <summary>Where the bar shall stand, in percent. It never runs back.</summary>
    public void SetLoadingPrecentage(float num) => target = Math.Max(target, num);

    /// <summary>The bar, and the pelican beside it, make room for a window under the game's name.</summary>
    public void ShowBar(bool on)
    {
        slider.Node.Active = on;
        SeaView.ShowBellhop(on);
    }

    protected override void Awake()
    {
        slider = Node.Find<Slider>("Slider")!;
        loadingText = Node.Find<Label>("Slider/progressinfo")!;
        loadingTips = Node.Find<Label>("Slider/loadingtips")!;
        slider.Value = 0;
    }

    protected override void Update(float dt)
    {
        untilTip -= dt;
        if (untilTip <= 0)
        {
            untilTip = TipSeconds;
            loadingTips.Text = GameTextUtils.GetRandomTip();
        }
        if (shown >= target) return;
        shown = Math.Min(target, shown + Math.Max((target - shown) * 18, 12) * dt);
        slider.Value = shown / 100;
        loadingText.Text = $"{shown:0}%";
    }
}
