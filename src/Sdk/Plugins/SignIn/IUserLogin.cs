namespace Sdk.Plugins;

/// <summary>A sign-in service. It says through its <see cref="UserLoginDispatcher"/> how each operation ended.</summary>
public interface IUserLogin
{
    UserInfo? GetUserInfo();

    bool CheckLoggedIn();

    void Login(int[] allPermission);

    /// <summary>Asks the player again, though she is signed in.</summary>
    void ReauthToken(int[] allPermission);

    void RefreshUserInfo();

    void ChangePermission(int[] allPermission);

    void Logout();

    int GetUserLoginStatus() => GetUserInfo()?.status ?? Constants.kLoginStatusUnknown;

    /// <summary>For a service that keeps statistics of its own.</summary>
    void LogAppEvent(string name, string details = "") { }

    /// <inheritdoc cref="LogAppEvent"/>
    void LogAdEvent(AD_Type ad_Type, AD_Event_Type event_Type) { }

    /// <inheritdoc cref="LogAppEvent"/>
    void LogPurchaseEvent(decimal price, string currency, string productID) { }
}
