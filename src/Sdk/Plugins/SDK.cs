using Engine;
using Protocol;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>The services that on a phone come from other companies. Here each is a stand-in of our own; a test puts in another.</summary>
public sealed class SDK : Singletion<SDK>
{
    public SDK()
    {
        loginService = new StandInLogin(StandInAccount.Social, loginDispatcher);
        AppleLoginService = new StandInLogin(StandInAccount.Second, AppleLoginDispatcher);
    }

    /// <summary>Hears what is tracked: the event's name and its details as JSON.</summary>
    public event Action<(string Name, string Info)>? Tracked;

    public UserLoginDispatcher loginDispatcher { get; } = new();

    public UserLoginDispatcher AppleLoginDispatcher { get; } = new();

    /// <summary>The sign-in with friends.</summary>
    public IUserLogin loginService { get; set; }

    /// <summary>The second sign-in; null where there is none.</summary>
    public IUserLogin? AppleLoginService { get; set; }

    public ISocialNetwork SocialNetwork { get; set; } = new StandInSocialNetwork();

    /// <summary>The game's window in which the player names her account.</summary>
    public Action<SignInQuestion>? AskSignIn { get; set; }

    public static SDK GetInstance() => Instance;

    /// <summary>Tells attribution and vendor statistics of an event.</summary>
    public void TrackEvent(string name, string info = "{}") => Tracked.Run((name, info));
}
