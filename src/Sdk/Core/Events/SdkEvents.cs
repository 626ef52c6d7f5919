using System.Collections.Specialized;
using Protocol;

namespace Sdk.Core;

// Events that the services send to the game through the EventManager. What they tell is set by their Data.

/// <summary>The player signed in.</summary>
public sealed class LoginEvent : Subject<LoginEvent>;

/// <summary>The player signed in on another device, and is signed out here.</summary>
public sealed class AccountLoginOtherDeviceEvent : Subject<AccountLoginOtherDeviceEvent>
{
    public AccountLoginOtherDeviceEvent Data() => this;
}

/// <summary>The friends service no longer knows the player: the game asks her whether to sign in there again.</summary>
public sealed class ReauthFacebookAccessTokenComfirmEvent : Subject<ReauthFacebookAccessTokenComfirmEvent>;

/// <summary>The friends service shows the player its sign-in again.</summary>
public sealed class ReauthFacebookAccessTokenPopEvent : Subject<ReauthFacebookAccessTokenPopEvent>;

/// <summary>The player has signed in to the friends service again.</summary>
public sealed class ReauthFacebookAccessTokenSuccessEvent : Subject<ReauthFacebookAccessTokenSuccessEvent>;

/// <summary>The friends service did not answer, or the player refused.</summary>
public sealed class ReauthFacebookAccessTokenFailureEvent : Subject<ReauthFacebookAccessTokenFailureEvent>;

/// <summary>The permission to read the player's list of friends has run out.</summary>
public sealed class ReauthFacebookDataAccessPopEvent : Subject<ReauthFacebookDataAccessPopEvent>;

/// <summary>The list of friends may be read again.</summary>
public sealed class ReauthFacebookDataAccessSuccessEvent : Subject<ReauthFacebookDataAccessSuccessEvent>;

/// <summary>The list of friends stays closed.</summary>
public sealed class ReauthFacebookDataAccessFailureEvent : Subject<ReauthFacebookDataAccessFailureEvent>;

/// <summary>The server has made a profile for this player.</summary>
public sealed class ProfileCreatedEvent : Subject<ProfileCreatedEvent>;

/// <summary>The server's profile has arrived.</summary>
public sealed class ProfileFetchedEvent : Subject<ProfileFetchedEvent>;

/// <summary>The server's profile and the save have both changed, so the player has to choose.</summary>
public sealed class ProfileConflictEvent : Subject<ProfileConflictEvent>
{
    public Profile? ServerProfile;

    public ProfileConflictEvent Data(Profile? profile)
    {
        ServerProfile = profile;
        return this;
    }
}

/// <summary>The server's profile has replaced the local one; Clear when it belongs to no player yet.</summary>
public sealed class ProfileReplacedEvent : Subject<ProfileReplacedEvent>
{
    public bool clear;

    public ProfileReplacedEvent Data(bool clear)
    {
        this.clear = clear;
        return this;
    }
}

/// <summary>The local and the server's profile are the same again; Server when the server's was taken.</summary>
public sealed class ProfileResolvedEvent : Subject<ProfileResolvedEvent>
{
    public bool server;

    public ProfileResolvedEvent Data(bool server)
    {
        this.server = server;
        return this;
    }
}

/// <summary>The socket to the server is connected.</summary>
public sealed class SocketIOConnected : Subject<SocketIOConnected>;

/// <summary>The socket to the server was disconnected; it connects again by itself.</summary>
public sealed class SocketIODisconnected : Subject<SocketIODisconnected>;

/// <summary>The socket to the server has failed.</summary>
public sealed class SocketIOError : Subject<SocketIOError>;

/// <summary>The store is ready to sell.</summary>
public sealed class IAPInitialized : Subject<IAPInitialized>;

/// <summary>A purchase is paid for and waits to be verified and granted.</summary>
public sealed class UnfulfilledPaymentPending : Subject<UnfulfilledPaymentPending>
{
    public Network.UnfulfilledPayment? data;

    public UnfulfilledPaymentPending Data(Network.UnfulfilledPayment? data)
    {
        this.data = data;
        return this;
    }
}

/// <summary>Another version of the program has opened this save.</summary>
public sealed class NativeVersionChanged : Subject<NativeVersionChanged>
{
    public string? OldVersion;
    public string? NewVersion;

    public NativeVersionChanged Data(string? oldVersion, string? newVersion)
    {
        OldVersion = oldVersion;
        NewVersion = newVersion;
        return this;
    }
}

/// <summary>The server's settings were taken over.</summary>
public sealed class ConfigHubUpdatedEvent : Subject<ConfigHubUpdatedEvent>;

/// <summary>A video could not be loaded.</summary>
public sealed class AdsLoadFailEvent : Subject<AdsLoadFailEvent>
{
    public AdsLoadFailEvent Data() => this;
}

/// <summary>The check for a newer program was started, answered, or failed with an error.</summary>
public sealed class CheckUpdateEvent : Subject<CheckUpdateEvent>
{
    public CheckUpdateEventType checkUpdateEventType;
    public AppUpdateResult updateResult;
    public string? errno;

    public CheckUpdateEvent Data(CheckUpdateEventType checkUpdateEventType, AppUpdateResult result, string? errno)
    {
        this.checkUpdateEventType = checkUpdateEventType;
        updateResult = result;
        this.errno = errno;
        return this;
    }

    public enum CheckUpdateEventType
    {
        CHECK_UPDATE_EVENT_TYPE_START = 0,
        CHECK_UPDATE_EVENT_TYPE_FINISH = 1,
        CHECK_UPDATE_EVENT_TYPE_FAILURE = 2,
    }
}

/// <summary>Whether this program is the newest, should be replaced, or must be.</summary>
public enum AppUpdateResult
{
    Newest = 0,
    Suggested = 1,
    Force = 2,
}

/// <summary>Unused resources are about to be dropped.</summary>
public sealed class AssetCheckClearEvent : Subject<AssetCheckClearEvent>;

/// <summary>A download has made progress: "finish", or the error that stopped it.</summary>
public sealed class DownloadFileEvent : Subject<DownloadFileEvent>
{
    public string? name;
    public string? stage;
    public string? data;
    public int bytesDownloaded;

    public DownloadFileEvent Data(string? name, string? stage, int bytesDownloaded, string? data)
    {
        this.name = name;
        this.stage = stage;
        this.data = data;
        this.bytesDownloaded = bytesDownloaded;
        return this;
    }
}

public sealed class DiskFullEvent : Subject<DiskFullEvent>;

/// <summary>The id under which the server can send messages to this installation.</summary>
public sealed class FirebaseInstanceIdReceived : Subject<FirebaseInstanceIdReceived>
{
    public string? FirebaseInstanceId;

    public FirebaseInstanceIdReceived Data(string? firebaseInstanceId)
    {
        FirebaseInstanceId = firebaseInstanceId;
        return this;
    }
}

/// <summary>The game was opened through a link.</summary>
public sealed class DeepLinkEvent : Subject<DeepLinkEvent>
{
    public string? route;
    public string? title;
    public string? content;
    public NameValueCollection? rawData;

    /// <summary>The link's parameters. Those of the three names count in small letters only.</summary>
    public DeepLinkEvent Data(NameValueCollection? nvc)
    {
        if (nvc is null)
            return this;
        foreach (var key in nvc.AllKeys)
        {
            if (key == "route")
                route = nvc[key];
            else if (key == "title")
                title = nvc[key];
            else if (key == "content")
                content = nvc[key];
        }
        rawData = nvc;
        return this;
    }
}

/// <summary>A service asks the player a question. The game shows the window for it.</summary>
public sealed class ConfirmWindowEvent : Subject<ConfirmWindowEvent>
{
    public UIData? UiData;

    public ConfirmWindowEvent Data(UIData? _data)
    {
        UiData = _data;
        return this;
    }

    /// <summary>The window's text and buttons.</summary>
    public sealed class UIData
    {
        public string DescString = "";
        public Action? OKCallback;
        public string? OKButtonText;
        public bool HasCancelButton;
        public Action? CancelCallback;
        public string? CancelButtonText;
        public bool HasCloseButton = true;
        public bool HasOkButton = true;
    }
}
