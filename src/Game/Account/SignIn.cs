using System.Collections;
using Engine;
using Engine.Data;
using Game.Frame;
using Game.Wallet;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Account;

/// <summary>The sign-in at the start. It continues even when the loading screen has stopped waiting for it.</summary>
public static class SignIn
{
    private const string FirstTimeKey = "IsFirstTimeCreateAccount_LoginCtrl";

    // The token of the last run, the refresh token, the account itself.
    private const int Attempts = 3;

    /// <summary>Ends when the save and the server's profile agree, or the attempt has failed; null without a server.</summary>
    public static Routine? Begin() => APIManager.Instance.Link is null ? null : CoroutineManager.Instance.StartCoroutine(Run());

    /// <summary>Tells the game and the statistics that the player is signed in.</summary>
    public static void Announce()
    {
        SDK.GetInstance().dataProvider?.TrackEvent("social_login", 0, "{}");
        PlayerPropertiesManager.Instance.Init();
        EventDispatcher.Queue(EventEnum.LOGIN_STATE_CHANGED);
    }

    private static IEnumerator Run()
    {
        var account = AccountManager.Instance;
        var storage = StorageManager.Instance;
        bool? success = null;
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            while (account.loginStatus is LoginStatus.LOGIN_LOCKING or LoginStatus.TOKEN_EXPIRED || storage.syncLock)
                yield return null;
            // A saved token signs in without a request, and so would not notice what another device has done meanwhile.
            var hasToken = account.HasLogin;
            success = null;
            account.Login(signedIn =>
            {
                if (signedIn && hasToken)
                    storage.GetOrCreateProfile(agreed => success = agreed);
                else
                    success = signedIn;
            });
            while (success is null)
                yield return null;
            // A saved token that the server has refused is gone by now: the next attempt signs in anew.
            if (!hasToken || account.HasLogin)
                break;
        }
        Report(success == true);
        APIManager.Instance.HeartBeat();
    }

    private static void Report(bool success)
    {
        var statistics = SolitaireBIManager.Instance;
        if (!success)
        {
            statistics.SendGameEvent("GameEventConnectSeverFail", "loginfailed", ("reason", "loginfailed"));
            return;
        }
        Announce();
        statistics.SendGameEvent("GameEventFteConnectSeverSuccess");
        if (!Preferences.HasKey(FirstTimeKey))
            statistics.SendGameEvent("GameEventFteCreateProfileSuccess");
        Preferences.SetInt(FirstTimeKey, 0);
    }
}
