/*
 * Lays a return button and a post cards button over a post card's room. PostCardRoomModel opens
 * the window when the room has been entered and also carries out the way back. The window goes on
 * a tap on return, or when OnChangePostCardRoom announces another card's room.
 */
using Engine.UI;
using Game.Frame;
using Game.Rooms.Decorating;
using Game.UI;

namespace Game.Rooms;

/// <summary>Replaces the home bar in a post card's room: the way back, and the way to the other cards.</summary>
[WindowPath(UINameConst.PostCardMainUI)]
public sealed class PostCardRoomMainUIController : UIWindow
{
    public override bool OnBackKey()
    {
        if (UIDecorationMainController.NeedsScreen)
            return false;
        GetItem<Button>("LeftBottomGroup/Return").Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindClick("LeftBottomGroup/Return", OnClickReturnBtn);
        var cards = BindClick("LeftBottomGroup/BtnPostcards", static () => PostCardRoomModel.I.OpenPostCards?.Invoke());
        // Decided once, on opening: a handler set later works on a tap but does not bring a hidden
        // button back.
        cards.Node.Active = PostCardRoomModel.I.OpenPostCards is not null;
    }

    protected override void AddEventListener() => AddEvent(EventEnum.OnChangePostCardRoom, _ => CloseWindowWithinUIMgr());

    private void OnClickReturnBtn()
    {
        PostCardRoomModel.I.ReturnNormalRoom();
        CloseWindowWithinUIMgr();
    }
}
