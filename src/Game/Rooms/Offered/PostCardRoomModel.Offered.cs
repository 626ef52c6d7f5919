using Game.UI;

namespace Game.Rooms;

public sealed partial class PostCardRoomModel
{
    public bool IsInited => PostCardRoomId != -1;

    /// <summary>The bar over a post card's room, while it is open.</summary>
    public PostCardRoomMainUIController? mainUIController =>
        UIManager.Instance.GetOpenedWindowByPath<PostCardRoomMainUIController>(UINameConst.PostCardMainUI);

    public void DeInitInjector() => DeInit();
}
