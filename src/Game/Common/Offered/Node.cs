namespace Game.Common;

/// <summary>A wrapper that makes its own empty node, and takes it away again.</summary>
public sealed class Node() : GameObjectWrapper(GameObjectFactory.Create(nameof(Node))), IDisposable
{
    private static Node? root;

    /// <summary>A shared place for what belongs nowhere else.</summary>
    public static Node Root
    {
        get
        {
            if (!root?.GameObject)
                root = new();
            return root;
        }
    }

    public void Dispose() => GameObjectFactory.Destroy(GameObject);
}
