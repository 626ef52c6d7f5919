using Engine;

namespace Game.Hotel;

public sealed partial class RestaurantCellController
{
    public const string AssetPath = WorldPiece.Folder + "RestaurantCell";

    /// <summary>Opens without the show, in a small burst.</summary>
    public void OpenNextRoomAnim(Action<int>? onFinish)
    {
        SetDisplayState(DisplayState.Decorating);
        UI.EffectManager.PlayEffect("vfx_Feedback_001", Node.CanvasMiddle, 0.8f, () => onFinish?.Invoke(MapId));
    }

    /// <summary>Called with the map's id when a tap begins a download.</summary>
    public Action<int>? DownloadAction
    {
        get => download.DownloadAction;
        set => download.DownloadAction = value;
    }

    /// <summary>The plain cell, with no world's picture.</summary>
    public static RestaurantCellController Create(GameObject parent) =>
        WorldPiece.Create<RestaurantCellController>(AssetPath, parent);

    public void Switch() => ShowOpen(true);
}
