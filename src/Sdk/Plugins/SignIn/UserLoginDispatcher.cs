/*
 * Turns the end of a sign-in operation into an event: the service calls the Process method for its
 * operation, which raises the matching event on the caller's thread before it returns. Nothing is
 * kept for later, so whoever waits must subscribe before the operation starts.
 */
namespace Sdk.Plugins;

public delegate void UserLoginCallback(string pluginId, UserInfo? userInfo, SDKError error);

/// <summary>Passes the answers of one sign-in service on to the waiting callers.</summary>
public sealed partial class UserLoginDispatcher
{
    public event UserLoginCallback? onLoginOver;
    public event UserLoginCallback? onLogoutOver;
    public event UserLoginCallback? onRefreshUserInfoOver;
    public event UserLoginCallback? onChangePermissionOver;
    public event UserLoginCallback? onReauthAccessTokenOver;

    /// <summary>
    /// Without a subscriber the answer is dropped. A handler that throws stops those after it, and
    /// the exception reaches the service.
    /// </summary>
    public void ProcessLoginOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        onLoginOver?.Invoke(pluginId, userInfo, error);

    public void ProcessLogoutOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        onLogoutOver?.Invoke(pluginId, userInfo, error);

    public void ProcessReauthAccessTokenOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        onReauthAccessTokenOver?.Invoke(pluginId, userInfo, error);

    public void ProcessRefreshUserInfoOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        onRefreshUserInfoOver?.Invoke(pluginId, userInfo, error);

    public void ProcessChangePermissionOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        onChangePermissionOver?.Invoke(pluginId, userInfo, error);
}
