/*
 * Translates the mask's hit or miss into Within or Outside and hands it on with the pixel, if
 * anyone listens.
 */
namespace Game.Guide;

/// <summary>The mask of the card game's lessons.</summary>
public sealed class GameGuideMask : GuideMask
{
    public Action<GameGuideTouchMaskEnum, Vector2>? OnTouchMaskEvent { get; set; }

    protected override void Report(bool isHit, Vector2 pixel) =>
        OnTouchMaskEvent?.Invoke(isHit ? GameGuideTouchMaskEnum.Within : GameGuideTouchMaskEnum.Outside, pixel);
}
