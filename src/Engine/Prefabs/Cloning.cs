namespace Engine.Prefabs;

/// <summary>One copying of a tree: finds the copies of its nodes and components.</summary>
internal readonly struct Cloning(GameObject original, GameObject clone)
{
    /// <summary>The node's copy, or the node itself when it lies outside the copied tree.</summary>
    public GameObject Twin(GameObject node)
    {
        if (node == original)
            return clone;
        if (node.Parent is not { } parent)
            return node;
        var above = Twin(parent);
        return above == parent ? node : above.Children[node.SiblingIndex];
    }

    /// <summary>The component's copy, or the component itself when it lies outside the copied tree.</summary>
    public Component? Twin(Component component)
    {
        var node = Twin(component.Node);
        if (node == component.Node)
            return component;
        for (var i = 0; i < component.Node.Components.Count; i++)
            if (component.Node.Components[i] == component)
                return node.Components[i];
        return null;
    }

    /// <summary>
    /// The copy's value where the original has <paramref name="value"/>: copied nodes and components for parts of the tree, own
    /// lists.
    /// </summary>
    public object? Twin(object? value)
    {
        switch (value)
        {
            case GameObject node:
                return Twin(node);
            case Component component:
                return Twin(component);
            case Array array:
                var copy = (Array)array.Clone();
                for (var i = 0; i < copy.Length; i++)
                    copy.SetValue(Twin(copy.GetValue(i)), i);
                return copy;
            case System.Collections.IList list:
                var own = (System.Collections.IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    own.Add(Twin(item));
                return own;
            default:
                return value;
        }
    }
}
