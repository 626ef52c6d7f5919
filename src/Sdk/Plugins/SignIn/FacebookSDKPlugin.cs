using Engine;
using static Sdk.Plugins.Constants;

namespace Sdk.Plugins;

/// <summary>
/// The sign-in with friends: translates our numbers for permissions into the service's names, and its answers into error codes.
/// </summary>
public sealed partial class FacebookSDKPlugin(ISocialSignIn service, UserLoginDispatcher dispatcher)
    : IServiceProvider,
        IUserLogin
{
    private const string Publish = "publish_actions";
    private const string NoResult = "result is null, but token is illigal, this shouldn't happen";
    private const string Canceled = "user canceled";

    // Our number, the names to ask for, and the name that shows that it was granted. "publish" is right: a service may grant it
    // under that name. Ours doesn't, and the number for it is in every player's list anyway.
    private static readonly (int Code, string[] Asked, string Granted)[] Permissions =
    [
        (kUserPermissionBasicInfo, ["public_profile", "email"], "public_profile"),
        (kUserPermissionPublish, [Publish], "publish"),
        (kUserPermissionFriendList, ["user_friends"], "user_friends"),
    ];

    private UserInfo? userInfo;
    private float lastTimeScale = 1;

    private SocialToken? Current => service.Token is { } token && token.Expires > Host.Clock() ? token : null;

    /// <summary>Starts the service. A sign-in of an earlier run is still valid.</summary>
    public FacebookSDKPlugin Initialize()
    {
        m_PluginDefine = new("", FaceBook, "1.0");
        service.Activate(OnGameHidden);
        TryTakeToken();
        return this;
    }

    public UserInfo? GetUserInfo() => userInfo;

    public bool CheckLoggedIn() => userInfo is not null && service.Token is not null;

    // An older token may still be valid. That is enough for a sign-in, whatever the answer, but not for a renewal that the player
    // has cancelled, nor for a change of permissions that she has cancelled or that has failed.
    public void Login(int[] allPermission)
    {
        if (Current is { } token && !Names(allPermission).Except(token.Permissions).Any())
            OnResult(null);
        else
            Ask(allPermission, OnResult);

        void OnResult(SocialResult? result)
        {
            var hasToken = TryTakeToken();
            Report(dispatcher.ProcessLoginOver, hasToken ? new() : Failure(result, ""));
        }
    }

    public void ReauthToken(int[] allPermission) => Ask(allPermission, result =>
        {
            var isRenewed = result is { Cancelled: false } && TryTakeToken();
            Report(dispatcher.ProcessReauthAccessTokenOver, isRenewed ? new() : Failure(result, "ReAuthCallback "));
        });

    public void ChangePermission(int[] allPermission) => Ask(allPermission, result =>
        {
            var isChanged = result is { Cancelled: false, Error: "" } && TryTakeToken(userInfo);
            Report(dispatcher.ProcessChangePermissionOver, isChanged ? new() : Failure(result, ""));
        });

    public void RefreshUserInfo() => service.Get("/me?fields=name,id,email,picture", OnUserInfo);

    public void Logout()
    {
        service.LogOut();
        userInfo = null;
        Report(dispatcher.ProcessLogoutOver, new());
    }

    public void LogAdEvent(AD_Type ad_Type, AD_Event_Type event_Type)
    {
        if (ad_Type is AD_Type.Interstitial or AD_Type.RewardVideo && Enum.IsDefined(event_Type))
            LogAppEvent($"Ad{event_Type}", ad_Type == AD_Type.Interstitial ? "ad_type=Interstitial" : "ad_type=Rewarded");
    }

    public void LogPurchaseEvent(decimal price, string currency, string productID) =>
        LogAppEvent("purchase", $"{price} {currency}, product_id={productID}");

    public void LogAppEvent(string name, string details = "")
    {
        if (service.IsInitialized)
            PlatformRecorder.Instance.Record(SDK.SocialEvents, name, details);
    }

    // The game stands still while the service's page covers it.
    private void OnGameHidden(bool isHidden)
    {
        if (isHidden)
            lastTimeScale = Time.Scale;
        Time.Scale = isHidden ? 0 : lastTimeScale;
    }

    private void OnUserInfo(SocialResult result)
    {
        SDKError error =
            result.Cancelled ? new(kErrorUserCanceled, 0, "canceled")
            : result.Error.Length > 0 ? Failure(result, "")
            : userInfo is null ? new(kErrorNotLogin, 0, "should login first")
            : new();
        if (error.err == kErrorSuccess)
        {
            userInfo!.userName = Text("name");
            userInfo.email = Text("email");
        }
        Report(dispatcher.ProcessRefreshUserInfoOver, error);

        string? Text(string name) => result.Values?.TryGetValue(name, out var value) == true ? value as string : "";
    }

    private static string[] Names(int[] codes) =>
        [.. Permissions.Where(row => codes.Contains(row.Code)).SelectMany(static row => row.Asked)];

    private static SDKError Failure(SocialResult? result, string step) =>
        result switch
        {
            null => new(kErrorUnknown, 0, step + NoResult),
            { Cancelled: true } => new(kErrorUserCanceled, 0, step + Canceled),
            _ => new(kErrorChannelError, -1, result.Error),
        };

    private void Ask(int[] codes, Action<SocialResult?> done) =>
        service.LogIn(Names(codes), codes.Contains(kUserPermissionPublish), done);

    private void Report(UserLoginCallback to, SDKError error) => to(FaceBook, userInfo, error);

    /// <summary>Makes the user from the service's token, or completes the known one; false without a valid token.</summary>
    private bool TryTakeToken(UserInfo? known = null)
    {
        if (Current is not { } token)
            return false;
        userInfo = known ?? new() { userName = "" };
        userInfo.userToken = token.Text;
        userInfo.userId = token.UserId;
        userInfo.status = kLoginStatusUserLogin;
        // The permission to publish always comes first, granted or not: who reads the list expects it there.
        userInfo.userPermissions =
        [
            kUserPermissionPublish,
            .. Permissions.Where(row => token.Permissions.Contains(row.Granted)).Select(static row => row.Code),
        ];
        return true;
    }
}
