using Sdk.Plugins;

namespace Sdk.Network;

/// <summary>The second sign-in, without friends. The player knows it as the Hotel Key.</summary>
public sealed class AppleLoginManager : LoginManager<AppleLoginManager>
{
    public bool IsCurrentPlatformSupported() => SDK.GetInstance().AppleLoginService is not null;

    public bool CanShowAppleLogin() => IsCurrentPlatformSupported() && !AccountManager.Instance.HasBindApple();

    protected override IUserLogin Service => SDK.GetInstance().AppleLoginService ?? new NoLogin(SDK.GetInstance().AppleLoginDispatcher);

    protected override void Awake() => Listen(SDK.GetInstance().AppleLoginDispatcher);

    private sealed class NoLogin(UserLoginDispatcher dispatcher) : IUserLogin
    {
        private static readonly SDKError Missing = new(SDKError.NotSupported, 0, "not supported");

        public UserInfo? GetUserInfo() => null;

        public bool CheckLoggedIn() => false;

        public void Login(int[] allPermission) => dispatcher.ProcessLoginOver("", null, Missing);

        public void ReauthToken(int[] allPermission) => dispatcher.ProcessReauthAccessTokenOver("", null, Missing);

        public void Logout() => dispatcher.ProcessLogoutOver("", null, Missing);
    }
}
