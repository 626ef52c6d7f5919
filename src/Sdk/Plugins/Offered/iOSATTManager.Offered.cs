using System.Collections;
using Engine;
using Engine.Data;

namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class iOSATTManager
{
    public void AutoTracking()
    {
        if (Preferences.GetInt(KEY_ATT_FORBID) != 1 && GetNeedTrackingAuthorizationType() == NeedTrackingType.NEED)
            KorvelNativeBridge.RequestTrackingAuthorization("");
    }

    public void SetForbidAutoModeState(int state) => Preferences.SetInt(KEY_ATT_FORBID, state);

    /// <summary>A failed or empty answer does not change the state.</summary>
    public IEnumerator RequestATTState()
    {
        var answer = Download(ATT_STATE_URL);
        while (!answer.IsCompleted)
            yield return null;
        if (answer.IsCompletedSuccessfully && answer.Result.Length > 0)
            Preferences.SetString(KEY_ATT_STATE_VALUE, answer.Result);
        else
            Log.Warning($"[iOSATTManager] Error : {answer.Exception?.InnerException?.Message ?? "text is null"}");
    }

    public void OnATTRefused(string message) => OnATTAccepted(message);
}
