using Engine.Drawing;
using Engine.UI;
using Game.UI;

namespace Game.Rooms.Decorating;

public sealed partial class UIBubble
{
    public Sprite? IconSprite => GetItem<Image>(Normal + "/PlaceIcon")?.Sprite;

    /// <summary>Does what a tap does.</summary>
    public void onClick() => UIDecorationMainController.I?.OnBubbleClick(this);

    /// <summary>Folds the price without a motion.</summary>
    public void ResetBubbleBoard() => Board.Fold(animate: false);

    public void PlayStarHitEffect() => EffectManager.PlayEffect("vfx_Feedback_001", StarTransform.CanvasPosition);
}
