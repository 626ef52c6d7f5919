using Engine;

namespace Game.UI;

// The shape of the window, and paths through the air.
public static partial class CommonUtils
{
    /// <summary>16:10 and squarer: windows take their "_IPAD" trees.</summary>
    public static bool IsLE_16_10 => Math.Max(Screen.Size.X, Screen.Size.Y) / Math.Min(Screen.Size.X, Screen.Size.Y) <= 1.605f;

    /// <summary>3:2 and squarer.</summary>
    public static bool IsWideScreenDevice => Screen.Size.X / Screen.Size.Y <= 1.5f;

    /// <summary>A point on an arc that rises by the height over the straight line at half time.</summary>
    public static Vector2 Parabola(Vector2 start, Vector2 end, float height, float t) =>
        Vector2.Lerp(start, end, Math.Clamp(t, 0, 1)) + new Vector2(0, 4 * height * t * (1 - t));
}
