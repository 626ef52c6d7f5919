/*
 * Gets the version file for a pass and words the question after a failed download.
 * TryLoadVersionFile either waits for the server or reports success at once with the local copy,
 * and then a background fetch decides whether that copy may stand in again.
 */
using System.Collections;
using Engine.Data;
using Game.UI;
using Sdk.Assets;

namespace Game.Startup;

public sealed partial class LoadingController
{
    /// <summary>
    /// Loads the version files, but lets the local one stand in for the server's for six hours and checks that behind the scenes.
    /// </summary>
    public static void TryLoadVersionFile(Action<bool> onComplete)
    {
        const int SecondsTrusted = 21600;
        const int SecondsFresh = 600;
        Versions.StartRoutine(Load());

        IEnumerator Load()
        {
            // Noted before the local file is loaded, because it later decides whether a background
            // fetch follows.
            var isFresh = Versions.IsVersionInfoValid() || Now < Versions.requestTime + SecondsFresh;
            if (!Versions.IsVersionInfoValid())
                yield return Versions.LoadLocalVersionFile();
            // With a stored time of 100, the local copy serves until 21699; from 21700 the caller
            // waits for the server.
            if (!isFresh && Now >= Preferences.GetInt(RequestTimeKey) + SecondsTrusted)
            {
                yield return Versions.LoadRemoteVersionFile(onComplete);
                yield break;
            }
            Versions.remoteVersionFile ??= Versions.localVersionFile.Clone();
            onComplete(true);
            if (isFresh)
                yield break;
            // Set before the fetch, so that a call within the next 600 seconds starts no second
            // one.
            Versions.requestTime = Now;
            yield return VersionManager.Fetch(static offered =>
            {
                if (offered is null)
                    return;
                var isSame = offered.UniqueID == Preferences.GetString(UniqueIdKey);
                // A different id stores 0, which makes the wait above look expired, so a later
                // call that is not fresh asks the server first. No answer leaves the stored time
                // alone.
                Preferences.SetInt(RequestTimeKey, isSame ? Now : 0);
                if (isSame)
                    Versions.SetRemoteVersion(offered);
            });
        }
    }

    /// <summary>The question after a failed download.</summary>
    public static void TipNetworkError(Action<bool> answered) =>
        CommonUtils.OpenCommonConfirmWindow(
            Notice(BrokenDownload, "UI_button_retry_text", "UI_button_ok", answered),
            UIWindowType.SystemPopupTip
        );
}
