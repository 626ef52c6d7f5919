/*
 * Draws a reputation standing as level, bar and chest. Opening the window shows the model's
 * current standing at once; later calls of UpdateExp or Show may animate towards a new one. The
 * last standing drawn is kept, both for scaling the bar at the highest level and for taps on the
 * chest.
 */
using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>The hotel's reputation: its level, the way to the next, and the chest that waits there.</summary>
[WindowPath(UINameConst.UIDecorationExpBar)]
public sealed partial class UIDecorationExpBarController : UIWindow
{
    private UIProgress bar = null!;
    private Reputation.Standing shown;

    public GameObject FlyParent => GetItem("Root");

    public static UIDecorationExpBarController? PopUp() =>
        UIManager.Instance.OpenWindow<UIDecorationExpBarController>(UIWindowType.Fixed);

    public static UIDecorationExpBarController? GetInstance() =>
        UIManager.Instance.GetOpenedWindowByPath<UIDecorationExpBarController>(UINameConst.UIDecorationExpBar);

    public void UpdateExp(bool animate, Action? onAnimEnd = null) =>
        Show(Reputation.Instance.Model?.Now ?? default, animate, onAnimEnd);

    public void Show(Reputation.Standing standing, bool animate, Action? onAnimEnd = null)
    {
        var isHighest = standing.Need == 0;
        // Must be read before shown is replaced: the highest level has no need of its own and
        // borrows the previous one. After 40 of 120, a standing with Need 0 gives 120 of 120. The
        // minimum of 1 keeps the bar's maximum above zero.
        var full = Math.Max(isHighest ? shown.Need : standing.Need, 1);
        shown = standing;
        GetItem<Label>("Root/LevelLabel/LvText").Text = standing.Level.ToString(CultureInfo.InvariantCulture);
        // At the highest level the bar is full.
        var filled = isHighest ? full : standing.Have;
        // A bar that is already full is set directly, without animation; onAnimEnd then runs
        // before Show returns.
        if (animate && bar.GetProgress() < 1)
        {
            bar.SetMax(full);
            bar.AnimateTo(filled, 0.5f, End);
            return;
        }
        bar.SetData(filled, full, "{0}/{1}");
        End();

        // Runs after the bar is filled, so that the text for the highest level replaces the
        // numbers.
        void End()
        {
            if (isHighest)
                bar.ForceSetText(Label.Translate("UI_max"));
            onAnimEnd?.Invoke();
        }
    }

    public void PlayDisapearAnimation() => FlyParent.ScaleTo(0, 0.5f);

    public void PlayApearAnimation() => FlyParent.ScaleTo(1, 0.5f);

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        bar = new UIProgress(GetItem("Root/ExpBar"), "", "ProgressText");
        BindClick("Root/Reward", () =>
        {
            // The chest itself shows nothing, but the next tap is caught, as for any bubble.
            if (shown is { Need: > 0, HasReward: true })
                CommonUtils.BubbleCloseButton(null);
        });
    }

    protected override void OnOpenWindow(object[] objs) => UpdateExp(animate: false);
}
