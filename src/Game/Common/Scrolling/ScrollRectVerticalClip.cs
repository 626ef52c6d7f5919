using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>
/// Shows something only while its list item lies within the height of the list's window: for what the window cannot cut off.
/// </summary>
public sealed class ScrollRectVerticalClip : Component
{
    /// <summary>The item.</summary>
    public GameObject? tr { get; set; }

    /// <summary>The list's window.</summary>
    public RectMask? mask { get; set; }

    /// <summary>What is shown.</summary>
    public GameObject? amount { get; set; }

    protected override void Update(float dt)
    {
        if (!tr || !mask || !amount)
            return;
        var height = mask.Node.FromCanvas(tr.CanvasPosition).Y - mask.Node.RectMin.Y;
        amount.Active = height >= 0 && height <= mask.Node.Size.Y;
    }
}
