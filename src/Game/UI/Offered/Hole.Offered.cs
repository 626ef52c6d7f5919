using Engine;
using Engine.UI;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Hole
{
    /// <summary>True while it is on and has a picture to give it its shape.</summary>
    public bool MaskEnabled() => IsRunning && Get<Graphic>() is not null;

    /// <summary>Whether a touch at that pixel is caught.</summary>
    public bool IsRaycastLocationValid(Vector2 sp) => !IsRunning || !Node.Contains(Camera.Of(Node).ScreenToCanvas(sp));
}
