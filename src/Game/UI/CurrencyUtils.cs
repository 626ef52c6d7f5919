using Engine;

namespace Game.UI;

/// <summary>The one currency bar of the screen, opened when it is first needed.</summary>
public static class CurrencyUtils
{
    private const string Path = "Osk3UI/Common/UICurrencyGroup";

    public static UICurrencyGroupController InsUi =>
        UIManager.Instance.GetUIWindow<UICurrencyGroupController>(Path) is { mIsOpen: true } open ? open
        : UIManager.Instance.OpenWindow<UICurrencyGroupController>(Path, UIWindowType.Fixed)!;

    public static void Show(TopCurrencyType currencyType, bool playAnimation = true) => InsUi.Show(currencyType, playAnimation);

    public static void Append(TopCurrencyType currencyType) => InsUi.Append(currencyType);

    public static void Pop() => InsUi.Pop();

    /// <summary>Counts to what the player owns now.</summary>
    public static void AnimateUpdate(TopCurrencyType currencyType = TopCurrencyType.All, float duration = 0.5f) =>
        InsUi.Bar.UpdateText(currencyType, duration);

    public static GameObject? GetTransform(TopCurrencyType currencyType) => InsUi.Bar.GetIconTransform(currencyType);
}
