/*
 * Parses texts in the invariant culture, so the machine's regional settings do not change the
 * result. Unreadable text gives a fallback value instead of an exception. Vectors and poses share
 * Float, whose null sets a bad part apart from a real 0.
 */
using System.Globalization;
using Engine;

namespace Game.Common;

public static partial class StringUtils
{
    public static uint StringToUInt(string? x) => uint.TryParse(x, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Reads "x,y,z".</summary>
    public static Vector3 StringToVector3(string? str)
    {
        // A fourth part is ignored, while an unreadable one among the first three is dropped and
        // leaves too few: "1,2,3,4" gives (1, 2, 3), but "1,x,3" gives zero.
        var numbers = (str ?? "").Split(',').Take(3).Select(Float).OfType<float>().ToArray();
        return numbers is [var x, var y, var z] ? new Vector3(x, y, z) : Vector3.Zero;
    }

    /// <summary>Reads "place;angles in degrees;field of view".</summary>
    public static bool ParsePosAndRot(string? str, out Vector3 position, out Quaternion rotation, out float fov)
    {
        // Set before the check, since these are what the caller gets along with false.
        position = Vector3.One;
        rotation = Quaternion.Identity;
        fov = 55;
        // Only a wrong number of parts or an unreadable field of view fails; a bad place or bad
        // angles become zero and still return true.
        if (str?.Split(';') is not [var place, var angles, var field] || Float(field) is not { } view)
            return false;
        var turn = Vector3.DegreesToRadians(StringToVector3(angles));
        position = StringToVector3(place);
        // Yaw comes first here, so Y goes before X.
        rotation = Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
        fov = view;
        return true;
    }

    /// <summary>
    /// Reads "RRGGBB"; white for anything that is no number. Eight digits from 80000000 on are a negative number, and so black.
    /// </summary>
    public static Color StringToColor(string? xBase16) =>
        int.TryParse(xBase16, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value)
            ? new Color(
                byte.CreateSaturating(value >> 16),
                byte.CreateSaturating((value >> 8) % 256),
                byte.CreateSaturating(value % 256)
            )
            : Color.White;

    public static string GetDummyString(int length) => new(' ', length);

    private static float? Float(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
