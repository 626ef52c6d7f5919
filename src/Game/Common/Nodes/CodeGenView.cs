using Engine;

namespace Game.Common;

/// <summary>The nodes of an older window's tree, as properties. A new window finds its own with <c>GetItem</c>.</summary>
public abstract partial class CodeGenView
{
    public GameObject transform { get; private set; } = null!;

    /// <summary>Binds the view to a tree; a view goes on to find its own nodes below it.</summary>
    public virtual void FindChildren(GameObject root, bool resetPosition = true)
    {
        transform = root;
        if (resetPosition)
            root.Position = Vector2.Zero;
    }
}
