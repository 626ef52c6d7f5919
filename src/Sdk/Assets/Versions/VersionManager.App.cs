using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Assets;

// Asks the server whether the program itself is too old.
public sealed partial class VersionManager
{
    private const string WaitKey = "CheckAppVersionWaitTime";
    private const string Store = "google";

    private double lastCheckAppVersionTime = -1;

    public AppUpdateResult versionStatus { get; private set; }

    /// <summary>
    /// Calls back once. It waits for the answer only if the last one demanded an update, and at most for this many seconds.
    /// </summary>
    public void CheckAppVersion(Action<AppUpdateResult> callback, float nextWaitTimeWhenForce)
    {
        var hasAnswered = false;
        Check(
            (result, isFromServer) =>
            {
                if (isFromServer)
                    Preferences.SetFloat(WaitKey, result == AppUpdateResult.Force ? nextWaitTimeWhenForce : 0);
                Answer(result);
            }
        );
        if (!hasAnswered)
            StartRoutine(AnswerWithoutServer());

        IEnumerator AnswerWithoutServer()
        {
            // The kept time is 0 unless the last answer demanded an update.
            yield return Wait.RealSeconds(Preferences.GetFloat(WaitKey));
            Answer(versionStatus);
        }

        void Answer(AppUpdateResult result)
        {
            if (hasAnswered)
                return;
            hasAnswered = true;
            callback(result);
        }
    }

    /// <summary>Calls back with the result, and with whether the server has just given it.</summary>
    private void Check(Action<AppUpdateResult, bool> callback)
    {
        if (OfflineMode || IsFresh(lastCheckAppVersionTime, checkAppVersionCD))
        {
            callback(versionStatus, false);
            return;
        }
        lastCheckAppVersionTime = Time.Now;
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.CheckUpdateStart);
        APIManager.Instance.Send<CGetConfig, SGetConfig>(
            new() { Route = "minSupportAppVer" },
            reply =>
            {
                versionStatus = Judge(reply.Config?.Json, DeviceHelper.GetVersionCode());
                EventManager
                    .Instance.Trigger<CheckUpdateEvent>()
                    .Data(CheckUpdateEvent.CheckUpdateEventType.CHECK_UPDATE_EVENT_TYPE_FINISH, versionStatus, null)
                    .Trigger();
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.CheckUpdateSuccess, $"{versionStatus}");
                callback(versionStatus, true);
            },
            (code, text, _) =>
            {
                Log.Info($"check version get config failed with errno = {code} errmsg = {text}");
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.CheckUpdateFailure, $"{code}", text);
                versionStatus = AppUpdateResult.Newest;
                callback(versionStatus, false);
            }
        );
    }

    // "force" may be an object or its JSON text. An answer that cannot be read does not stop the player.
    private static AppUpdateResult Judge(string? json, int own)
    {
        try
        {
            if (JsonNode.Parse(json ?? "{}") is not JsonObject terms)
                return AppUpdateResult.Newest;
            if (!int.TryParse($"{terms[Store]}", CultureInfo.InvariantCulture, out var least) || own >= least)
                return AppUpdateResult.Newest;
            var force = JsonNode.Parse($"{terms["force"] ?? "{}"}") as JsonObject;
            var isForced = bool.TryParse($"{force?[Store]}", out var isSet) && isSet;
            return isForced ? AppUpdateResult.Force : AppUpdateResult.Suggested;
        }
        catch (JsonException)
        {
            return AppUpdateResult.Newest;
        }
    }
}
