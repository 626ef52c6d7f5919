using Game.UI;

namespace Game.Home;

// The bar's way to the gifts.
public sealed partial class UIMainGroupController
{
    /// <summary>Opens the hotel's thirty days.</summary>
    public static void ClickOnDailyBonus() => UIManager.Instance.OpenWindow(UINameConst.Day30UI);
}
