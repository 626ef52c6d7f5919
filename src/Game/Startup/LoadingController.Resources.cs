/*
 * Runs the loading stages that depend on a server: patching after an install over an older one,
 * the check of the app's version, the resource list with its downloads, and the files of the next
 * scene. Each stage is a coroutine that polls a result set by a callback. LoadList and Download
 * report trouble through hasFailed, which CheckNextSceneResourceVersion reads to offer a retry or
 * to go offline. Ask serves all questions to the player and returns only when one has been
 * answered.
 */
using System.Collections;
using Engine;
using Engine.Data;
using Game.Cards.Skins;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;

namespace Game.Startup;

// The stages of loading that need a server. If one fails, the player is told and can go on with what she has.
public sealed partial class LoadingController
{
    private const float SecondsForAnAnswer = 5;
    private const string RequestTimeKey = "RequestRemoteVersionTime";
    private const string UniqueIdKey = "VersionUniqueID";

    private const string BrokenDownload = "UI_download_resources_error";

    /// <summary>
    /// Cleared at the start of each attempt, then set by LoadList or Download; a coroutine has no
    /// return value to carry it.
    /// </summary>
    private bool hasFailed;

    private static VersionManager Versions => VersionManager.Instance;

    /// <summary>
    /// True until the client has been initialised. The first pass covers the whole set of bundles;
    /// later ones fetch only what the Home scene needs.
    /// </summary>
    private static bool IsFirstPass => !SceneFsm.mInstance.ClientInited;

    private static int Now => (int)Utils.GetTimeStampSeconds();

    private IEnumerator FirstRunAppCheck()
    {
        if (VersionManager.IsNeedPatchVersionAfterOverLayInstall())
        {
            // The limit counts from before the patch, and the fetch runs beside it. If the patch
            // takes 4 seconds, at most 1 is left to wait for the fetch; if it takes 6, there is no
            // wait.
            var until = Time.RealNow + SecondsForAnAnswer;
            var fetch = ChangeableConfig.Instance.FetchDataAsync(fetchImmediately: true);
            yield return Versions.PatchVersionAfterOverLayInstall();
            toProgress = PATCH_VERSION_OVER;
            while (fetch is { IsCompleted: false } && Time.RealNow < until)
                yield return null;
        }
        else
            yield return Versions.CheckInInitialPacketExport(forceExport: false);
    }

    // Asks the server whether this version is too old. If it is, the game does not go on, and says so.
    private static IEnumerator AppVersionCheck()
    {
        AppUpdateResult? result = null;
        // Skipped offline, without a link, and when the link is to the server inside the game.
        if (Versions.OfflineMode || APIManager.Instance.Link is not { IsInside: false })
            yield break;
        Versions.CheckAppVersion(answer => result = answer, SecondsForAnAnswer);
        // This loop has no limit of its own: it relies on CheckAppVersion calling back, and hands
        // the limit to it.
        while (result is null)
            yield return null;
        // Opening the update page does not end the loop, so the question is there again when the
        // player comes back. Only quitting leaves it.
        while (result == AppUpdateResult.Force && !Host.IsQuitting)
            yield return Ask("UI_update_app_desc_text", "UI_update_app_button", "UI_update_app_quit", static updates =>
            {
                if (updates && ConfigurationController.Instance.UPDATE_URL is { Length: > 0 } page)
                    Host.Device.OpenUrl(page);
                else
                    Host.Quit();
            });
    }

    private IEnumerator CheckNextSceneResourceVersion()
    {
        var asksAgain = true;
        while (asksAgain)
        {
            hasFailed = false;
            // Read before LoadList, which may make the list valid; otherwise a new list could not
            // be told from one already held.
            var hadList = Versions.IsVersionInfoValid();
            yield return LoadList();
            // Without a list, as offline, there is nothing to download.
            if (Versions.IsVersionInfoValid())
                yield return Download(isNewList: !hadList);
            if (!hasFailed)
                break;
            DownloadManager.Instance.AbortAllDownloadTask();
            // A retry goes round the loop with hasFailed cleared. The other answer ends the loop,
            // and loading goes on offline with the files at hand.
            yield return Ask(BrokenDownload, "UI_button_retry_text", "UI_button_ok", again => asksAgain = again);
            if (!asksAgain)
                Versions.StartOfflineMode();
        }
        // Mounting waits until the downloads have succeeded or been given up, and happens either
        // way.
        yield return MountedBundles.Instance.Mount();
        if (IsFirstPass)
            TrialRun.Begin();
        if (IsFirstPass && Versions.IsVersionInfoValid())
            yield return MountedBundles.Instance.Sweep();
    }

    private IEnumerator LoadList()
    {
        if (!Host.Device.IsOnline)
            Versions.StartOfflineMode();
        bool? isLoaded = null;
        Versions.LoadVersionFile(success => isLoaded = success);
        while (isLoaded is null)
            yield return null;
        // Only a callback with false counts as a failure; null means that no answer has come yet.
        hasFailed = isLoaded == false;
    }

    private IEnumerator Download(bool isNewList)
    {
        // ToDictionary throws on a repeated key, so duplicates go first: a file listed for both
        // the room and a skin is kept once.
        var listed = NeedDownloadFiles().DistinctBy(static file => file.Key).ToDictionary();
        // Some may have come before an earlier download broke off.
        var checking = ResourceServer.Instance.Aside(() => DownloadManager.FiterUpdateFiles(listed));
        yield return checking;
        var update = new BundleUpdate(checking.Result, asOne: true);
        // True at once when nothing has to be fetched; the loop below is then skipped.
        if (update.IsOver)
            SpeedUp(Hurry);
        while (!update.IsOver)
        {
            // The share moves the bar between two stages: 0.5 puts it halfway from
            // APP_VERSION_CHECK_OVER to RES_DOWNLOAD_OVER.
            if (update.ProgressOnTheWay is { } share)
                toProgress = float.Lerp(APP_VERSION_CHECK_OVER, RES_DOWNLOAD_OVER, share);
            yield return null;
        }
        if (update.Failure is not null)
        {
            // Leaves before the steps below, so a broken download neither refreshes the local
            // record nor stores the time and id.
            hasFailed = true;
            yield break;
        }
        // Fewer files to fetch than listed means that some were already there. With 10 listed and
        // 7 to fetch this runs; with 10 of 10 it does not.
        if (checking.Result.Count < listed.Count)
            Versions.RefreshRemoteToLocal(listed.Keys);
        if (IsFirstPass)
            MountedBundles.Instance.DropUnlisted(AssetBundleEnum.Whole);
        // The time and id belong to a list that became valid in this attempt; one held before
        // leaves the stored values alone.
        if (!isNewList)
            yield break;
        Preferences.SetInt(RequestTimeKey, Now);
        Preferences.SetString(UniqueIdKey, Versions.remoteVersionFile?.UniqueID ?? "");
    }

    // After the tables are read, newer windows would not fit them: those are downloaded at the next start.
    private IEnumerable<KeyValuePair<string, string>> NeedDownloadFiles()
    {
        if (IsFirstPass)
            return AssetBundleEnum.Whole.SelectMany(static group => Versions.GetUpdateFilesDict(group));
        if (NextScene != SceneType.Home)
            return [];
        // Joins what the current room needs with what the chosen card skins lack. Both may name
        // the same file; Download removes the repeats.
        var room = LevelResVisiter.Instance.GetHomeNeedDownloadRes(RoomManager.Instance.GetCurrentStorageRoomId());
        var skins = CardSkinModel.Instance.CurrentSkins.SelectMany(SkinSource.Missing);
        return room.Concat(skins).Select(static file => KeyValuePair.Create(file.key, file.md5));
    }

    // Missing files do not stop the game, which shows something else in their place.
    private IEnumerator CheckNextSceneFiles()
    {
        var asksAgain = true;
        // Looks anew on each round and ends when nothing is missing or the player declines to
        // retry.
        while (asksAgain && NextSceneResources.FindMissing(NextScene) is { Count: > 0 } missing)
        {
            Log.Warning($"{NextScene} lacks {string.Join(", ", missing)}");
            yield return Ask(BrokenDownload, "UI_button_retry_text", "UI_button_ok", again => asksAgain = again);
            // Called before the next search, so that a retry does not rest on the earlier look.
            if (asksAgain)
                NextSceneResources.LookAgain();
        }
    }

    /// <summary>Waits for another notice to go, and asks anew when one took its place.</summary>
    private static IEnumerator Ask(string question, string yes, string no, Action<bool> answered)
    {
        bool? answer = null;
        while (answer is null)
        {
            // Checked every frame: while a notice is open nothing is added, and if it goes without
            // an answer to this question, the question is opened again.
            if (!UIManager.Instance.IsWindowOpen(NoticeController.Path))
                CommonUtils.OpenCommonConfirmWindow(
                    Notice(question, yes, no, given => answer = given),
                    UIWindowType.SystemPopupTip
                );
            yield return null;
        }
        // Called once, after the loop, so the callers' actions do not run inside the button's
        // callback.
        answered(answer.Value);
    }

    /// <summary>
    /// Without a close button and with the system's back key locked, the two buttons are the ways
    /// to answer, and each passes its own value to the callback.
    /// </summary>
    private static NoticeUIData Notice(string question, string yes, string no, Action<bool> answered) =>
        new()
        {
            DescString = question,
            OKButtonText = Engine.UI.Label.Translate(yes),
            OKCallback = () => answered(true),
            HasCancelButton = true,
            CancelButtonText = Engine.UI.Label.Translate(no),
            CancelCallback = () => answered(false),
            HasCloseButton = false,
            NoTweenClose = true,
            IsLockSystemBack = true,
        };
}
