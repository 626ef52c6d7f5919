/*
 * Shows the rooms of one hotel in a row of cells, and slides or fades that row when asked. The
 * cells are made once, from the children of the list, and are filled or hidden anew at each
 * opening. Sliding and fading are separate: one switches Interactable, the other BlocksPointers.
 */
using Engine.Animation;
using Engine.UI;
using Game.Config.Hotel;
using Game.Rooms;
using Game.UI;

namespace Game.Hotel;

/// <summary>The rooms of the chosen hotel, at the foot of the world map. Its argument: the hotel's row.</summary>
[WindowPath(UINameConst.UIRoomSelect)]
public sealed class RoomSelectController : UIWindow
{
    private const float InY = 132.4f;
    private const float OutY = -200;
    private const float SlideSeconds = 0.5f;
    private const float FadeSeconds = 0.35f;

    private Group list = null!;
    private List<RoomSelectCellController> cells = [];
    private Tween? fade;

    public static RoomSelectController? Instance =>
        UIManager.Instance.GetOpenedWindowByPath<RoomSelectController>(UINameConst.UIRoomSelect);

    public void PlayOutAnima() => Slide(OutY);

    public void PlayInAnima() => Slide(InY);

    public void PlayFadeOut() => Fade(false);

    public void PlayFadeIn() => Fade(true);

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        list = GetItem<Group>("RoomList");
        cells = [.. list.Node.Children.Select(static cell => cell.Add<RoomSelectCellController>())];
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (!Read(objs, out HotelWorldMapConfig map))
            return;
        var rooms = map.HomeRoomList;
        foreach (var (i, cell) in cells.Index())
        {
            // With five cells and three rooms, cells 3 and 4 are hidden. A room that GetRoom does
            // not find leaves a hidden cell at its own place; the later rooms do not move up.
            if (i < rooms.Count && RoomManager.Instance.GetRoom(rooms[i].Id) is { } room)
                cell.Show(room, map.MapId);
            else
                cell.Hide();
        }
    }

    private void Slide(float y)
    {
        list.Interactable = y == InY;
        list.Node.AnchoredTo(new Vector2(0, y), SlideSeconds).SetEase(Ease.OutCubic);
    }

    private void Fade(bool isShown)
    {
        // An older fade that still ran would pull the alpha the other way.
        fade?.Kill();
        list.BlocksPointers = isShown;
        fade = list.Node.FadeTo(isShown ? 1 : 0, FadeSeconds);
    }
}
