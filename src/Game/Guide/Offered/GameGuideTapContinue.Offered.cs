using System.Collections;
using Engine;
using Game.UI;

namespace Game.Guide;

public sealed partial class GameGuideTapContinue
{
    /// <summary>It is gone at once in either case.</summary>
    public void Hide(bool immediately) => Hide();

    public void SetTapContinueToWorldPos(float delayTime, Vector2 worldPos, Vector2 offSetPos) =>
        SetTapContinue(delayTime, Node.FromCanvas(worldPos * GameObject.WorldUnit) + offSetPos);

    /// <summary>A routine that shows it after some seconds.</summary>
    public IEnumerator EnterShowTimer(float delayTime) => CommonUtils.DelayWork(delayTime, Show);

    /// <summary>A routine that hides it after a second.</summary>
    public IEnumerator StartHide() => CommonUtils.DelayWork(1, Hide);
}
