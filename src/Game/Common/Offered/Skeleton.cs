using Engine;

namespace Game.Common;

/// <summary>The nodes of a figure by name; of two with one name the first counts.</summary>
public sealed class Skeleton
{
    private readonly Dictionary<string, GameObject> bones = [];

    public Skeleton(IEnumerable<GameObject>? transforms)
    {
        foreach (var bone in transforms ?? [])
            if (!bones.TryAdd(bone.Name, bone))
                Log.Error($"Two bones are named '{bone.Name}'");
    }

    public GameObject? GetBone(string name) => bones.GetValueOrDefault(name);
}
