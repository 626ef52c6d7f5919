using Game.Homecoming;

namespace Game.Hotel;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class UILevelReward
{
    /// <summary>Lets the steps at home go on.</summary>
    public static void OnShowBoxEnd() => WorldCheckModel.Instance.ContinueCheck();
}
