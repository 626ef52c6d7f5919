using Sdk.Plugins;

namespace Sdk.Network;

/// <summary>The calls that the account manager needs of both sign-in services.</summary>
public interface ILoginManager
{
    bool IsLoggedIn();

    /// <summary>The signed-in user, or null.</summary>
    UserInfo? User { get; }

    /// <summary>
    /// Returns the signed-in user, and then never calls back. When there is none, it returns null and begins a sign-in, whose result
    /// the callback gets.
    /// </summary>
    UserInfo? Login(UserLoginCallback? callback);

    void LogOut(UserLoginCallback? callback);
}
