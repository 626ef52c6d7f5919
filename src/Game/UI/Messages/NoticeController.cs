using Engine.UI;

namespace Game.UI;

/// <summary>The game's one question and notice window.</summary>
[WindowPath(Path)]
public sealed class NoticeController : UIWindow
{
    public const string Path = "Osk3UI/Common/Notice";

    private const string Cancel = "sfx_ui_Common_Cancel";

    private Label desc = null!, okText = null!, cancelText = null!;
    private Button close = null!, cancel = null!;
    private Image sign = null!;
    private NoticeUIData data = new();

    public override bool IsLocked => data.IsLockSystemBack;

    /// <summary>Shows the record; a notice that is already up takes the new one.</summary>
    public void SetData(NoticeUIData value)
    {
        data = value;
        if (data.IsHighSortingOrder) Node.GetOrAdd<Canvas>().Order = 9999;
        desc.Key = data.DescString;
        sign.Show(data.HasCancelButton ? "ui/round-help" : "icons/info");
        close.Node.Active = data.HasCloseButton;
        cancel.Node.Active = data.HasCancelButton;
        okText.Key = data.OKButtonText ?? "UI_button_ok";
        cancelText.Key = data.CancelButtonText ?? "UI_button_no";
    }

    protected override void PrivateAwake()
    {
        desc = GetItem<Label>("Root/MiddleGroup/Title");
        sign = GetItem<Image>("Root/BGGroup/Sign");
        okText = GetItem<Label>("Root/ButtonGroup/YesButton/Label");
        cancelText = GetItem<Label>("Root/ButtonGroup/NoButton/Label");
        close = BindClick("Root/BGGroup/CloseButton", () => DoClose(null), Cancel);
        cancel = BindClick("Root/ButtonGroup/NoButton", () => DoClose(data.CancelCallback), Cancel);
        BindClick("Root/ButtonGroup/YesButton", () => DoClose(data.OKCallback));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (objs is [NoticeUIData record]) SetData(record);
    }

    // A callback may put up the next question, which then lives in this window: only an unchanged one closes.
    private void DoClose(Action? callback)
    {
        if (IsClosing) return;
        var shown = data;
        callback?.Invoke();
        if (!ReferenceEquals(shown, data)) return;
        if (data.NoTweenClose) CloseWindowWithinUIMgr();
        else Close();
    }
}
