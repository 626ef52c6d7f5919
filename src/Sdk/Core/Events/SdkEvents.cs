using System.Collections.Specialized;
using Protocol;

namespace Sdk.Core;

// Events that the services send to the game through the EventManager. Their data is in their properties.

/// <summary>The player signed in.</summary>
public sealed record LoginEvent;

/// <summary>The player signed in on another device, and is signed out here.</summary>
public sealed record AccountLoginOtherDeviceEvent;

/// <summary>The friends service no longer knows the player: the game asks her whether to sign in there again.</summary>
public sealed record ReauthFacebookAccessTokenComfirmEvent;

/// <summary>The friends service shows the player its sign-in again.</summary>
public sealed record ReauthFacebookAccessTokenPopEvent;

/// <summary>The player has signed in to the friends service again.</summary>
public sealed record ReauthFacebookAccessTokenSuccessEvent;

/// <summary>The friends service did not answer, or the player refused.</summary>
public sealed record ReauthFacebookAccessTokenFailureEvent;

/// <summary>The permission to read the player's list of friends has run out.</summary>
public sealed record ReauthFacebookDataAccessPopEvent;

/// <summary>The list of friends may be read again.</summary>
public sealed record ReauthFacebookDataAccessSuccessEvent;

/// <summary>The list of friends stays closed.</summary>
public sealed record ReauthFacebookDataAccessFailureEvent;

/// <summary>The server has made a profile for this player.</summary>
public sealed record ProfileCreatedEvent;

/// <summary>The server's profile has arrived.</summary>
public sealed record ProfileFetchedEvent;

/// <summary>The server's profile and the save have both changed, so the player has to choose.</summary>
public sealed record ProfileConflictEvent(Profile ServerProfile);

/// <summary>The server's profile has replaced the local one; Clear when it belongs to no player yet.</summary>
public sealed record ProfileReplacedEvent(bool Clear);

/// <summary>The local and the server's profile are the same again; Server when the server's was taken.</summary>
public sealed record ProfileResolvedEvent(bool Server);

/// <summary>The socket to the server is connected.</summary>
public sealed record SocketIOConnected;

/// <summary>The socket to the server was disconnected; it connects again by itself.</summary>
public sealed record SocketIODisconnected;

/// <summary>The socket to the server has failed.</summary>
public sealed record SocketIOError;

/// <summary>The store is ready to sell.</summary>
public sealed record IAPInitialized;

/// <summary>A purchase is paid for and waits to be verified and granted.</summary>
public sealed record UnfulfilledPaymentPending(Network.UnfulfilledPayment Payment);

/// <summary>Another version of the program has opened this save.</summary>
public sealed record NativeVersionChanged(string OldVersion, string NewVersion);

/// <summary>The server's settings were taken over.</summary>
public sealed record ConfigHubUpdatedEvent;

/// <summary>A video could not be loaded.</summary>
public sealed record AdsLoadFailEvent;

/// <summary>The check for a newer program was started, answered, or failed with an error.</summary>
public sealed record CheckUpdateEvent(
    CheckUpdateEvent.CheckUpdateEventType Type,
    AppUpdateResult UpdateResult = default,
    string? Errno = null
)
{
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
public sealed record AssetCheckClearEvent;

/// <summary>A download has made progress: "finish", or the error that stopped it.</summary>
public sealed record DownloadFileEvent(string Name, string Stage, int BytesDownloaded, string Data);

/// <summary>The disk is full.</summary>
public sealed record DiskFullEvent;

/// <summary>The id under which the server can send messages to this installation.</summary>
public sealed record FirebaseInstanceIdReceived(string FirebaseInstanceId);

/// <summary>The game was opened through a link; the names of its parameters are in small letters.</summary>
public sealed record DeepLinkEvent(NameValueCollection? RawData)
{
    public string? Route => Find("route");

    public string? Title => Find("title");

    public string? Content => Find("content");

    // The look-up alone would also find a name in other letter case.
    private string? Find(string name) => RawData?.AllKeys.Contains(name, StringComparer.Ordinal) == true ? RawData[name] : null;
}

/// <summary>A service asks the player a question. The game shows the window for it.</summary>
public sealed record ConfirmWindowEvent
{
    public string DescString { get; init; } = "";

    public string? OKButtonText { get; init; }

    public string? CancelButtonText { get; init; }

    public Action? OKCallback { get; init; }

    public Action? CancelCallback { get; init; }

    public bool HasOkButton { get; init; } = true;

    public bool HasCancelButton { get; init; }

    public bool HasCloseButton { get; init; } = true;
}
