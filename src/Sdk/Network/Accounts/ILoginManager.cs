using Sdk.Plugins;

namespace Sdk.Network;

/// <summary>The calls that the account manager needs of both sign-in services.</summary>
public interface ILoginManager
{
    bool IsLoggedIn();

    /// <summary>The signed-in user. When there is none, a sign-in begins.</summary>
    UserInfo? GetUserInfo();

    /// <summary>
    /// The signed-in user, without a call back. When there is none, null, and the callback gets the result of the sign-in.
    /// </summary>
    UserInfo? Login(UserLoginCallback? callback);

    void LogOut(UserLoginCallback? callback);
}
