namespace Engine;

public sealed partial class Camera
{
    /// <summary>Turns pixels from the lower left into world units.</summary>
    public Vector2 ScreenToWorld(Vector2 pixel) => ScreenToCanvas(pixel) / GameObject.WorldUnit;
}
