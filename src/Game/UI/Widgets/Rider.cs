using Engine;

namespace Game.UI;

/// <summary>Keeps its node on another of the same window, and as large, without being its child.</summary>
public sealed class Rider : Component
{
    public GameObject? On { get; set; }

    public Vector2 Offset { get; set; }

    protected override void LateUpdate(float dt)
    {
        // The parent has no size yet when its window is about to pop in.
        if (On && Node.Parent is { } parent && parent.ToCanvas.GetDeterminant() != 0)
        {
            Node.Position = parent.FromCanvas(On.CanvasPosition) + Offset;
            Node.Scale = On.Scale;
        }
    }
}
