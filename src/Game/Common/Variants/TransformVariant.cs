using Engine;

namespace Game.Common.Variants;

/// <summary>
/// How one node of a shared effect stands in one of its copies. Places count in world units; our flat space has no use for the
/// rest of the third dimension.
/// </summary>
public sealed partial class TransformVariant
{
    public string path = "";
    public bool active = true;
    public Vector3 pos;
    public Vector3 rot;
    public Vector3 scale = Vector3.One;

    public void Cover(GameObject node)
    {
        node.Position = new Vector2(pos.X, pos.Y) * GameObject.WorldUnit;
        node.Rotation = rot.Z;
        node.Scale = new Vector2(scale.X, scale.Y);
        node.Active = active;
    }
}
