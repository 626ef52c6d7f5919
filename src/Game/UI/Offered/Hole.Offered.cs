using Engine;
using Engine.UI;

namespace Game.UI;

public sealed partial class Hole
{
    /// <summary>True while it is on and has a picture to give it its shape.</summary>
    public bool MaskEnabled() => IsRunning && Get<Graphic>() is not null;

    public GameObject rectTransform => Node;

    public Graphic? graphic => Get<Graphic>();

    /// <summary>Does nothing: the picture is looked up each time.</summary>
    public void OnSiblingGraphicEnabledDisabled() { }

    /// <summary>Whether a touch at that pixel is caught.</summary>
    public bool IsRaycastLocationValid(Vector2 sp, Camera? eventCamera = null) =>
        !IsRunning || !Node.Contains((eventCamera ?? Camera.Of(Node)).ScreenToCanvas(sp));
}
