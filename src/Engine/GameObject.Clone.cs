namespace Engine;

/// <summary>Making copies.</summary>
public sealed partial class GameObject
{
    /// <summary>Clones a live or loaded tree below the parent; "(Clone)" is added to the name.</summary>
    public static GameObject Instantiate(GameObject original, GameObject? parent = null)
    {
        // TODO: components and references inside the tree.
        var clone = new GameObject(original.Name + "(Clone)", parent ?? Root.Node, inTree: true);
        clone.WakeTree();
        return clone;
    }
}
