namespace Game.Common;

/// <summary>Paths that bend to one side. Places are in world units.</summary>
public static partial class TransformFly
{
    /// <summary>The side to which a path bends.</summary>
    public enum ControlType
    {
        Left = 0,
        Right = 1,
    }

    /// <summary>Where a path is pulled to: a unit from its middle, towards the mark (left) or away from it (right).</summary>
    public static Vector2 getControlType(Vector2 source, Vector2 target, ControlType controlType)
    {
        var middle = (source + target) / 2;
        // The direction of the flight, turned by a quarter and read as a place.
        var mark = new Vector2(target.Y - source.Y, source.X - target.X);
        var way = mark - middle;
        var length = way.Length();
        if (length == 0)
            return middle;
        if (controlType == ControlType.Right)
            return middle - way / length;
        // Not beyond the mark, if that is nearer than a unit.
        return middle + way / Math.Max(length, 1);
    }
}
