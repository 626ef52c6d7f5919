/*
 * Signs the player in with a stored account and reports the end of each operation through the
 * dispatcher, under the Apple id. Login and ReauthToken leave the asking to StandInLogin and
 * report in a later frame. The other operations report before they return, so handlers must be
 * subscribed first.
 */
using Protocol;

namespace Sdk.Plugins;

/// <summary>The second sign-in: an account without friends or permissions.</summary>
public sealed class AppleSignInPlugin(UserLoginDispatcher dispatcher) : IServiceProvider, IUserLogin
{
    private readonly StandInLogin login = new(StandInAccount.Second);

    public AppleSignInPlugin Initialize()
    {
        m_PluginDefine = new("", Constants.Apple, "1.0");
        return this;
    }

    /// <summary>
    /// Built anew from the stored account at each call, so changes to the result are not kept.
    /// </summary>
    public UserInfo? GetUserInfo() =>
        login.Account is not { } account
            ? null
            : new()
            {
                userId = account.Id,
                userName = account.Name,
                status = Constants.kLoginStatusUserLogin,
                appleIdentityToken = account.Token,
                appleAuthorizationCode = account.AuthorizationCode,
            };

    public bool CheckLoggedIn() => login.Account is not null;

    /// <summary>
    /// The user is read when the answer arrives. After a cancelled attempt it can be an earlier
    /// account beside an error, so handlers must check the error.
    /// </summary>
    public void Login(int[] allPermission) =>
        login.Ask(error => dispatcher.ProcessLoginOver(Constants.Apple, GetUserInfo(), error));

    public void ReauthToken(int[] allPermission) =>
        login.Ask(error => dispatcher.ProcessReauthAccessTokenOver(Constants.Apple, GetUserInfo(), error));

    public void RefreshUserInfo() =>
        dispatcher.ProcessRefreshUserInfoOver(
            Constants.Apple,
            GetUserInfo(),
            new(CheckLoggedIn() ? SDKError.Success : Constants.kErrorNotLogin)
        );

    public void ChangePermission(int[] allPermission) =>
        dispatcher.ProcessChangePermissionOver(Constants.Apple, GetUserInfo(), new(SDKError.NotSupported));

    public void Logout()
    {
        // Comes before the report, so that handlers already find the account gone.
        login.Forget();
        dispatcher.ProcessLogoutOver(Constants.Apple, null, new());
    }
}
