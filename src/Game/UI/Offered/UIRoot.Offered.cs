using Engine;
using Engine.UI;

namespace Game.UI;

public sealed partial class UIRoot
{
    /// <summary>Pixels in a unit of the windows, along each side.</summary>
    public Vector2 GetScreenCanvasScale() => Screen.Size / mRoot.Size;

    /// <summary>Units of the windows in a pixel.</summary>
    public static float GetCanvasScale() => 1 / Screen.PixelsPerUnit;

    /// <summary>The whole path of the tree that a window is made from; null when there is none.</summary>
    public static string? GetWindowPath(string win_name) => Resources.Has<GameObject>(TreeOf(win_name)) ? TreeOf(win_name) : null;

    /// <summary>Shows the maps.</summary>
    public void OnEnterMap() => MapRoot.Active = true;

    public void OnExitMap() => MapRoot.Active = false;

    /// <summary>Fits the slightly larger canvas of the small games into the window, or the usual one.</summary>
    public void SwitchCanvasScaler(bool isTinyGame) => Screen.Fit(isTinyGame ? new Vector2(1365, 768) : Screen.BaseCanvas);

    /// <summary>Fits the node into another node's rectangle; without one, into the screen.</summary>
    public static bool FitUIPos(GameObject? ui, GameObject? safeArea)
    {
        if (!safeArea)
            return FitUIPos(ui);
        var spare = (Screen.Canvas - safeArea.Size * safeArea.CanvasScale) / 2;
        var middle = safeArea.CanvasMiddle;
        return FitUIPos(ui, new Vector4(spare.X + middle.X, spare.Y - middle.Y, spare.X - middle.X, spare.Y + middle.Y));
    }

    /// <summary>Lets the player touch windows, or not.</summary>
    public void EnableTouch(bool enable)
    {
        var group = mRoot.GetOrAdd<Group>();
        group.Interactable = enable;
        group.BlocksPointers = enable;
    }
}
