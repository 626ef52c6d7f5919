using Engine;
using Game.UI;

namespace Game.Story;

public sealed partial class CGVideoManager
{
    /// <summary>Lets a picture fill the window; the rest is cut off.</summary>
    public static void SetVideoAspect(GameObject rawImage) => rawImage.GetOrAdd<Backdrop>().Least = 0;

    /// <summary>Removes the film without calling back.</summary>
    public void DestoryVideo()
    {
        Hide();
        view?.Destroy();
        Shutdown();
    }
}
