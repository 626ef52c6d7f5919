using System.Runtime.CompilerServices;
using Engine.Animation;

namespace Engine;

/// <summary>Keeps switched-off clones by resource path. The caller must set every value of a clone anew.</summary>
public static class Pool
{
    private static readonly Dictionary<string, Stack<GameObject>> Free = new(StringComparer.OrdinalIgnoreCase);

    // Holds the taken nodes weakly, because many are destroyed with their window and never given back.
    private static readonly ConditionalWeakTable<GameObject, string> Taken = [];

    /// <summary>A switched-on clone of the resource below the parent; null when there is no such resource.</summary>
    public static GameObject? Take(string path, GameObject? parent = null)
    {
        GameObject? node = null;
        if (Free.TryGetValue(path, out var free))
            while (!node && free.Count > 0)
                node = free.Pop();
        if (node)
        {
            node.SetParent(parent);
            node.Active = true;
        }
        else
        {
            if (Resources.Load<GameObject>(path) is not { } template)
                return null;
            node = GameObject.Instantiate(template, parent);
        }
        Taken.AddOrUpdate(node, path);
        return node;
    }

    /// <summary>Makes clones ahead of their first use, until this many are kept.</summary>
    public static void Fill(string path, int count)
    {
        // If there are enough copies, none is taken out, because that would wake it.
        if (Free.TryGetValue(path, out var kept) && kept.Count >= count)
            return;
        GameObject?[] clones = [.. Enumerable.Range(0, count).Select(_ => Take(path))];
        Array.ForEach(clones, Give);
    }

    /// <summary>Switches the node off, ends its tweens and keeps it for the next use. A second return does nothing.</summary>
    public static void Give(GameObject? node)
    {
        if (!node || !Taken.Remove(node, out var path))
            return;
        node.KillTweens(below: true);
        node.Active = false;
        node.SetParent(Store);
        if (!Free.TryGetValue(path, out var free))
        {
            free = new Stack<GameObject>();
            Free[path] = free;
        }
        free.Push(node);
    }

    internal static void Reset()
    {
        Free.Clear();
        Taken.Clear();
    }

    private static GameObject Store => Root.TryFind("Pool") ?? new GameObject("Pool", Root.Node) { Active = false };
}
