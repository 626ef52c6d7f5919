using Engine;

namespace Game.UI;

public sealed partial class TipBoxItemsController
{
    /// <summary>Whether that pixel lies in the box, which takes the touch then.</summary>
    public bool IsRaycastLocationValid(Vector2 sp, Camera? eventCamera = null) =>
        box.Contains((eventCamera ?? Camera.Of(box)).ScreenToCanvas(sp));
}
