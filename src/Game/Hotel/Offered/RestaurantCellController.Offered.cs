namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RestaurantCellController
{
    /// <summary>Opens without the show, in a small burst.</summary>
    public void OpenNextRoomAnim(Action<int>? onFinish)
    {
        SetDisplayState(DisplayState.Decorating);
        UI.EffectManager.PlayEffect("vfx_Feedback_001", Node.CanvasMiddle, 0.8f, () => onFinish?.Invoke(MapId));
    }
}
