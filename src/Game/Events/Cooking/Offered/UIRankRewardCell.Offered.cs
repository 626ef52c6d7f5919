/*
 * Shows the cell's tip and closes it after 0.6 seconds, provided that the tip is the last window
 * on the stack.
 */
using Engine.Animation;
using Game.UI;

namespace Game.Events.Cooking;

public sealed partial class UIRankRewardCell
{
    private const float TipSeconds = 0.6f;

    public void ShowAutoHideTip()
    {
        ShowTip();
        if (UIManager.Instance.Stack is [.., TipBoxItemsController tip])
            Tweens.Delay(TipSeconds, () => tip.CloseWindowWithinUIMgr(), tip.Node);
    }
}
