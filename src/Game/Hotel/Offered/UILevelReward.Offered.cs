using Game.Homecoming;

namespace Game.Hotel;

public sealed partial class UILevelReward
{
    /// <summary>Lets the steps at home go on.</summary>
    public static void OnShowBoxEnd() => WorldCheckModel.Instance.ContinueCheck();
}
