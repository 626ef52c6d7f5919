namespace Engine;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Camera
{
    /// <summary>Turns pixels from the lower left into world units.</summary>
    public Vector2 ScreenToWorld(Vector2 pixel) => ScreenToCanvas(pixel) / GameObject.WorldUnit;
}
