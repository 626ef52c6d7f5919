using Game.UI;

namespace Game.Prompts;

/// <summary>The like as a queued prompt. It pays nothing and opens nothing; only the developer menu shows it.</summary>
[WindowPath(Path)]
public sealed class UILikeUsController : UIPopupBase
{
    public const string Path = "Common/UILikeUs";

    public bool IsAuto { get; private set; }

    public override void MarkAutoPopup(bool auto) => IsAuto = auto;

    protected override void _SetPopupInfo(UIPopupManager.PopupData data) { }

    protected override void PrivateAwake()
    {
        BindClick("BaseBoard/CloseButton", () => Close(), "sfx_button_s");
        BindClick("btn_likeus/GreenImage", () => Close(), "sfx_button_s");
    }
}
