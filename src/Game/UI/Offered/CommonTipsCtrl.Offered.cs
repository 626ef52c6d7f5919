/*
 * Closes the TopTip window through the UIManager, asking not to destroy it.
 */
namespace Game.UI;

public sealed partial class CommonTipsCtrl
{
    public void CloseTopTip() => UIManager.Instance.CloseWindow(TopTip, destroy: false);
}
