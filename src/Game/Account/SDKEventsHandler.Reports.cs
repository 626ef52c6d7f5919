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
    private const string SizeRequest = "head_";

    private static HotelBI Statistics => HotelBI.Instance;

    private static void HearReports()
    {
        On<ProfileFetchedEvent>(static _ => Statistics.SendGameEvent(GameEventGetProfileFinish));
        On<ProfileResolvedEvent>(static resolved => Statistics.SendGameEvent(GameEventResolveProfile, $"{resolved.Server}"));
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
            if (int.TryParse(changed.OldVersion, out var before) && int.TryParse(changed.NewVersion, out var now) && before < now)
                NewVersionModel.Instance.Check(now);
        });
        On<ConfirmWindowEvent>(static asked =>
            CommonUtils.OpenCommonConfirmWindow(
                new NoticeUIData
                {
                    DescString = asked.DescString,
                    HasOkButton = asked.HasOkButton,
                    OKCallback = asked.OKCallback,
                    OKButtonText = asked.OKButtonText,
                    HasCloseButton = asked.HasCloseButton,
                    HasCancelButton = asked.HasCancelButton,
                    CancelCallback = asked.CancelCallback,
                    CancelButtonText = asked.CancelButtonText,
                }
            )
        );

        static void On<T>(Action<T> react)
            where T : class => EventManager.Instance.Subscribe<T>(report => MainThread.Post(() => react(report)));
    }

    private static void AskForPassword()
    {
        Preferences.SetInt(AccountManager.ReauthKey, 1);
        Whereabouts.Restart();
    }

    private static void OnCheckUpdate(CheckUpdateEvent check)
    {
        switch (check.Type)
        {
            case CHECK_UPDATE_EVENT_TYPE_START:
                Statistics.SendGameEvent(GameEventCheckUpdateStart);
                break;
            case CHECK_UPDATE_EVENT_TYPE_FINISH:
                Statistics.SendGameEvent(GameEventCheckUpdateFinish, $"{check.UpdateResult}");
                break;
            case CHECK_UPDATE_EVENT_TYPE_FAILURE:
                Statistics.SendGameEvent(GameEventCheckUpdateFailure, check.Errno);
                break;
        }
    }

    private static void OnDownload(DownloadFileEvent file)
    {
        var isSize = file.Stage.StartsWith(SizeRequest, StringComparison.Ordinal);
        var stage = isSize ? file.Stage[SizeRequest.Length..] : file.Stage;
        var name = isSize ? "head" + file.Name : file.Name;
        var bytes = $"{file.BytesDownloaded}";
        switch (stage)
        {
            case "start":
                Statistics.SendGameEvent(GameEventDownloadStart, name, bytes, file.Data);
                break;
            case "finish":
                Statistics.SendGameEvent(GameEventDownloadFinish, name, bytes, file.Data);
                break;
            case "failure":
                Statistics.SendGameEvent(GameEventDownloadFailure, name, bytes, file.Data);
                break;
            case "timeout" or "abort":
                Statistics.SendGameEvent(GameEventDownloadFailure, name, bytes, stage);
                break;
            case "DiskFullException" when !isSize:
                TellDiskFull();
                break;
        }
        // Sent once for many files.
        if (file.Stage == "finish")
            DelayActionManager.Instance.DebounceInMainThread("DownloadFinish", 1000, static () =>
                EventDispatcher.Queue(new DownloadFinishEvent())
            );
    }

    private static void TellDiskFull() => CommonUtils.Tell("UI_storagefull_notice_text");
}
