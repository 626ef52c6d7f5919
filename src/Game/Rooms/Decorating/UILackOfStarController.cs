using Engine;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>
/// Says that stars are missing, and leads to the next level, which brings some. After the last room it says that no more are needed.
/// Its argument is an action that replaces the way to the next level; it gets the button.
/// </summary>
[WindowPath(UINameConst.UILackOfStar)]
public sealed class UILackOfStarController : UIWindow
{
    public static void Open(Action<GameObject?> onPlay) =>
        UIManager.Instance.OpenWindow(UINameConst.UILackOfStar, UIWindowType.PopupTip, onPlay);

    /// <summary>The counter of stars stays in reach above the window: another tap on it does nothing.</summary>
    public static void Open()
    {
        if (!UIManager.Instance.IsWindowOpen(UINameConst.UILackOfStar))
            UIManager.Instance.OpenWindow(UINameConst.UILackOfStar, UIWindowType.Normal);
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindClick("Root/BGGroup/CloseButton", () => Close());
    }

    protected override void OnOpenWindow(object[] objs)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Starpopout");
        var onPlay = Optional<Action<GameObject?>>(objs, 0, or: DefaultCloseEvent);
        BindClick("Root/PlayButton", () => onPlay(GetItem("Root/PlayButton")));
        var isComplete = RoomManager.Instance.IsHotelComplete;
        GetItem<Label>("Root/BGGroup/Ribbon/Title").Key = isComplete ? "UI_hotel_complete_title" : "UI_decor_more_stars";
        GetItem("Root/Way").Active = !isComplete;
        GetItem("Root/Complete").Active = isComplete;
        GetItem<Label>("Root/Text").Key = isComplete ? "UI_home_stars_keep" : "UI_home_lackstars_desc";
    }

    private void DefaultCloseEvent(GameObject? tapped)
    {
        CloseWindowWithinUIMgr();
        HomeBar.GotoCardPassBattle();
    }
}
