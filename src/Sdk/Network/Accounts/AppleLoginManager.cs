using Sdk.Plugins;

namespace Sdk.Network;

/// <summary>The second sign-in, without friends. The game calls it the Hotel Key.</summary>
public sealed class AppleLoginManager : LoginManager<AppleLoginManager>
{
    public bool IsCurrentPlatformSupported() => SDK.GetInstance().AppleLoginService is not null;

    public bool CanShowAppleLogin() => IsCurrentPlatformSupported() && !AccountManager.Instance.HasBindApple();

    protected override IUserLogin Service =>
        SDK.GetInstance().AppleLoginService ?? new NoLogin(SDK.GetInstance().AppleLoginDispatcher);

    protected override void Awake() => Listen(SDK.GetInstance().AppleLoginDispatcher);
}
