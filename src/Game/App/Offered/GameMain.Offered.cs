using Game.Frame;
using Sdk.Assets;

namespace Game.App;

public sealed partial class GameMain
{
    /// <summary>Gives back what can be loaded again. No desktop system asks for it.</summary>
    public void OnLowMemory()
    {
        ResourcesManager.Instance.UnLoadAllCache();
        RenderTextureFactory.Instance.ClearUnUsed();
        GC.Collect();
    }

    /// <summary>True for a phone that lies on its side: 3 to the left, 4 to the right.</summary>
    public static bool OrientationNeedFit(int orientation) => orientation is 3 or 4;
}
