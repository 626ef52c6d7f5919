/*
 * Shows the conversation with support and sends what the player writes. Opening fills in the known
 * address and fetches the list; ShowList rebuilds the rows, and a sent message is added as one
 * more row without a new fetch. Requests may outlive the window, so their callbacks first close
 * the waiting screen and then check mIsOpen before they touch the nodes. Subclasses supply the
 * paths through Style and the row class through MakeCell.
 */
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.UI;
using Protocol;
using Sdk.Storage;
using static Protocol.UserComplainMessage.Types;

namespace Game.Social;

/// <summary>The conversation with support, and a field to go on with it.</summary>
public abstract class SupportWindow(SupportWindow.Style style) : UIWindow
{
    public const int MaxInputLength = 2000;

    private ScrollView list = null!;
    private InputField field = null!;
    private InputField email = null!;
    private Button send = null!;
    /// <summary>
    /// Frames left until the list scrolls to its end; zero means that no scroll is due.
    /// </summary>
    private int framesToEnd;
    /// <summary>
    /// True from the start of a request until its answer or failure, so that a second click or
    /// Return cannot send the message twice.
    /// </summary>
    private bool isSending;

    // Where she writes on when the notice has gone.
    private InputField? asked;

    private static ContactUsModel Model => ContactUsModel.Instance;

    protected abstract ContactUsCell MakeCell(GameObject node, bool isHers);

    protected virtual void Preview(string text) { }

    protected override void PrivateAwake()
    {
        list = GetItem<ScrollView>($"{style.Root}/MidImage/CoinsEnough/Scroll View");
        field = GetItem<InputField>($"{style.Writer}/InputField");
        email = GetItem<InputField>($"{style.Root}/mail/InputField");
        field.Limit = MaxInputLength;
        field.Next = email;
        email.Next = field;
        field.Changed += OnChangeInputField;
        field.Submitted += () =>
        {
            // Return that is held down, or pressed twice, has just sent everything.
            if (field.Text.Length > 0)
                OnClickSendButton();
            else
                field.Focus();
        };
        field.Cancelled += () => OnBackKey();
        email.Submitted += field.Focus;
        BindClick($"{style.Root}/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        send = BindClick($"{style.Writer}/UpgradeButton", OnClickSendButton, "sfx_ui_Common_ClickButton");
        send.Careful = true;
        // The second half of a double click sends nothing, and she goes on writing.
        send.Node.Listen()
            .On(PointerKind.Down, press =>
            {
                if (press.IsLeftOver)
                    field.Focus();
            });
        // Sets the counter to 0/2000 and greys the button before anything is typed. It needs the
        // send button, so it must stay after the binding.
        OnChangeInputField("");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        email.Text = Model.GetSubscribeEmailAddress();
        field.Focus();
        Tweens.Delay(0, ReloadUi, Node);
    }

    protected override void OnReloadWindow()
    {
        asked?.Focus();
        asked = null;
    }

    protected override void Tick(float dt)
    {
        if (framesToEnd == 0)
            return;
        // With a value of 2, the first tick leaves 1 and the second reaches 0 and scrolls. Each
        // new row starts the count again, so a whole list scrolls once.
        framesToEnd--;
        if (framesToEnd == 0)
            list.Normalised = Vector2.Zero;
    }

    private void ReloadUi()
    {
        style.Waiting.OpenWindow(timeOut: 10);
        Model.GetMessageList(
            () =>
            {
                style.Waiting.CloseWindow();
                ShowList();
            },
            () => style.Waiting.CloseWindow()
        );
    }

    private void ShowList()
    {
        // The mark goes as soon as the list has arrived, even if the window was closed meanwhile.
        RedPointCenter.Instance.Set(ContactUsModel.RedDot, 0);
        if (!mIsOpen)
            return;
        // Shown first and hidden by AddCell with the first row, so it stays when the list is empty
        // or holds only messages of other types.
        GetItem($"{style.Root}/MidImage/Empty").Active = true;
        list.Content!.DestroyChildren();
        foreach (var message in Model.MessageList!.Messages)
            AddCell(message);
    }

    private void AddCell(UserComplainMessage message)
    {
        var path = message.MessageType switch
        {
            MessageType.Complain => style.MyCell,
            MessageType.Reply => style.OtherCell,
            _ => null,
        };
        if (path is null)
            return;
        // Whose row it is follows from the path, so the two paths of a Style must differ.
        MakeCell(GameObject.Instantiate(Resources.Load<GameObject>(path)!, list.Content), isHers: path == style.MyCell)
            .Show(message);
        GetItem($"{style.Root}/MidImage/Empty").Active = false;
        // The list is scrolled to its end only when the new row has been laid out.
        framesToEnd = style.FramesToEnd;
    }

    private void OnChangeInputField(string text)
    {
        // Characters outside the basic plane, such as most emoji, are stored as two surrogates,
        // and both are dropped: "a😀b" becomes "ab". The lines below read field.Text, not the
        // argument, to count what is left.
        if (text.Any(char.IsSurrogate))
            field.Text = string.Concat(text.Where(static letter => !char.IsSurrogate(letter)));
        GetItem<Label>("Text", field.Node).Text = $"{field.Text.Length}/{MaxInputLength}";
        Preview(field.Text);
        // The grey button still works: it says what is missing.
        Answers.ShowReady(send.Node, field.Text.Length > 0);
    }

    private void OnClickSendButton()
    {
        if (isSending || IsClosing)
            return;
        // The text is checked before the address. An empty address is accepted; only one that is
        // filled in and malformed holds the message back.
        if (field.Text.Length == 0)
            AskFor(field, "UI_contactus_panel_input_popup_text");
        else if (email.Text.Length > 0 && !CommonUtils.IsEmail(email.Text))
            AskFor(email, "UI_contactus_panel_email_err_text");
        else
            Send();
    }

    private void AskFor(InputField missing, string text)
    {
        // Remembered until OnReloadWindow gives this field the focus again and clears it.
        asked = missing;
        CommonUtils.Tell(text);
    }

    private void Send()
    {
        var common = StorageManager.Instance.GetStorage<StorageCommon>();
        // The address typed here is kept only when none is stored; an existing one is not
        // overwritten, though the message carries the typed one.
        if (string.IsNullOrEmpty(common.Email) && email.Text.Length > 0)
            common.Email = email.Text;
        isSending = true;
        style.Waiting.OpenWindow(timeOut: 30);
        Model.SenMyMessage(email.Text, field.Text, OnSent, () =>
        {
            EndSending();
            if (mIsOpen)
                AskFor(field, "UI_contactus_panel_send_err_text");
        });
    }

    private void OnSent()
    {
        // Comes before the check for an open window, since the waiting screen must close and the
        // flag must clear in either case.
        EndSending();
        if (!mIsOpen)
            return;
        field.Text = "";
        field.Focus();
        AddCell(Model.TempSendMessage!);
    }

    private void EndSending()
    {
        isSending = false;
        style.Waiting.CloseWindow();
    }

    /// <summary>The differences between the hotel's window and the card game's.</summary>
    /// <param name="FramesToEnd">After so many frames the conversation stands at its newest message.</param>
    public sealed record Style(
        string Root,
        string Writer,
        string MyCell,
        string OtherCell,
        WaitingManager Waiting,
        int FramesToEnd = 2
    );
}
