using Engine.Prefabs;

namespace Engine;

/// <summary>Making copies.</summary>
public sealed partial class GameObject
{
    /// <summary>Clones a live or loaded tree below the parent; "(Clone)" is added to the name.</summary>
    public static GameObject Instantiate(GameObject original, GameObject? parent = null)
    {
        parent ??= Root.Node;
        var clone = Copy(original, parent, original.Name + "(Clone)");
        if (!parent.IsTemplate)
            clone.WakeTree();
        clone.MarkLayout();
        return clone;
    }

    /// <summary>Copies a tree without waking it: all nodes first, so that references find their twins.</summary>
    internal static GameObject Copy(GameObject original, GameObject? parent, string name)
    {
        var clone = CopyNode(original, parent, name);
        CopyValues(original, clone, new Cloning(original, clone));
        return clone;
    }

    private static GameObject CopyNode(GameObject original, GameObject? parent, string name, GameObject? top = null)
    {
        var node = new GameObject(name, parent, inTree: false)
        {
            Layer = original.Layer,
            Tag = original.Tag,
            activeSelf = original.activeSelf,
            anchorMin = original.anchorMin,
            anchorMax = original.anchorMax,
            pivot = original.pivot,
            anchored = original.anchored,
            sizeDelta = original.sizeDelta,
            scale = original.scale,
            rotation = original.rotation,
        };
        if (!node.activeSelf)
            node.ActiveInTree = false;
        foreach (var component in original.components)
            node.Attach((Component)Activator.CreateInstance(component.GetType())!);
        // A node may be copied below itself: then the copy stands among what is to be copied.
        top ??= node;
        foreach (var child in original.children)
            if (child != top)
                CopyNode(child, node, child.Name, top);
        return node;
    }

    private static void CopyValues(GameObject original, GameObject clone, Cloning cloning)
    {
        for (var i = 0; i < original.components.Count; i++)
            ComponentKind.Of(original.components[i].GetType()).Copy(original.components[i], clone.components[i], cloning);
        for (var i = 0; i < clone.children.Count; i++)
            CopyValues(original.children[i], clone.children[i], cloning);
    }
}
