namespace Game.Common;

/// <summary>Shared limits for calculations.</summary>
public static class Constants
{
    /// <summary>A vector with a squared length up to this counts as zero: it has no direction.</summary>
    public const float DOUBLE_EPSILON = float.Epsilon;
}
