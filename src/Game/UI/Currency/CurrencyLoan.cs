using Engine;

namespace Game.UI;

/// <summary>Shows only the counters that this window needs on the currency bar, which lies over all windows.</summary>
public sealed class CurrencyLoan : Component
{
    private UICurrencyGroupController? bar;

    public TopCurrencyType Shows { get; set; }

    protected override void OnEnable()
    {
        bar = UIManager.Instance.GetOpenedWindowByPath<UICurrencyGroupController>(UINameConst.UICurrencyGroup);
        bar?.Push(Shows);
    }

    protected override void OnDisable()
    {
        if (bar)
            bar.Pop();
    }
}
