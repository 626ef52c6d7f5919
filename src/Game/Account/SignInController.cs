/*
 * Collects a name and a password for one SignInQuestion and answers it when the window closes.
 * Open hands over the question, together with a waiting window that has given way, and
 * OnOpenWindow keeps both. Submit makes the account and closes; OnCloseWindow then gives the
 * answer, which is null if the player left without submitting.
 */
using Engine.UI;
using Game.Common;
using Game.UI;
using Protocol;
using Sdk.Plugins;

namespace Game.Account;

/// <summary>Asks for the name and the password of an account. Unknown ones make a new account.</summary>
[WindowPath(Path)]
public sealed class SignInController : UIWindow
{
    public const string Path = "Osk3UI/AppleLogin/SignIn";

    private const int ShortestPassword = 6;

    private InputField name = null!;
    private InputField password = null!;
    /// <summary>
    /// The field that was edited last; Tick gives the focus back to it.
    /// </summary>
    private InputField typedIn = null!;
    private Button signIn = null!;
    private SignInQuestion? question;
    private StandInAccount? account;
    private WaitingManager? waited;

    public static bool IsOpenWindow => UIManager.Instance.IsWindowOpen(Path);

    public static void Open(SignInQuestion question)
    {
        // The order matters: OnOpenWindow reads the question first and looks for the waiting
        // window at index 1.
        object[] asked = WaitingManager.GiveWay() is { } waited ? [question, waited] : [question];
        UIManager.Instance.OpenWindow(Path, asked);
    }

    protected override void PrivateAwake()
    {
        BindClick("Root/Back/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        signIn = BindClick("Root/SignInButton", Submit);
        name = GetItem<InputField>("Root/Name/Field");
        password = GetItem<InputField>("Root/Password/Field");
        name.Next = password;
        password.Next = name;
        foreach (var field in new[] { name, password })
        {
            field.Changed += _ => Refresh();
            field.Finished += _ => typedIn = field;
            field.Cancelled += () => OnBackKey();
        }
        name.Submitted += password.Focus;
        password.Submitted += Submit;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Without a question the field stays null, and Tick and Submit then do nothing.
        if (!Read(objs, out SignInQuestion asked))
            return;
        question = asked;
        waited = Optional<WaitingManager>(objs, 1);
        GetItem<Label>("Root/Back/Ribbon/Title").Key =
            asked.Service == StandInAccount.Social ? "UI_account_social" : "UI_account_second";
        Refresh();
        typedIn = name;
        name.Focus();
    }

    // The field keeps the focus after a stray tap or an early Return, because there is nothing else to do here.
    protected override void Tick(float dt)
    {
        if (question is not null && !IsClosing && !name.HasFocus && !password.HasFocus && IsOnTop)
            typedIn.Focus();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        var asked = Once.Take(ref question);
        // The waiting window returns only when there is an account to sign in with, and before the
        // answer sets that work going.
        if (account is not null)
            waited?.OpenWindow(timeOut: 30, delayTime: 0.3f);
        asked?.Answer(account);
    }

    /// <summary>
    /// A name of spaces counts as empty. The password is counted as typed: five characters are too
    /// few, six are enough.
    /// </summary>
    private bool IsFilledIn => name.Text.Trim().Length > 0 && password.Text.Length >= ShortestPassword;

    private void Refresh() => Answers.ShowReady(signIn.Node, IsFilledIn);

    private void Submit()
    {
        // Return in the password field comes here too, whatever the button shows, so the
        // conditions are tested again. IsClosing stops a second submit while the window goes away.
        if (!IsFilledIn || IsClosing || question is null)
            return;
        // Must be set before Close, because OnCloseWindow takes the answer from this field.
        account = StandInAccount.Of(question.Service, name.Text, password.Text);
        Close();
    }
}
