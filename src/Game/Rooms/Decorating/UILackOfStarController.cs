using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Home;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>
/// Says how many stars are missing and where they come from, and leads there. An action as its first argument takes the place of
/// the way into the next level; the second is a price.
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
        var missing = Optional(objs, 1, or: 0) - UserData.Instance.GetRes(ResourceId.Star);
        GetItem<Label>("Root/Text").Key =
            missing > 1 ? LocalizationManager.Instance.GetLocalizedStringWithFormat("UI_home_lackstars_count", missing)
            : missing == 1 ? "UI_home_lackstars_one"
            : "UI_home_lackstars_desc";
    }

    private void DefaultCloseEvent()
    {
        CloseWindowWithinUIMgr();
        UIMainGroupController.GotoCardPassBattle();
    }
}
