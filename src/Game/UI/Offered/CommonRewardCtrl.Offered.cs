/*
 * Closes the reward window through the UIManager, by its Path.
 */
namespace Game.UI;

public sealed partial class CommonRewardCtrl
{
    public void CloseReward() => UIManager.Instance.CloseWindow(Path);
}
