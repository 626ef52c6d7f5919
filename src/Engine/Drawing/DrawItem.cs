using Engine.Input;
using Engine.UI;

namespace Engine.Drawing;

/// <summary>One entry of a <see cref="DrawOrder"/>.</summary>
/// <param name="Node">The node.</param>
/// <param name="Graphic">What it draws; null for a node that only catches pointers.</param>
/// <param name="Listener">What listens for pointers on it, or null.</param>
/// <param name="Branch">What the nodes above add: alpha, masks, groups, camera.</param>
/// <param name="Key">Camera, layer and order in one number.</param>
/// <param name="Place">Place in the tree.</param>
public readonly record struct DrawItem(
    GameObject Node,
    Graphic? Graphic,
    PointerListener? Listener,
    DrawBranch Branch,
    long Key,
    int Place
);
