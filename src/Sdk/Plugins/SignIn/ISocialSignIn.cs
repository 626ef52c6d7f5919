using Engine;
using Protocol;

namespace Sdk.Plugins;

/// <summary>
/// The permissions of the friends service, and when they end (UTC). It is no record, because a record's text would bring the
/// token into a log.
/// </summary>
public sealed class SocialToken(string text, string userId, string[] permissions, DateTime expires)
{
    public string Text => text;

    public string UserId => userId;

    public string[] Permissions => permissions;

    public DateTime Expires => expires;
}

/// <summary>The result of a request to the friends service.</summary>
public sealed record SocialResult(bool Cancelled = false, string Error = "", Dictionary<string, object?>? Values = null);

/// <summary>The friends service's own sign-in.</summary>
public interface ISocialSignIn
{
    string AppId { get; }

    bool IsInitialized { get; }

    SocialToken? Token { get; }

    /// <summary>
    /// Starts the service if necessary, and tells it that the game is in use. Calls back when the service's page begins or ends
    /// to cover the game.
    /// </summary>
    void Activate(Action<bool> gameHidden);

    void LogIn(string[] permissions, bool toPublish, Action<SocialResult?> done);

    void LogOut();

    void Get(string path, Action<SocialResult> done);
}

/// <summary>The Beach Club: it grants all permissions, and they never end.</summary>
public sealed class StandInSocialSignIn : ISocialSignIn
{
    private static readonly string[] Everything = ["public_profile", "email", "publish_actions", "user_friends"];

    private readonly StandInLogin login = new(StandInAccount.Social);

    public string AppId => StandInAccount.Social;

    public bool IsInitialized { get; private set; }

    public SocialToken? Token =>
        login.Account is { } account ? new(account.Token, account.Id, Everything, DateTime.MaxValue) : null;

    public void Activate(Action<bool> gameHidden) => IsInitialized = true;

    public void LogIn(string[] permissions, bool toPublish, Action<SocialResult?> done) =>
        login.Ask(error => done(error.err == SDKError.UserCanceled ? new(Cancelled: true) : new(Error: error.errmsg ?? "")));

    public void LogOut() => login.Forget();

    public void Get(string path, Action<SocialResult> done) =>
        MainThread.Post(() => done(new(Values: new() { ["name"] = login.Account?.Name })));
}
