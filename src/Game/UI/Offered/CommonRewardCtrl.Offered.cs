namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CommonRewardCtrl
{
    public void CloseReward() => UIManager.Instance.CloseWindow(Path);
}
