namespace Game.Guide;

/// <summary>Where a press met a lesson: in the hole, beside it, or on the layer that has none.</summary>
public enum GameGuideTouchMaskEnum
{
    Within = 1,
    Outside = 2,
    MaskBg = 3,
}
