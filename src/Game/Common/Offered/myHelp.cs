using System.Text.Json;
using Engine;
using Vector3 = System.Numerics.Vector3;

namespace Game.Common;

/// <summary>Odds and ends: bearings on the ground, whose axes are x and z, small files, and times.</summary>
public static partial class myHelp
{
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    public static Vector2 Vec3ToVec2(Vector3 a) => new(a.X, a.Z);

    public static Vector3 Vec2ToVec3(Vector2 a) => new(a.X, 0, a.Y);

    /// <summary>Degrees from the z axis towards x, above 0 and up to 360; 90 for any place level with the first.</summary>
    public static float GetAngleY(Vector3 a, Vector3 b)
    {
        if (a.Z == b.Z)
            return 90;
        var slope = Slope(b.X - a.X, b.Z - a.Z);
        if (a.Z > b.Z)
            return slope + 180;
        return b.X <= a.X ? slope + 360 : slope;
    }

    /// <summary>Degrees from the x axis towards z, between -90 and 270; straight along z it is 0, against it 180.</summary>
    public static float GetAngle(Vector3 startPos, Vector3 endPos)
    {
        var way = endPos - startPos;
        if (way.X == 0)
            return way.Z < 0 ? 180 : 0;
        var slope = Slope(way.Z, way.X);
        return way.X < 0 ? slope + 180 : slope;
    }

    /// <summary>Empties a folder and leaves it there. What fails is logged.</summary>
    public static void DelectDir(string srcPath)
    {
        try
        {
            Array.ForEach(Directory.GetFiles(srcPath), File.Delete);
            foreach (var folder in Directory.GetDirectories(srcPath))
                Directory.Delete(folder, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"{srcPath} was not emptied", error);
        }
    }

    /// <summary>Writes one line into a file of that name in small letters.</summary>
    public static void CreateFile(string path, string filename, string info)
    {
        var file = Path.Combine(path, filename.ToLowerInvariant());
        Log.Info($"Version path={file}");
        Directory.CreateDirectory(path);
        File.WriteAllLines(file, [info]);
    }

    /// <summary>The file without its line ends.</summary>
    public static string ReadTxt(string filePath) => string.Concat(File.ReadLines(filePath));

    /// <summary>Sets the fields and properties that the text names, but none to null.</summary>
    public static void SetJsonStrToObj(string? str, object? obj)
    {
        if (obj is null || string.IsNullOrEmpty(str))
            return;
        using var json = JsonDocument.Parse(str);
        foreach (var member in json.RootElement.EnumerateObject())
        {
            if (member.Value.ValueKind == JsonValueKind.Null)
                continue;
            if (obj.GetType().GetProperty(member.Name) is { CanWrite: true } property)
                property.SetValue(obj, member.Value.Deserialize(property.PropertyType, WithFields));
            else if (obj.GetType().GetField(member.Name) is { IsInitOnly: false } field)
                field.SetValue(obj, member.Value.Deserialize(field.FieldType, WithFields));
        }
    }

    /// <summary>A Unix time as date and time in the player's time zone.</summary>
    public static DateTime UnixTimeToDateTime(long unixTimeStamp) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(unixTimeStamp), Host.Zone);

    /// <summary>Hours and minutes, "26:05"; nothing for a time that has been over for a minute.</summary>
    public static string TimeSpanToString(TimeSpan ts) =>
        ts.TotalMinutes <= -1 ? "" : $"{(long)ts.TotalHours:00}:{ts.Minutes:00}";

    private static float Slope(float rise, float run) => float.RadiansToDegrees(MathF.Atan(rise / run));
}
