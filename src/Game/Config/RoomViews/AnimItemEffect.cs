using System.Text.Json;
using Engine;
using Engine.UI;
using Game.Common.Variants;

namespace Game.Config.RoomViews;

/// <summary>An effect on a design: a shared tree, and its differences here.</summary>
public sealed partial class AnimItemEffect
{
    /// <summary>A tree below RoomRes/Prefabs/effect.</summary>
    public string prefabName = "";

    /// <summary>The name of the copy, with which all paths begin.</summary>
    public string objectName = "";

    public List<TransformVariant> transformVariants = [];
    public List<ParticleSystemVariant> particleSystemVariants = [];

    /// <summary>The node at a path. The path's first name means the top node, whatever its name is.</summary>
    public static GameObject? GetNode(GameObject transform, string path) =>
        path.Split('/', 2) is [_, var below] ? transform.TryFind(below) : transform;

    /// <summary>Applies the differences to a copy of the tree.</summary>
    public void Cover(GameObject transform)
    {
        foreach (var variant in transformVariants)
            if (GetNode(transform, variant.path) is { } node)
                variant.Cover(node);
        // Switching the tree off and on makes the particles begin with their new values.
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
}
