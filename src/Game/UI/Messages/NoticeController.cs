using Engine.Animation;
using Engine.UI;

namespace Game.UI;

/// <summary>The game's one question and notice window.</summary>
[WindowPath(Path)]
public sealed class NoticeController : UIWindow
{
    public const string Path = "Osk3UI/Common/Notice";

    private const string CancelSound = "sfx_ui_Common_Cancel";

    // Unanswered messages that a later one has replaced, the last on top.
    private readonly List<NoticeUIData> waiting = [];
    private NoticeUIData? unanswered;
    private Label desc = null!;
    private Label okText = null!;
    private Label cancelText = null!;
    private Button close = null!;
    private Button cancel = null!;
    private Button ok = null!;
    private Image sign = null!;
    private NoticeUIData data = new();

    /// <summary>The message that is shown, or its key.</summary>
    public string? Message => IsClosing ? null : data.DescString;

    public override bool IsLocked => data.IsLockSystemBack || waiting.Exists(static each => each.IsLockSystemBack);

    /// <summary>
    /// Shows a message. If it replaces an unanswered one, that comes back afterwards, unless both have the same text.
    /// </summary>
    public void SetData(NoticeUIData value)
    {
        if (unanswered is not null)
            waiting.Add(unanswered);
        waiting.RemoveAll(each => each.DescString == value.DescString);
        data = value;
        unanswered = value;
        if (data.IsHighSortingOrder)
            Node.GetOrAdd<Canvas>().Order = 9999;
        desc.Key = data.DescString;
        sign.Show(data.HasCancelButton ? "ui/round-help" : "icons/info");
        close.Node.Active = data.HasCloseButton;
        cancel.Node.Active = data.HasCancelButton;
        ok.Node.Active = data.HasOkButton;
        okText.Key = data.OKButtonText ?? "UI_button_ok";
        cancelText.Key = data.CancelButtonText ?? "UI_button_no";
        Answers.Paint(ok.Node, cancel.Node, data.OKLeaves);
    }

    protected override void PrivateAwake()
    {
        desc = GetItem<Label>("Root/MiddleGroup/Title");
        sign = GetItem<Image>("Root/BGGroup/Sign");
        okText = GetItem<Label>("Root/ButtonGroup/YesButton/Label");
        cancelText = GetItem<Label>("Root/ButtonGroup/NoButton/Label");
        close = BindClick("Root/BGGroup/CloseButton", () => DoClose(null), CancelSound);
        cancel = BindClick("Root/ButtonGroup/NoButton", () => DoClose(data.CancelCallback), CancelSound);
        ok = BindClick("Root/ButtonGroup/YesButton", () => DoClose(data.OKCallback));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (Optional<NoticeUIData>(objs, 0) is { } record)
            SetData(record);
        CommonUtils.DressBackdrop(GetItem("Root/BGGroup"));
    }

    // Whatever was swept away unanswered does not come back with a later message.
    protected override void OnCloseWindow(bool destroy)
    {
        unanswered = null;
        waiting.Clear();
    }

    // The callback may show the next question in this same window, which then stays open.
    private void DoClose(Action? callback)
    {
        if (IsClosing)
            return;
        unanswered = null;
        callback?.Invoke();
        if (unanswered is not null || !mIsOpen)
            return;
        if (waiting.Count > 0)
            BringBack(waiting[^1]);
        else if (data.NoTweenClose)
            CloseWindowWithinUIMgr();
        else
            Close();
    }

    // The window is not opened anew, because that would close any window that the answer has opened. SetData takes the message
    // out of the waiting ones.
    private void BringBack(NoticeUIData earlier)
    {
        SetData(earlier);
        CommonUtils.TweenOpen(GetItem("Root"));
    }
}
