/*
 * Shows the content of a PopupInfo and closes with the callback of the chosen answer; the click
 * handlers read info at the moment of the click, so they serve whatever OnOpenWindow stored last.
 */
using Engine.UI;

namespace Game.UI;

/// <summary>A bare message with one or two answers. Argument: a <see cref="PopupInfo"/>.</summary>
[WindowPath(UINameConst.UIMsgBox)]
public sealed class UIMsgBoxWindow : UIWindow
{
    private const string Buttons = "GeneralPopupContent/ButtonGroup/";
    private const string Cross = "GeneralPopupContent/Top/Btnclose";

    /// <summary>
    /// Starts as an empty one, since IsLocked and OnOpenWindow read it even when no argument came.
    /// </summary>
    private PopupInfo info = new();

    public override bool IsLocked => !info.showClose;

    protected override string Body => "GeneralPopupContent";

    protected override void PrivateAwake()
    {
        BindClick(Buttons + "ButtonOK", () => Answer(info.onButtonOk));
        BindClick(Buttons + "ButtonCancel", () => Answer(info.onButtonCancel));
        // The cross counts as a cancel, and runs that callback even when showCancel hides the
        // cancel button.
        BindClick(Cross, () => Answer(info.onButtonCancel));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (Optional<PopupInfo>(objs, 0) is { } given)
            info = given;
        GetItem<Label>("GeneralPopupContent/Text").Key = info.content;
        GetItem<Label>(Buttons + "ButtonOK/Text").Key = info.txtOk ?? UIMsgBoxController.COMMON_BUTTON_OK;
        GetItem<Label>(Buttons + "ButtonCancel/Text").Key = info.txtCancel ?? UIMsgBoxController.COMMON_BUTTON_CANCEL;
        Answers.Paint(GetItem(Buttons + "ButtonOK"), GetItem(Buttons + "ButtonCancel"), info.okLeaves);
        GetItem(Buttons + "ButtonCancel").Active = info.showCancel;
        GetItem(Cross).Active = info.showClose;
    }

    private void Answer(Action? callback)
    {
        // A second click during closing is dropped, so that one question does not pass two
        // callbacks to Close.
        if (!IsClosing)
            Close(callback);
    }
}
