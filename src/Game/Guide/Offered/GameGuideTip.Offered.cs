using System.Collections;
using Game.UI;

namespace Game.Guide;

public partial class GameGuideTip
{
    /// <summary>It is gone at once in either case.</summary>
    public virtual void Hide(bool immediately) => Hide();

    /// <summary>A routine that hides it after a second.</summary>
    public IEnumerator StartHide() => CommonUtils.DelayWork(1, Hide);
}
