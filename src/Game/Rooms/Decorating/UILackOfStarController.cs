using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>
/// Says how many stars are missing, and leads to the next level, which brings some. After the last room it says that no more are
/// needed. Arguments: an action that replaces the way to the next level, and the price.
/// </summary>
[WindowPath(UINameConst.UILackOfStar)]
public sealed class UILackOfStarController : UIWindow
{
    public static void Open(Action? onPlay = null, int price = 0) =>
        UIManager.Instance.OpenWindow(UINameConst.UILackOfStar, UIWindowType.PopupTip, onPlay!, price);

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindClick("Root/BGGroup/CloseButton", () => Close());
    }

    protected override void OnOpenWindow(object[] objs)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Starpopout");
        BindClick("Root/PlayButton", Optional<Action>(objs, 0, or: DefaultCloseEvent));
        var isComplete = RoomManager.Instance.IsHotelComplete;
        GetItem<Label>("Root/BGGroup/Ribbon/Title").Key = isComplete ? "UI_hotel_complete_title" : "UI_decor_more_stars";
        GetItem("Root/Way").Active = !isComplete;
        GetItem("Root/Complete").Active = isComplete;
        var missing = Optional(objs, 1, or: 0) - UserData.Instance.GetRes(ResourceId.Star);
        // The sentence with a number is no key: it is shown as it stands.
        GetItem<Label>("Root/Text").Key =
            isComplete ? "UI_home_stars_keep"
            : missing > 1 ? LocalizationManager.Say("UI_home_lackstars_count", missing)
            : missing == 1 ? "UI_home_lackstars_one"
            : "UI_home_lackstars_desc";
    }

    private void DefaultCloseEvent()
    {
        CloseWindowWithinUIMgr();
        HomeBar.GotoCardPassBattle();
    }
}
