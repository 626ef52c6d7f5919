namespace Game.Hotel;

public sealed partial class RoomComponent
{
    private RoomView? RoomView => ClientMgr.Instance.MapBaseController?.View.ViewOf(this) as RoomView;

    public override void ShowWorkAnim() => SetCleanVFX(true);

    public override void ShowFinishAnim() => SetCleanVFX(false);

    /// <summary>The suds of cleaning.</summary>
    public void SetCleanVFX(bool show) => RoomView?.HasSuds = show;

    /// <summary>The stars of a clean room, which also go by themselves.</summary>
    public void SetCleanDoneVFX(bool show)
    {
        if (show)
            RoomView?.ShowStars();
        else
            RoomView?.HideStars();
    }
}
