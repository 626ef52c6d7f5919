using Engine;
using Sdk.Core;
using Sdk.Plugins;

namespace Sdk.Network;

/// <summary>Sends one request at a time to a sign-in service, and gives the answer to the last caller.</summary>
public abstract partial class LoginManager<T> : Manager<T>, ILoginManager
    where T : LoginManager<T>, new()
{
    private UserLoginCallback? m_callback;

    protected abstract IUserLogin Service { get; }

    protected virtual int[] Permissions => [];

    public bool IsLoggedIn() => Service.CheckLoggedIn();

    public UserInfo? User => IsLoggedIn() ? Service.GetUserInfo() : null;

    public UserInfo? Login(UserLoginCallback? callback)
    {
        if (User is { } known)
            return known;
        Expect(callback);
        Service.Login(Permissions);
        return null;
    }

    public void LogOut(UserLoginCallback? callback)
    {
        Expect(callback);
        Service.Logout();
    }

    // A caller who wants no answer leaves it to the one before.
    protected void Expect(UserLoginCallback? callback) => m_callback = callback ?? m_callback;

    protected void Listen(UserLoginDispatcher dispatcher)
    {
        dispatcher.onLoginOver += OnOver;
        dispatcher.onLogoutOver += OnOver;
        dispatcher.onReauthAccessTokenOver += OnOver;
    }

    private void OnOver(string pluginId, UserInfo? userInfo, SDKError error)
    {
        Log.Info($"{pluginId}: {(error.err == SDKError.Success ? "done" : error.errmsg)}");
        var callback = m_callback;
        m_callback = null;
        callback?.Invoke(pluginId, userInfo, error);
    }
}
