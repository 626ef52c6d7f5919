namespace Game.Common;

/// <summary>Limits of arithmetic.</summary>
public static class Constants
{
    /// <summary>A vector whose squared length is above it has a direction.</summary>
    public const float DOUBLE_EPSILON = float.Epsilon;
}
