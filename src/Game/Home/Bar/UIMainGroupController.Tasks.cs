using Game.UI;

namespace Game.Home;

// What others ask the bar about gifts and tasks. Their buttons look after themselves.
public sealed partial class UIMainGroupController
{
    /// <summary>Opens the hotel's thirty days.</summary>
    public static void ClickOnDailyBonus() => UIManager.Instance.OpenWindow(UINameConst.Day30UI);
}
