using Engine;

namespace Game.Common.Variants;

// For partners who tune an effect and record what is different about it.
public sealed partial class TransformVariant
{
    public static TransformVariant Of(GameObject node, string path) =>
        new()
        {
            path = path,
            active = node.Active,
            pos = new Vector3(node.Position / GameObject.WorldUnit, 0),
            rot = new Vector3(0, 0, node.Rotation),
            scale = new Vector3(node.Scale, 1),
        };
}
