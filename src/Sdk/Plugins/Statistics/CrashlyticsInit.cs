/*
 * Connects the game to the vendor's services once their dependencies have been checked. Start
 * begins the check, and OnChecked subscribes to the vendor's events and marks the services as
 * initialized. Update then polls each frame for what can't be done at once: giving the vendor the
 * player's id, and sending a new push token to the game server. OnTokenReceived asks for the
 * latter by raising tokenUpdated.
 */
using Engine;
using Engine.Animation;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Sdk.Plugins;

/// <summary>
/// Starts the vendor's services, tells them the player's id, and tells the game server where to send push messages.
/// </summary>
public sealed class CrashlyticsInit : Component
{
    private const int RetrySeconds = 10;

    private bool userIdSet;
    /// <summary>
    /// True while a token waits to be sent; it stays so until there is both a login and a network.
    /// </summary>
    private bool tokenUpdated;

    private static IBackEnd Vendor => SDK.GetInstance().BackEnd;

    /// <summary>
    /// Null while there is no such storage, so users must allow for that.
    /// </summary>
    private static StorageCommon? Saved => StorageManager.Instance.TryGetStorage<StorageCommon>();

    /// <summary>Calls back after so many seconds of the game's time.</summary>
    public void waitAndRun(int seconds, Action? cb) => Tweens.Delay(seconds, () => cb?.Invoke(), Node);

    protected override void Start() => Vendor.CheckAndFixDependencies(status => MainThread.Post(() => OnChecked(status)));

    protected override void Update(float dt)
    {
        // The id may be known before or after the services are ready, hence the test in each frame
        // until both are there.
        if (!userIdSet && FirebaseState.Instance.Initialized && Saved is { PlayerId: > 0 } saved)
        {
            userIdSet = true;
            Vendor.SetUserId($"{saved.PlayerId}");
        }
        if (!tokenUpdated || !AccountManager.Instance.HasLogin || !APIManager.Instance.HasNetwork)
            return;
        // Cleared before sending, or the next frame would send again. A failure raises it after
        // ten seconds, and the retry reads the token afresh from the save.
        tokenUpdated = false;
        APIManager.Instance.Send<CBindFirebase, SBindFirebase>(
            new() { FirebaseInstanceId = Saved?.FirebaseInstanceId ?? "" },
            static _ => Log.Info("new firebase token sent to server"),
            (_, _, _) =>
            {
                Log.Info("new firebase token sent to server failed, retrying");
                waitAndRun(RetrySeconds, () => tokenUpdated = true);
            }
        );
    }

    private void OnChecked(DependencyStatus status)
    {
        Log.Info($"Firebase CheckAndFixDependenciesAsync() : {status}");
        // On failure nothing is subscribed and Initialized is not set here, so no token arrives
        // through this component.
        if (status != DependencyStatus.Available)
        {
            Log.Error($"Could not resolve all Firebase dependencies: {status}");
            return;
        }
        // Moved to the main thread, where Update reads the same flag and save.
        Vendor.TokenReceived += token => MainThread.Post(() => OnTokenReceived(token));
        Vendor.MessageReceived += static message => Log.Info($"Firebase Received a new message: {message}");
        Vendor.DynamicLink += static link =>
        {
            Log.Info($"Received dynamic link {link}");
            EventManager.Instance.Trigger<DeepLinkEvent>().Data(Utils.ParseQueryString(link.Query)).TriggerInMainThread();
        };
        FirebaseState.Instance.Initialized = true;
        ChangeableConfig.Instance.FetchDataAsync(fetchImmediately: false);
    }

    private void OnTokenReceived(string token)
    {
        EventManager.Instance.Trigger<FirebaseInstanceIdReceived>().Data(token).Trigger();
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.FirebaseIdUpdated, token);
        // Stored before the flag is raised, because Update takes the token from the save.
        Saved?.FirebaseInstanceId = token;
        tokenUpdated = true;
    }
}
