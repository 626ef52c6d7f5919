using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>
/// Shows a node only while its list item lies within the list's height: for things that the list's mask does not clip.
/// </summary>
public sealed class ScrollRectVerticalClip : Component
{
    /// <summary>The item.</summary>
    public GameObject? tr { get; set; }

    /// <summary>The list's window.</summary>
    public RectMask? mask { get; set; }

    /// <summary>The node that is shown.</summary>
    public GameObject? amount { get; set; }

    // What was applied last: the node is only switched when that changes.
    private bool? isShown;

    /// <summary>Applies the state anew, as for an item that shows something else now.</summary>
    public void Init() => isShown = null;

    protected override void Update(float dt)
    {
        if (!tr || !mask)
            return;
        var height = mask.Node.FromCanvas(tr.CanvasPosition).Y - mask.Node.RectMin.Y;
        var isInside = height >= 0 && height <= mask.Node.Size.Y;
        if (isInside == isShown)
            return;
        isShown = isInside;
        amount?.Active = isInside;
    }
}
