/*
 * Finds the parts of the unlock window and leads its three buttons and the back key to the same
 * Close call. The back key and UnLockButtonClicked go through closeClicked, so overriding that
 * changes them as well, while LockButtonClicked goes straight to CloseButtonClick. When the window
 * closes, either CloseAction is scheduled or, if the window is kept, OnHide is called.
 */
using Engine;
using Engine.UI;
using Game.Common;

namespace Game.Hotel;

/// <summary>The window of a restaurant that needs keys: its parts, and its buttons, which all close it in the same way.</summary>
public abstract class Unlock : BetweenLevelsWindow
{
    private Action? closeAction;

    /// <summary>Called once, when the window has closed for good.</summary>
    public Action? CloseAction
    {
        get => closeAction;
        set => closeAction = value;
    }

    public Button btn_close => GetItem<Button>("Unlock/close");

    public Button btn_LockButton => GetItem<Button>("Unlock/ButtonGroup/LockButton");

    public Button btn_UnLockButton => GetItem<Button>("Unlock/ButtonGroup/UnLockButton");

    public GameObject hlg_Text_1 => GetItem("Unlock/Text");

    public Label tmt_Text => GetItem<Label>("Unlock/Text/Text");

    public Image img_Image => GetItem<Image>("Unlock/Text/Image");

    public Label tmt_Title => GetItem<Label>("Unlock/Ribbon/Title");

    public Label tmt_NumberText => GetItem<Label>("Unlock/Text/NumberText");

    public Image img_NewRestaurant => GetItem<Image>("Unlock/NewRestaurant");

    public Image img_Dishes => GetItem<Image>("Unlock/NewRestaurant/Dishes");

    protected override string Body => "Unlock";

    public void CloseButtonClick() => Close();

    public virtual void closeClicked() => CloseButtonClick();

    public virtual void LockButtonClicked() => CloseButtonClick();

    public virtual void UnLockButtonClicked() => closeClicked();

    protected virtual void Initialize() { }

    /// <summary>When the window closes, but is kept.</summary>
    protected virtual void OnHide() { }

    public override bool OnBackKey()
    {
        closeClicked();
        return true;
    }

    protected override void PrivateAwake()
    {
        // The buttons are bound before Initialize, and the click methods are virtual, so a
        // subclass's override is what a tap reaches.
        btn_close.OnClick(closeClicked);
        btn_LockButton.OnClick(LockButtonClicked);
        btn_UnLockButton.OnClick(UnLockButtonClicked);
        Initialize();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        // Waiting for the end of the frame lets the base class finish closing, in the call below,
        // before the action runs.
        if (destroy)
            Host.AtFrameEnd(() => Once.Run(ref closeAction));
        else
            OnHide();
        base.OnCloseWindow(destroy);
    }
}
