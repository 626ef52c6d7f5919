namespace Game.Guide;

/// <summary>Where a press hit a lesson: in the hole, beside it, or on the layer without a hole.</summary>
public enum GameGuideTouchMaskEnum
{
    Within = 1,
    Outside = 2,
    MaskBg = 3,
}
