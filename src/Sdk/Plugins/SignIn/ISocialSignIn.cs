using Engine;
using Protocol;

namespace Sdk.Plugins;

/// <summary>
/// What the friends service has granted, and until when (UTC). No record: its text would carry the token into a log.
/// </summary>
public sealed class SocialToken(string text, string userId, string[] permissions, DateTime expires)
{
    public string Text => text;

    public string UserId => userId;

    public string UserName { get; init; } = "";

    public string[] Permissions => permissions;

    public DateTime Expires => expires;
}

/// <summary>How a question to the friends service ended.</summary>
public sealed record SocialResult(bool Cancelled = false, string Error = "", Dictionary<string, object?>? Values = null);

/// <summary>The friends service's own sign-in.</summary>
public interface ISocialSignIn
{
    string AppId { get; }

    bool IsInitialized { get; }

    SocialToken? Token { get; }

    /// <summary>
    /// Starts it if need be, and tells it that the game is in use. It says when its own page covers the game, and when no longer.
    /// </summary>
    void Activate(Action<bool> gameHidden);

    void LogIn(string[] permissions, bool toPublish, Action<SocialResult?> done);

    void LogOut();

    void Get(string path, Action<SocialResult> done);
}

/// <summary>The Beach Club: it grants everything, for good.</summary>
public sealed class StandInSocialSignIn : ISocialSignIn
{
    private static readonly string[] Everything = ["public_profile", "email", "publish_actions", "user_friends"];

    private readonly StandInLogin login = new(StandInAccount.Social);

    public string AppId => StandInAccount.Social;

    public bool IsInitialized { get; private set; }

    public SocialToken? Token =>
        login.Account is { } account
            ? new(account.Token, account.Id, Everything, DateTime.MaxValue) { UserName = account.Name }
            : null;

    public void Activate(Action<bool> gameHidden) => IsInitialized = true;

    public void LogIn(string[] permissions, bool toPublish, Action<SocialResult?> done) =>
        login.Ask(error => done(error.err == SDKError.UserCanceled ? new(Cancelled: true) : new(Error: error.errmsg ?? "")));

    public void LogOut() => login.Forget();

    public void Get(string path, Action<SocialResult> done) =>
        MainThread.Post(() => done(new(Values: new() { ["name"] = login.Account?.Name })));
}
