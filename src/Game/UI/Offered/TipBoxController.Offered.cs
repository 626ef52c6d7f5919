using Engine;

namespace Game.UI;

public sealed partial class TipBoxController
{
    /// <summary>Whether that pixel lies on the words, which take the touch then.</summary>
    public bool IsRaycastLocationValid(Vector2 sp, Camera? eventCamera = null)
    {
        var words = GetItem("Input/Image");
        return words.Contains((eventCamera ?? Camera.Of(words)).ScreenToCanvas(sp));
    }
}
