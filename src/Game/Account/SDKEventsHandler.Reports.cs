/*
 * Turns what the services report into statistics, notices and follow-up checks. HearReports runs
 * from Awake and makes the subscriptions; its local function On wraps each reaction in a post to
 * the main thread, so a reaction may open windows but runs later than the event that caused it.
 * Update checks and downloads have their own methods, because there the kind of event decides what
 * is sent.
 */
using Engine;
using Engine.Data;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using static Protocol.BiEventQuillane.Types.GameEventType;
using static Sdk.Core.CheckUpdateEvent.CheckUpdateEventType;

namespace Game.Account;

// Handles the events that services send from any thread; each is passed on in the next frame.
public sealed partial class SDKEventsHandler
{
    /// <summary>
    /// Marks the stages of a request that asks only for a file's size, such as "head_start".
    /// </summary>
    private const string SizeRequest = "head_";

    private static HotelBI Statistics => HotelBI.Instance;

    private static void HearReports()
    {
        On<ProfileFetchedEvent>(static _ => Statistics.SendGameEvent(GameEventGetProfileFinish));
        On<ProfileResolvedEvent>(static resolved => Statistics.SendGameEvent(GameEventResolveProfile, $"{resolved.server}"));
        On<CheckUpdateEvent>(OnCheckUpdate);
        On<DownloadFileEvent>(OnDownload);
        On<FirebaseInstanceIdReceived>(static _ => ChangeableConfig.Instance.FetchDataAsync(fetchImmediately: false));
        On<ReauthFacebookAccessTokenComfirmEvent>(static _ =>
            CommonUtils.OpenCommonConfirmWindow(
                new NoticeUIData
                {
                    DescString = "UI_fb_accesstoken_ru_pwchange_text",
                    HasCloseButton = false,
                    OKCallback = AskForPassword,
                }
            )
        );
        On<DiskFullEvent>(static _ => TellDiskFull());
        On<NativeVersionChanged>(static changed =>
        {
            // Both versions must be whole numbers and the new one higher: "120" to "125" checks
            // 125, while an equal, lower, missing or dotted version such as "1.2" is passed over.
            if (int.TryParse(changed.OldVersion, out var before) && int.TryParse(changed.NewVersion, out var now) && before < now)
                NewVersionModel.Instance.Check(now);
        });
        On<ConfirmWindowEvent>(static asked =>
        {
            // A request without data opens no window.
            if (asked.UiData is not { } data)
                return;
            // The settings are copied one by one, so a further setting in the event's data reaches
            // the window only if it is added here too.
            CommonUtils.OpenCommonConfirmWindow(
                new NoticeUIData
                {
                    DescString = data.DescString,
                    OKCallback = data.OKCallback,
                    OKButtonText = data.OKButtonText,
                    HasCloseButton = data.HasCloseButton,
                    HasCancelButton = data.HasCancelButton,
                    CancelCallback = data.CancelCallback,
                    CancelButtonText = data.CancelButtonText,
                }
            );
        });

        static void On<T>(Action<T> react)
            where T : Subject<T>, new() => EventManager.Instance.Subscribe<T>(report => MainThread.Post(() => react(report)));
    }

    private static void AskForPassword()
    {
        // Saved before the restart, so that the flag is already set when the game begins again.
        Preferences.SetInt(AccountManager.ReauthKey, 1);
        Whereabouts.Restart();
    }

    private static void OnCheckUpdate(CheckUpdateEvent check)
    {
        switch (check.checkUpdateEventType)
        {
            case CHECK_UPDATE_EVENT_TYPE_START:
                Statistics.SendGameEvent(GameEventCheckUpdateStart);
                break;
            case CHECK_UPDATE_EVENT_TYPE_FINISH:
                Statistics.SendGameEvent(GameEventCheckUpdateFinish, $"{check.updateResult}");
                break;
            case CHECK_UPDATE_EVENT_TYPE_FAILURE:
                Statistics.SendGameEvent(GameEventCheckUpdateFailure, check.errno);
                break;
        }
    }

    /// <summary>
    /// The stage may carry the prefix of a size request. For "head_failure" of "a.zip" the stage
    /// becomes "failure" and the name "heada.zip", so both kinds share the cases below yet stay
    /// apart in the statistics. The queued DownloadFinishEvent looks at the untouched stage, so
    /// "head_finish" does not cause it.
    /// </summary>
    private static void OnDownload(DownloadFileEvent file)
    {
        // A missing stage becomes empty text, which matches no case and sends nothing.
        var stage = file.stage ?? "";
        var isSize = stage.StartsWith(SizeRequest, StringComparison.Ordinal);
        stage = isSize ? stage[SizeRequest.Length..] : stage;
        var name = isSize ? "head" + file.name : file.name;
        var bytes = $"{file.bytesDownloaded}";
        switch (stage)
        {
            case "start":
                Statistics.SendGameEvent(GameEventDownloadStart, name, bytes, file.data);
                break;
            case "finish":
                Statistics.SendGameEvent(GameEventDownloadFinish, name, bytes, file.data);
                break;
            case "failure":
                Statistics.SendGameEvent(GameEventDownloadFailure, name, bytes, file.data);
                break;
            // These two count as failures as well; the stage takes the place of the data, so that
            // the statistics can tell them from a plain failure.
            case "timeout" or "abort":
                Statistics.SendGameEvent(GameEventDownloadFailure, name, bytes, stage);
                break;
            // Only the download itself tells the player; "head_DiskFullException" matches no case
            // and passes silently.
            case "DiskFullException" when !isSize:
                TellDiskFull();
                break;
        }
        // Sent once for many files.
        if (file.stage == "finish")
            DelayActionManager.Instance.DebounceInMainThread("DownloadFinish", 1000, static () =>
                EventDispatcher.Queue(new DownloadFinishEvent())
            );
    }

    private static void TellDiskFull() => CommonUtils.Tell("UI_storagefull_notice_text");
}
