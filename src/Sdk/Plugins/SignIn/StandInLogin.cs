using Engine;
using Engine.Data;
using Protocol;

namespace Sdk.Plugins;

/// <summary>An account that is nothing but a name and a password. It keeps the token made of them, never the password.</summary>
internal sealed class StandInLogin(string service)
{
    public StandInAccount? Account => StandInAccount.FromToken(service, Preferences.GetString(Key));

    private string Key => "StandInLogin_" + service;

    public void Forget() => Preferences.DeleteKey(Key);

    /// <summary>Answers in a later frame.</summary>
    public void Ask(Action<SDKError> ended)
    {
        if (SDK.GetInstance().AskSignIn is not { } ask)
        {
            Report(new(SDKError.NotSupported, 0, "nobody can be asked"));
            return;
        }
        ask(new(service, account =>
            {
                if (account is not null)
                    Preferences.SetString(Key, account.Token);
                Report(account is null ? new(SDKError.UserCanceled, 0, "user canceled") : new());
            }));

        void Report(SDKError error) => MainThread.Post(() => ended(error));
    }
}
