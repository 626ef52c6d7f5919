using Sdk.Plugins;

namespace Sdk.Network;

/// <summary>What the account manager needs of either sign-in service.</summary>
public interface ILoginManager
{
    bool IsLoggedIn();

    /// <summary>Who is signed in. When nobody is, a sign-in begins.</summary>
    UserInfo? GetUserInfo();

    /// <summary>Who is signed in already, without a call back; else null, and the callback hears how the sign-in ended.</summary>
    UserInfo? Login(UserLoginCallback? callback);

    void LogOut(UserLoginCallback? callback);
}
