using Engine;
using Game.UI;

namespace Game.Tasks;

/// <summary>
/// The currency bar lies over all windows: while this one is shown, it has only the counters that the window wants.
/// </summary>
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
