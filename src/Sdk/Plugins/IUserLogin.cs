namespace Sdk.Plugins;

/// <summary>A sign-in service. It says through its <see cref="UserLoginDispatcher"/> how each operation ended.</summary>
public interface IUserLogin
{
    UserInfo? GetUserInfo();

    bool CheckLoggedIn();

    void Login(int[] allPermission);

    /// <summary>Asks the player again, though she is signed in.</summary>
    void ReauthToken(int[] allPermission);

    void Logout();
}
