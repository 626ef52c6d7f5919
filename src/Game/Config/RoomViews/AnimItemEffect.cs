using System.Text.Json;
using Engine;
using Engine.UI;
using Game.Common.Variants;

namespace Game.Config.RoomViews;

/// <summary>An effect on a design: a shared tree, and what is different about it here.</summary>
public sealed class AnimItemEffect
{
    /// <summary>A tree below RoomRes/Prefabs/effect.</summary>
    public string prefabName = "";

    /// <summary>The name of the copy, with which all paths begin.</summary>
    public string objectName = "";

    public List<TransformVariant> transformVariants = [];
    public List<ParticleSystemVariant> particleSystemVariants = [];

    /// <summary>The node that a path names; its first name stands for the top, whatever that is called.</summary>
    public static GameObject? GetNode(GameObject transform, string path) =>
        path.Split('/', 2) is [_, var below] ? transform.TryFind(below) : transform;

    /// <summary>Lays the differences over a copy of the tree.</summary>
    public void Cover(GameObject transform)
    {
        foreach (var variant in transformVariants)
            if (GetNode(transform, variant.path) is { } node)
                variant.Cover(node);
        // Switched on again, particles begin with their new values.
        var isOn = transform.Active;
        transform.Active = false;
        foreach (var variant in particleSystemVariants)
        {
            try
            {
                if (GetNode(transform, variant.path)?.Get<Particles>() is { } particles)
                    ParticleSystemVariantUtils.Deserialize(particles, variant.json);
            }
            catch (JsonException error)
            {
                Log.Warning($"Particles '{variant.path}': {error.Message}");
            }
        }
        transform.Active = isOn;
    }

    /// <summary>Writes down how a tuned copy differs from an untouched one, two levels deep.</summary>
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
