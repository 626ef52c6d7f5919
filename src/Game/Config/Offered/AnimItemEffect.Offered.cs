using Engine;
using Engine.UI;
using Game.Common.Variants;

namespace Game.Config.RoomViews;

// For partners who tune an effect and record what is different about it.
public sealed partial class AnimItemEffect
{
    /// <summary>Records how a tuned copy differs from the original, two levels deep.</summary>
    public void Variants(GameObject source, GameObject main)
    {
        transformVariants = [];
        particleSystemVariants = [];
        Note(main, objectName, 2);

        void Note(GameObject node, string path, int deeper)
        {
            transformVariants.Add(TransformVariant.Of(node, path));
            if (GetNode(source, path)?.Get<Particles>() is { } plain && node.Get<Particles>() is { } tuned)
                particleSystemVariants.Add(
                    new ParticleSystemVariant { path = path, json = ParticleSystemVariantUtils.Serialize(plain, tuned) }
                );
            if (deeper == 0)
                return;
            foreach (var child in node.Children)
                Note(child, $"{path}/{child.Name}", deeper - 1);
        }
    }
}
