using Game.UI;

namespace Game.Events.Cooking;

/// <summary>How the contest goes, in three pictures. Any tap closes it.</summary>
[WindowPath(Path)]
public sealed class UIHelp : UIWindow
{
    public const string Path = CookingModel.RESOURCE_PATH + "UIHelp";

    public static UIHelp? Open() => UIManager.Instance.OpenWindow<UIHelp>(Path, UIWindowType.PopupTip);

    protected override void PrivateAwake() => BindCover("CloseButton", () => Close(), "sfx_ui_Common_Cancel");
}
