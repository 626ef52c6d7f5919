using Engine;

namespace Game.Common;

/// <summary>Turns in space, with y up and z ahead, and places of nodes.</summary>
public static class TransformUtil
{
    /// <summary>The turn that looks along the level part of a direction; false when it has none.</summary>
    public static bool ToRotationH(Vector3 dir, out Quaternion rotation) =>
        ToRotation(dir with { Y = 0 }, Vector3.UnitY, out rotation);

    public static bool ToRotation(Vector3 dir, Vector3 up, out Quaternion rotation)
    {
        rotation = Quaternion.Identity;
        if (dir.LengthSquared() <= Constants.DOUBLE_EPSILON || up.LengthSquared() <= Constants.DOUBLE_EPSILON)
            return false;
        // Along the same line as "up" no turn is defined: another axis serves as "up".
        if (Vector3.Cross(dir, up) == Vector3.Zero)
            up = dir.Z == 0 ? Vector3.UnitZ : Vector3.UnitX;
        // A world matrix looks along -z, but here z is ahead.
        rotation = Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateWorld(Vector3.Zero, -dir, up));
        return true;
    }

    /// <summary>Degrees about the upright axis, with their sign.</summary>
    public static float GetAngleH(Quaternion rotation)
    {
        var axis = new Vector3(rotation.X, rotation.Y, rotation.Z).Length();
        return axis == 0 ? 0 : float.RadiansToDegrees(2 * MathF.Atan2(axis, rotation.W)) * rotation.Y / axis;
    }

    /// <summary>Puts a node exactly where another one is, under the same parent.</summary>
    public static void CopyTransform(GameObject src, GameObject dst)
    {
        dst.SetParent(src.Parent);
        dst.Position = src.Position;
        dst.Rotation = src.Rotation;
        dst.Scale = src.Scale;
    }
}
