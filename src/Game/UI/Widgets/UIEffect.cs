using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// Draws an effect this many orders above its window, or below it, wherever it stands in the tree. 0 counts as 1.
/// </summary>
public sealed class UIEffect : Component
{
    public int layerOffset { get; set; }

    // Checked in every frame: the window gets its order after it was made, and an effect from the pool changes windows.
    protected override void LateUpdate(float dt)
    {
        if (Node.Parent?.GetAbove<Canvas>() is not { } window)
            return;
        var own = Node.GetOrAdd<Canvas>();
        var order = window.Order + (layerOffset == 0 ? 1 : layerOffset);
        if ((own.Camera, own.Layer, own.Order) != (window.Camera, window.Layer, order))
        {
            own.Camera = window.Camera;
            own.Layer = window.Layer;
            own.Order = order;
        }
    }
}
