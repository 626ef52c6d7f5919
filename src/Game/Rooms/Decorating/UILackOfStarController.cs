using Game.Common;
using Game.Home;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>
/// Says where stars come from, and leads there. An action as its argument takes the place of the way into the next level.
/// </summary>
[WindowPath(UINameConst.UILackOfStar)]
public sealed class UILackOfStarController : UIWindow
{
    public static void Open(Action? onPlay = null) =>
        UIManager.Instance.OpenWindow(UINameConst.UILackOfStar, UIWindowType.PopupTip, onPlay is null ? [] : [onPlay]);

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindClick("Root/BGGroup/CloseButton", () => Close());
    }

    protected override void OnOpenWindow(object[] objs)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Starpopout");
        BindClick("Root/PlayButton", Optional<Action>(objs, 0, or: DefaultCloseEvent));
    }

    private void DefaultCloseEvent()
    {
        CloseWindowWithinUIMgr();
        UIMainGroupController.GotoCardPassBattle();
    }
}
