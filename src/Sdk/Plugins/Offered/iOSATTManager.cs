/*
 * Decides whether to ask for tracking permission and remembers the outcome in the preferences.
 * AutoTracking asks through the native bridge unless the forbid flag is set, and both answers end
 * in the same stored mark. Separately, RequestATTState is a coroutine that downloads a text from
 * the resource server and stores it under its own key.
 */
using System.Collections;
using Engine;
using Engine.Data;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>A phone's question whether the player may be tracked. A computer never asks it.</summary>
public sealed class iOSATTManager : Manager<iOSATTManager>
{
    /// <summary>
    /// These keys name values kept in the preferences between runs, so changing one loses what was
    /// stored under it.
    /// </summary>
    public const string KEY_ATT_REQUEST_ALREADY = "ATTREQUESTALREADY";
    public const string KEY_ATT_FORBID = "ATTFORBIDKeyVersion2";
    public const string KEY_ATT_STATE_VALUE = "ATTSTATEVALUE";

    public enum NeedTrackingType
    {
        NULL,
        NEED,
        ALREADY,
    }

    /// <summary>
    /// The trailing slash is trimmed first, so a server address with or without one gives the same
    /// result.
    /// </summary>
    public static string ATT_STATE_URL => ConfigurationController.Instance.ResServerURL.TrimEnd('/') + "/att.version";

    /// <summary>Downloads the text at an address; tests set their own.</summary>
    public Func<string, Task<string>> Download { get; set; } =
        static async url =>
        {
            using var http = new HttpClient { Timeout = Timeout.InfiniteTimeSpan };
            return await http.GetStringAsync(url);
        };

    public NeedTrackingType GetNeedTrackingAuthorizationType() =>
        KorvelNativeBridge.NeedTrackingAuthorization() ? NeedTrackingType.NEED : NeedTrackingType.NULL;

    /// <summary>
    /// Stores only that the question was answered; the message is not used, and a refusal is stored
    /// the same way.
    /// </summary>
    public void OnATTAccepted(string message) => Preferences.SetString(KEY_ATT_REQUEST_ALREADY, "1");

    public void AutoTracking()
    {
        // Only the value 1 forbids; any other lets the question through. The flag is tested first,
        // so the bridge is not called when it is set.
        if (Preferences.GetInt(KEY_ATT_FORBID) != 1 && GetNeedTrackingAuthorizationType() == NeedTrackingType.NEED)
            KorvelNativeBridge.RequestTrackingAuthorization("");
    }

    /// <summary>
    /// Pass 1 to stop AutoTracking from asking, and another number to allow it again.
    /// </summary>
    public void SetForbidAutoModeState(int state) => Preferences.SetInt(KEY_ATT_FORBID, state);

    /// <summary>A failed or empty answer does not change the state.</summary>
    public IEnumerator RequestATTState()
    {
        // The download starts here, once the coroutine is first advanced, and not when
        // RequestATTState is called.
        var answer = Download(ATT_STATE_URL);
        while (!answer.IsCompleted)
            yield return null;
        // Success must be tested before Result is read, because Result throws for a failed or
        // cancelled task.
        if (answer.IsCompletedSuccessfully && answer.Result.Length > 0)
            Preferences.SetString(KEY_ATT_STATE_VALUE, answer.Result);
        else
            Log.Warning($"[iOSATTManager] Error : {answer.Exception?.InnerException?.Message ?? "text is null"}");
    }

    public void OnATTRefused(string message) => OnATTAccepted(message);
}
