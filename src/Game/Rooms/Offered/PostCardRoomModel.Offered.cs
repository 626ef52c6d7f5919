using Game.UI;

namespace Game.Rooms;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PostCardRoomModel
{
    public bool IsInited => PostCardRoomId != -1;

    /// <summary>The bar over a post card's room, while it is open.</summary>
    public PostCardRoomMainUIController? mainUIController =>
        UIManager.Instance.GetOpenedWindowByPath<PostCardRoomMainUIController>(UINameConst.PostCardMainUI);

    public void DeInitInjector() => DeInit();
}
