using Engine;

namespace Game.Common;

/// <summary>A wrapper that makes its own empty node, and takes it away again.</summary>
public sealed class Node() : GameObjectWrapper(new GameObject(nameof(Node))), IDisposable
{
    public void Dispose() => GameObjectFactory.Destroy(GameObject);
}
