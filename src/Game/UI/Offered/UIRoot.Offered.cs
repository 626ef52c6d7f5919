using Engine;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIRoot
{
    /// <summary>Pixels in a unit of the windows, along each side.</summary>
    public Vector2 GetScreenCanvasScale() => Screen.Size / mRoot.Size;
}
