/*
 * Relays sign-in results: a service calls a Process method, which raises the matching event with
 * the same arguments, on the caller's thread.
 */
namespace Sdk.Plugins;

public delegate void UserLoginCallback(string pluginId, UserInfo? userInfo, SDKError error);

/// <summary>Carries the answers of one sign-in service to those who wait for them.</summary>
public sealed class UserLoginDispatcher
{
    public event UserLoginCallback? onLoginOver, onLogoutOver, onReauthAccessTokenOver;

    /// <summary>
    /// Nothing is stored, so handlers must subscribe before the answer comes; without any, it is
    /// lost.
    /// </summary>
    public void ProcessLoginOver(string pluginId, UserInfo? userInfo, SDKError error) => onLoginOver?.Invoke(pluginId, userInfo, error);

    public void ProcessLogoutOver(string pluginId, UserInfo? userInfo, SDKError error) => onLogoutOver?.Invoke(pluginId, userInfo, error);

    public void ProcessReauthAccessTokenOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        onReauthAccessTokenOver?.Invoke(pluginId, userInfo, error);
}
