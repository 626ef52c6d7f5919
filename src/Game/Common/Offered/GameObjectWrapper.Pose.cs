using Engine;

namespace Game.Common;

// Place, turn and size. The tree is flat, so a turn is one angle, in degrees.
public partial class GameObjectWrapper
{
    public virtual Vector2 GetPosition(Space relativeTo) =>
        !GameObject ? default
        : relativeTo == Space.World ? GameObject.WorldPosition
        : GameObject.Position;

    public void SetPosition(Vector2 position, Space relativeTo)
    {
        if (!GameObject)
            return;
        if (relativeTo == Space.World)
            GameObject.WorldPosition = position;
        else
            GameObject.Position = position;
    }

    /// <summary>Scales evenly; 0 and less change nothing.</summary>
    public void SetScale(float scale)
    {
        if (GameObject && scale > 0)
            GameObject.Scale = new Vector2(scale);
    }

    /// <summary>A side of 0 or less changes nothing, nor does a parent that is flattened or mirrored.</summary>
    public void SetScale(Vector2 scale, Space relativeTo)
    {
        var above = relativeTo == Space.World && GetParent() is { } parent ? parent.CanvasScale : Vector2.One;
        if (GameObject && Vector2.Min(scale, above) is { X: > 0, Y: > 0 })
            GameObject.Scale = scale / above;
    }

    public Vector2 GetScale(Space relativeTo) =>
        !GameObject ? Vector2.One
        : relativeTo == Space.World ? GameObject.CanvasScale
        : GameObject.Scale;

    public float GetRotation(Space relativeTo) =>
        !GameObject ? 0
        : relativeTo == Space.World ? GameObject.CanvasRotation
        : GameObject.Rotation;

    public void SetRotation(float degrees, Space relativeTo)
    {
        if (!GameObject)
            return;
        if (relativeTo == Space.World && GetParent() is { } parent)
        {
            degrees -= parent.CanvasRotation;
            // Below a mirror it turns the other way round.
            if (parent.CanvasScale.X * parent.CanvasScale.Y < 0)
                degrees = -degrees;
        }
        GameObject.Rotation = degrees;
    }

    /// <summary>The turn as three angles, of which a flat tree has only the last.</summary>
    public Vector3 GetEulerAngles(Space relativeTo) => new(0, 0, GetRotation(relativeTo));

    public void SetEulerAngles(Vector3 eulerAngles, Space relativeTo) => SetRotation(eulerAngles.Z, relativeTo);

    /// <summary>Where its own right side points, one unit long.</summary>
    public Vector2 GetRight() => Axis(Vector2.UnitX);

    public Vector2 GetUp() => Axis(Vector2.UnitY);

    public Matrix3x2 GetLocalToWorldMatrix() =>
        GameObject ? GameObject.ToCanvas * Matrix3x2.CreateScale(1 / Engine.GameObject.WorldUnit) : Matrix3x2.Identity;

    public Matrix3x2 GetWorldToLocalMatrix() =>
        Matrix3x2.Invert(GetLocalToWorldMatrix(), out var back) ? back : Matrix3x2.Identity;

    public Vector2 TransformPoint(Vector2 position) => Vector2.Transform(position, GetLocalToWorldMatrix());

    public Vector2 TransformVector(Vector2 way) => Vector2.TransformNormal(way, GetLocalToWorldMatrix());

    public Vector2 InverseTransformPoint(Vector2 position) => Vector2.Transform(position, GetWorldToLocalMatrix());

    public Vector2 InverseTransformVector(Vector2 way) => Vector2.TransformNormal(way, GetWorldToLocalMatrix());

    private Vector2 Axis(Vector2 own) =>
        GameObject
            ? Vector2.TransformNormal(own, Matrix3x2.CreateRotation(float.DegreesToRadians(GameObject.CanvasRotation)))
            : default;
}
