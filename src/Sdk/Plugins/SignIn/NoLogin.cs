/*
 * Answers each sign-in operation before the call returns, with one NotSupported error sent through
 * the dispatcher, so that callers who wait for an event still get one.
 */
namespace Sdk.Plugins;

/// <summary>Takes the place of a sign-in that is switched off: every call fails with that error.</summary>
internal sealed class NoLogin(UserLoginDispatcher dispatcher) : IUserLogin
{
    private static readonly SDKError Missing = new(SDKError.NotSupported, 0, "not supported");

    public UserInfo? GetUserInfo() => null;

    public bool CheckLoggedIn() => false;

    /// <summary>
    /// The plug-in id is empty here, so handlers cannot look up a service by it.
    /// </summary>
    public void Login(int[] allPermission) => dispatcher.ProcessLoginOver("", null, Missing);

    public void ReauthToken(int[] allPermission) => dispatcher.ProcessReauthAccessTokenOver("", null, Missing);

    public void RefreshUserInfo() => dispatcher.ProcessRefreshUserInfoOver("", null, Missing);

    public void ChangePermission(int[] allPermission) => dispatcher.ProcessChangePermissionOver("", null, Missing);

    public void Logout() => dispatcher.ProcessLogoutOver("", null, Missing);
}
