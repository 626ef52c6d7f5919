namespace Sdk.Plugins;

/// <summary>A sign-in service. It reports the end of each operation through its <see cref="UserLoginDispatcher"/>.</summary>
public interface IUserLogin
{
    UserInfo? GetUserInfo();

    bool CheckLoggedIn();

    void Login(int[] allPermission);

    /// <summary>Asks the player to sign in again, even when she is signed in.</summary>
    void ReauthToken(int[] allPermission);

    void RefreshUserInfo();

    void ChangePermission(int[] allPermission);

    void Logout();

    int GetUserLoginStatus() => GetUserInfo()?.status ?? Constants.kLoginStatusUnknown;

    /// <summary>For a service that has its own statistics.</summary>
    void LogAppEvent(string name, string details = "") { }

    /// <inheritdoc cref="LogAppEvent"/>
    void LogAdEvent(AD_Type ad_Type, AD_Event_Type event_Type) { }

    /// <inheritdoc cref="LogAppEvent"/>
    void LogPurchaseEvent(decimal price, string currency, string productID) { }
}
