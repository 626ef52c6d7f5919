using Engine;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// The currency bar at the top of the screen. A window pushes the counters that it needs and pops them when it closes.
/// </summary>
[WindowPath(UINameConst.UICurrencyGroup)]
public sealed partial class UICurrencyGroupController : UIWindow
{
    private readonly Stack<TopCurrencyType> typeStack = [];

    /// <summary>The counters themselves.</summary>
    public UICurrencyController Bar { get; private set; } = null!;

    /// <summary>The world that the player looks at.</summary>
    public int CurShowWorldId { get; private set; } = 1;

    /// <summary>The counter of the coins: where the store's lesson points to.</summary>
    public GameObject? GetCoinTransform() => Bar.GetSlotTransform(TopCurrencyType.Coin);

    /// <summary>Another world comes into view: the coins show their number at once, without counting.</summary>
    public void ChangeWorldCoin(int worldId)
    {
        CurShowWorldId = worldId;
        Bar.UpdateText(TopCurrencyType.Coin, duration: 0);
    }

    /// <summary>Shows these counters, and forgets those that were pushed.</summary>
    public void Show(TopCurrencyType currency, bool playAnimation = true)
    {
        typeStack.Clear();
        Push(currency, playAnimation);
    }

    public void Push(TopCurrencyType currency, bool playAnimation = true)
    {
        typeStack.Push(currency);
        Bar.Show(currency, playAnimation);
    }

    /// <summary>Adds counters to those shown now.</summary>
    public void Append(TopCurrencyType currency) => Push(currency | Bar.Shown);

    /// <summary>Back to what was shown before the last push.</summary>
    public void Pop()
    {
        if (typeStack.Count < 2)
            return;
        typeStack.Pop();
        Bar.Show(typeStack.Peek());
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.OnEnterPostCardRoom, _ => CloseWindowWithinUIMgr());
        AddEvent(EventEnum.OnDecorShowSelectPanel, _ => Show(CurrencyUtils.AtHome, playAnimation: false));
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        Bar = GetItem<UICurrencyController>("Root");
        Bar.CountsUp = true;
        Show(TopCurrencyType.None, playAnimation: false);
    }
}
