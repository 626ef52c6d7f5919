using Game.UI;

namespace Game.Home;

// What other features ask the bar about gifts and tasks.
public sealed partial class UIMainGroupController
{
    /// <summary>Opens the hotel's thirty days.</summary>
    public static void ClickOnDailyBonus() => UIManager.Instance.OpenWindow(UINameConst.Day30UI);
}
