/*
 * Lets the plane leave only when the following world can be entered, and shows a padlock until
 * then. Setting tableChapter supplies the row that IsOpen reads, and a tap either takes off or
 * tells that row's LockTip.
 */
using Engine;
using Game.Config.Hotel;
using Game.UI;

namespace Game.Hotel;

/// <summary>The plane to the next world; it stays where it is until that world's first hotel is open.</summary>
public sealed class NextWorldController : WorldPlane
{
    public HotelWorldConfig tableChapter
    {
        get;
        set
        {
            // Stored before the padlock is set, because IsOpen reads the new row.
            field = value;
            btn_Plane.Node.TryFind("Lock")?.Active = !IsOpen;
        }
    } = new();

    /// <summary>
    /// The list pattern also fails for a world without maps, so that one stays closed.
    /// </summary>
    protected override bool IsOpen =>
        WorldMapChapter.IsWorld(tableChapter.Post_Id)
        && HotelConfigManager.Instance.WorldMapsCofnigDic.GetValueOrDefault(tableChapter.Post_Id) is [var first, ..]
        && HotelMapModel.Instance.IsUnlock(first.MapId);

    public static NextWorldController Create(string path, GameObject parent) =>
        WorldPiece.Create<NextWorldController>(path, parent);

    public override void PlaneClicked()
    {
        if (IsOpen)
            TakeOff();
        else
            CommonUtils.Tell(tableChapter.LockTip);
    }
}
