using System.Globalization;
using Engine;

namespace Game.Common;

// Nodes, lists and texts. The ground's z axis is up on the screen.
public static partial class myHelp
{
    /// <summary>A copy at that place and of that size in its parent, and turned so on the screen.</summary>
    public static GameObject CloneAndSetParent(
        GameObject CloneTarget,
        GameObject parent,
        Vector2 position,
        float rotation,
        Vector2 scale
    )
    {
        var clone = GameObject.Instantiate(CloneTarget, parent);
        clone.Position = position;
        clone.Rotation = rotation - parent.CanvasRotation;
        clone.Scale = scale;
        return clone;
    }

    /// <summary>A copy that lies in its parent as the first one does in its own; null and a log line when one is missing.</summary>
    public static GameObject? CloneAndSetParent(GameObject? CloneTarget, GameObject? parent)
    {
        if (CloneTarget is not null && parent is not null)
            return CloneAndSetParent(
                CloneTarget,
                parent,
                CloneTarget.Position,
                CloneTarget.Rotation + parent.CanvasRotation,
                CloneTarget.Scale
            );
        Log.Warning("Nothing to copy, or nowhere to put it");
        return null;
    }

    public static GameObject createGameObject(string name, GameObject par) => new(name, par);

    public static void ClearChildsImmediate(GameObject? obj) => obj?.DestroyChildren();

    public static void DelAllChild(GameObject targetObj) => targetObj.DestroyChildren();

    public static GameObject? GetChildObjWithName(GameObject pareOjb, string childObjName) =>
        pareOjb.Children.FirstOrDefault(child => child.Name == childObjName);

    /// <summary>Radians from the z axis towards x, up to a whole turn.</summary>
    public static float angleAB(GameObject A, GameObject B)
    {
        var way = B.WorldPosition - A.WorldPosition;
        var angle = MathF.Acos(way.Y / way.Length());
        return way.X < 0 ? MathF.Tau - angle : angle;
    }

    /// <summary>Piece <paramref name="z"/> of a text whose pieces are parted by "_". The other number changes nothing.</summary>
    public static string SplitString(string x, int y, int z) => x.Split('_')[z];

    /// <summary>0 for nothing, and with a log line for what is no number.</summary>
    public static int StrToInt(string? str)
    {
        if (!int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) && str is not null)
            Log.Warning($"'{str}' is no number");
        return number;
    }

    public static string TimeSpanToString1(TimeSpan ts) => TimeSpanToString(ts);

    /// <summary>Each element once, in the order in which they first come.</summary>
    public static List<T> ClearRepetition<T>(IEnumerable<T> listData) => [.. listData.Distinct()];
}
