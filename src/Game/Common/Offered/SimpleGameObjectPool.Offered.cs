using Engine;

namespace Game.Common;

public sealed partial class SimpleGameObjectPool
{
    /// <summary>Copies that come back from now on wait below another node.</summary>
    public void InitSimpleGameObjectPool(GameObject root) => this.root = root;

    /// <summary>The same for empty nodes.</summary>
    public void SetCapacity(int freeCapacity, int totalCapacity) => SetCapacity("", freeCapacity, totalCapacity);

    /// <inheritdoc cref="Release(GameObject?)"/>
    /// <param name="isforce">Changes nothing.</param>
    public bool Release(GameObject? go, bool isforce) => Release(go);

    /// <inheritdoc cref="Clear"/>
    public void ReleasePool(string path) => Clear(path);
}
