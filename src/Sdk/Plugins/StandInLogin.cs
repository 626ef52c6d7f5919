/*
 * Signs the player in by asking for an account and keeping its token in the preferences, from
 * which the user is rebuilt at each reading. Login and ReauthToken differ only in the dispatcher
 * method they hand to Ask. Their answers come in a later frame, whereas Logout reports before it
 * returns.
 */
using Engine;
using Engine.Data;
using Protocol;

namespace Sdk.Plugins;

/// <summary>A sign-in service that is nothing but a name and a password. It keeps the token made of them, never the password.</summary>
public sealed class StandInLogin(string service, UserLoginDispatcher dispatcher) : IUserLogin
{
    private string Key => "StandInLogin_" + service;

    public UserInfo? GetUserInfo() => StandInAccount.FromToken(service, Preferences.GetString(Key)) switch
    {
        null => null,
        { Service: StandInAccount.Social } account => new() { userId = account.Id, userName = account.Name, userToken = account.Token },
        var account => new() { userId = account.Id, userName = account.Name, appleIdentityToken = account.Token, appleAuthorizationCode = account.AuthorizationCode },
    };

    public bool CheckLoggedIn() => GetUserInfo() is not null;

    public void Login(int[] allPermission) => Ask(dispatcher.ProcessLoginOver);

    public void ReauthToken(int[] allPermission) => Ask(dispatcher.ProcessReauthAccessTokenOver);

    public void Logout()
    {
        Preferences.DeleteKey(Key);
        dispatcher.ProcessLogoutOver(service, null, new());
    }

    private void Ask(UserLoginCallback report)
    {
        if (SDK.GetInstance().AskSignIn is not { } ask)
        {
            Report(new(SDKError.NotSupported, 0, "nobody can be asked"));
            return;
        }
        ask(new(service, account =>
        {
            // Declining leaves an earlier token in place, so the report can carry that user
            // together with UserCanceled.
            if (account is not null) Preferences.SetString(Key, account.Token);
            Report(account is null ? new(SDKError.UserCanceled, 0, "user canceled") : new());
        }));

        // GetUserInfo runs inside the posted action, after the token is stored, so a new sign-in
        // reports the new account.
        void Report(SDKError error) => MainThread.Post(() => report(service, GetUserInfo(), error));
    }
}
