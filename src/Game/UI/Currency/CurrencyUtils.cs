using Engine;
using Engine.Animation;
using Game.Frame;

namespace Game.UI;

/// <summary>The one currency bar of the screen, opened when it is first needed.</summary>
public static partial class CurrencyUtils
{
    /// <summary>The currencies that rooms are bought with.</summary>
    public const TopCurrencyType AtHome = TopCurrencyType.Coin | TopCurrencyType.Star;

    private const string Path = UINameConst.UICurrencyGroup;

    public static UICurrencyGroupController InsUi =>
        Open ?? UIManager.Instance.OpenWindow<UICurrencyGroupController>(Path, UIWindowType.Fixed)!;

    private static UICurrencyGroupController? Open =>
        UIManager.Instance.GetUIWindow<UICurrencyGroupController>(Path) is { mIsOpen: true } open ? open : null;

    public static void Show(TopCurrencyType currencyType, bool playAnimation = true) => InsUi.Show(currencyType, playAnimation);

    /// <summary>Adds counters, and calls back when rewards can fly to them.</summary>
    public static void Append(TopCurrencyType currencyType, Action? callback = null)
    {
        InsUi.Append(currencyType);
        if (callback is not null)
            Tweens.Delay(0.1f, callback);
    }

    public static void Pop() => InsUi.Pop();

    /// <summary>Counts to what the player owns now. Does nothing while there is no bar.</summary>
    public static void AnimateUpdate(TopCurrencyType currencyType = TopCurrencyType.All, float duration = 0.5f) =>
        Open?.Bar.UpdateText(currencyType, duration);

    public static GameObject? GetTransform(TopCurrencyType currencyType) => InsUi.Bar.GetIconTransform(currencyType);

    /// <summary>The counter of a resource; what has none counts as an item.</summary>
    public static TopCurrencyType ResourceId2TopCurrencyType(int rewardId) =>
        rewardId switch
        {
            ResourceId.Diamond => TopCurrencyType.Diamond,
            ResourceId.Coin or ResourceId.Gold => TopCurrencyType.Coin,
            ResourceId.Energy or ResourceId.infinity_energy or ResourceId.FsStrength or ResourceId.fsinfinity_energy =>
                TopCurrencyType.Energy,
            ResourceId.Star => TopCurrencyType.Star,
            _ => TopCurrencyType.Item,
        };
}
