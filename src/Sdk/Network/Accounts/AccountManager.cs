using System.Globalization;
using Engine;
using Engine.Data;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Network;

/// <summary>
/// The player's sign-in with the game server. It keeps the tokens from run to run, renews them, and tries to sign in again by
/// itself.
/// </summary>
public sealed partial class AccountManager : Manager<AccountManager>
{
    public const float AUTO_LOGIN_INTERVAL = 30;

    /// <summary>The preference that is 1 while the player has to sign in to the friends service again.</summary>
    public const string ReauthKey = "FBAccessTokenReauth";

    private const string TokenKey = "token";
    private const string RefreshTokenKey = "refreshToken";
    private const string TokenExpireKey = "tokenExpire";
    private const float ActiveCheckSeconds = 20;

    private ulong tokenExpire = ulong.MaxValue;

    // Milliseconds by which a token is given up early. The server began to count before its answer left, and would refuse a
    // request in the last moments. For a token of an earlier run, the whole lifetime is unknown.
    private ulong tokenMargin = 10_000;
    private bool loginCalled;
    private float autoLoginTimer;
    private float refreshActiveTimer;

    public bool Inited { get; private set; }

    public LoginStatus loginStatus { get; private set; }

    public bool HasLogin => loginStatus == LoginStatus.LOGIN;

    /// <summary>The reply to the last sign-in of this run.</summary>
    public SLogin? LoginResult { get; private set; }

    public string? Token { get; private set; }

    public string? RefreshToken { get; private set; }

    /// <summary>Why the last sign-in or binding with an account failed.</summary>
    public string LastErrorMessage { get; private set; } = "";

    /// <summary>While true, no sign-in happens by itself.</summary>
    public bool HoldsAutoLogin { get; set; }

    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    /// <summary>Restores the sign-in of the last run, once.</summary>
    public void Init()
    {
        if (Inited)
            return;
        Inited = true;
        Token = Preferences.HasKey(TokenKey) ? Preferences.GetString(TokenKey) : null;
        RefreshToken = Preferences.HasKey(RefreshTokenKey) ? Preferences.GetString(RefreshTokenKey) : null;
        if (ulong.TryParse(Preferences.GetString(TokenExpireKey), CultureInfo.InvariantCulture, out var expire))
            tokenExpire = expire;
        loginStatus =
            Token is { Length: > 0 } && DeviceHelper.CurrentTimeMillis() < tokenExpire ? LoginStatus.LOGIN : WithoutToken;
        // From now on the storage may upload the save.
        StorageManager.Instance.StartUpload = StorageManager.Instance.UploadWhenCalm;
    }

    /// <summary>
    /// Signs in with the account that is bound, or else as this device. Calls back when the save and the server's profile agree.
    /// With a token of the last run it does not compare them: <see cref="StorageManager.GetOrCreateProfile"/> does.
    /// </summary>
    public void Login(Action<bool>? callback, Action? cancelCallback = null)
    {
        loginCalled = true;
        HoldsAutoLogin = false;
        ForgetHouseAccounts();
        Log.Info("account login loginStatus : " + loginStatus);
        if (HasLogin)
        {
            if (Preferences.GetInt(ReauthKey) == 1)
                ReauthFacebookToken(Report);
            else
                Report(true);
            ConfigHubManager.Instance.OnLoginSuccess();
        }
        else if (BoundService is { } service)
        {
            AskUser(
                service,
                user => SignIn(service.LoginRequest(user), success => OnSignedIn(service, success)),
                Report,
                cancelCallback
            );
        }
        else
        {
            LoginWithDeviceId(DeviceHelper.GetDeviceId(), Report);
        }

        void OnSignedIn(Service service, bool success)
        {
            if (success || !WasPasswordWrong)
            {
                Report(success);
                return;
            }
            // The name was mistyped, or belongs to another player on this server. The player must not stay locked out.
            service.Manager.LogOut(null);
            service.Forget();
            LoginWithDeviceId(DeviceHelper.GetDeviceId(), Report);
        }

        void Report(bool success) => callback?.Invoke(success);
    }

    public void Relogin(string refreshToken, Action<bool>? callback) => SignIn(new() { RefreshToken = refreshToken }, callback);

    public void LoginWithDeviceId(string deviceId, Action<bool>? callback) =>
        SignIn(
            new()
            {
                DeviceId = deviceId,
                Checksum = new BodyCodec(ConfigurationController.Instance.APIServerSecret).LoginChecksum(deviceId),
                OldDeviceId = DeviceHelper.Facts.UniqueIdentifier,
            },
            callback
        );

    /// <summary>The server no longer takes the token.</summary>
    public void OnTokenExpire()
    {
        Token = null;
        tokenExpire = ulong.MaxValue;
        Preferences.DeleteKey(TokenKey);
        Preferences.DeleteKey(TokenExpireKey);
        if (HasLogin)
            loginStatus = WithoutToken;
    }

    /// <summary>The server no longer takes the refresh token: the player has signed in somewhere else.</summary>
    public void OnRefreshTokenExpire()
    {
        ForgetRefreshToken();
        Happening.Tell<AccountLoginOtherDeviceEvent>(CommonGameEventType.AccountLoginOtherDevice);
    }

    /// <summary>Forgets the sign-in.</summary>
    public void Clear()
    {
        OnTokenExpire();
        ForgetRefreshToken();
    }

    /// <summary>Counts today (in universal time) as a day on which the player has played.</summary>
    public void RefreshActiveDays()
    {
        if (StorageManager.Instance.TryGetStorage<StorageCommon>()?.ActiveData is not { } active)
            return;
        var now = DeviceHelper.CurrentTimeMillis() / 1000;
        var today = now / TimeSpan.SecondsPerDay;
        var last = active.LastActiveTime / TimeSpan.SecondsPerDay;
        if (last >= today)
            return;
        active.TotalActiveDays++;
        active.LastActiveTime = now;
        active.ContinuousActiveDays = today == last + 1 ? active.ContinuousActiveDays + 1 : 1;
    }

    /// <summary>Drops a token that has expired, because the server would refuse the request.</summary>
    internal void DropExpiredToken()
    {
        if (HasLogin && DeviceHelper.CurrentTimeMillis() >= tokenExpire - tokenMargin)
            OnTokenExpire();
    }

    protected override void InitImmediately() => Init();

    protected override void Update(float dt)
    {
        if (loginCalled && !HoldsAutoLogin && loginStatus == LoginStatus.LOGOUT)
            TickAutoLogin(Time.RealDelta);
        if (loginStatus == LoginStatus.TOKEN_EXPIRED && APIManager.Instance.Link is not null)
            Relogin(RefreshToken!, static result => Log.Info($"relogin result = {result}"));
        refreshActiveTimer += Time.RealDelta;
        if (refreshActiveTimer <= ActiveCheckSeconds)
            return;
        refreshActiveTimer = 0;
        RefreshActiveDays();
    }

    private LoginStatus WithoutToken => RefreshToken is { Length: > 0 } ? LoginStatus.TOKEN_EXPIRED : LoginStatus.LOGOUT;

    private void ForgetRefreshToken()
    {
        RefreshToken = null;
        Preferences.DeleteKey(RefreshTokenKey);
        loginStatus = LoginStatus.LOGOUT;
    }

    private void TickAutoLogin(float dt)
    {
        autoLoginTimer += dt;
        if (autoLoginTimer <= AUTO_LOGIN_INTERVAL || !APIManager.Instance.HasNetwork)
            return;
        autoLoginTimer = 0;
        // The player is not asked for a password in the middle of a level, or every half minute.
        var asksPlayer = BoundService is { } service && !service.Manager.IsLoggedIn();
        if (!asksPlayer)
            Login(static result => Log.Info($"AutoLogin result = {result}"));
    }

    private void SignIn(CLogin request, Action<bool>? callback)
    {
        WasPasswordWrong = false;
        if (loginStatus == LoginStatus.LOGIN_LOCKING)
        {
            Log.Info("LOGIN_LOCKING");
            callback?.Invoke(false);
            return;
        }
        loginStatus = LoginStatus.LOGIN_LOCKING;
        AddDevice(request);
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.LoginStart);
        APIManager.Instance.Send<CLogin, SLogin>(
            request,
            reply =>
            {
                if (reply.PlayerId == 0 || reply.Token.Length == 0)
                {
                    Fail(ErrorCode.UnknownError, "the reply names no player");
                    return;
                }
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.LoginSuccess);
                OnLoginSuccess(reply);
                StorageManager.Instance.GetOrCreateProfile(callback);
            },
            (code, text, _) => Fail(code, text)
        );

        void Fail(ErrorCode code, string text)
        {
            BIManager.Instance.SendCommonGameEvent(CommonGameEventType.LoginFailure, code.ToString(), text);
            loginStatus = LoginStatus.LOGOUT;
            WasPasswordWrong = code == ErrorCode.GmPasswordMismatchError;
            var isForgotten = code switch
            {
                // The server has forgotten the tokens, and accepts a new sign-in at once.
                ErrorCode.TokenExpireError => true,
                // Another device has signed in. We wait, or the two would sign each other out in turn; but the server inside the
                // game knows no other device.
                ErrorCode.RefreshTokenExpireError => APIManager.Instance.Link is { IsInside: true },
                _ => false,
            };
            if (isForgotten && request.RefreshToken.Length > 0)
            {
                ForgetRefreshToken();
                // Signs in again in the next frame.
                autoLoginTimer = AUTO_LOGIN_INTERVAL;
            }
            else
            {
                Log.Warning($"login failed errno = {code} errmsg = {text}");
            }
            callback?.Invoke(false);
        }
    }

    private static void AddDevice(CLogin request)
    {
        var common = Common;
        request.AdjustId = common.AdjustId ?? "";
        request.InviteCode = common.InviteCode ?? "";
        request.FirebaseInstanceId = common.FirebaseInstanceId ?? "";
        request.Idfa = common.Idfa ?? "";
        request.Idfv = common.Idfv ?? "";
        request.GpsAdid = common.Gaid ?? "";
        request.GroupId = ChangeableConfig.Instance.GetGroups();
        request.DeviceId = DeviceHelper.GetDeviceId();
        request.Platform = DeviceHelper.GetPlatform();
    }

    private void OnLoginSuccess(SLogin reply)
    {
        Token = reply.Token;
        RefreshToken = reply.RefreshToken;
        tokenExpire = reply.Expire == 0 ? ulong.MaxValue : DeviceHelper.CurrentTimeMillis() + reply.Expire;
        tokenMargin = reply.Expire / 100;
        Preferences.SetString(TokenKey, Token);
        Preferences.SetString(RefreshTokenKey, RefreshToken);
        Preferences.SetString(TokenExpireKey, tokenExpire.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
        loginStatus = LoginStatus.LOGIN;
        LoginResult = reply;
        autoLoginTimer = 0;
        UpdateStorageAfterLogin(reply);
        EventManager.Instance.Trigger<LoginEvent>().Trigger();
        APIManager.Instance.HeartBeat();
        APIManager.Instance.CloseWebsocket();
        ChangeableConfig.Instance.SetGroupId(reply.GroupId);
        ConfigHubManager.Instance.OnLoginSuccess();
    }

    private static void UpdateStorageAfterLogin(SLogin reply)
    {
        var common = Common;
        if (common.PlayerId != reply.PlayerId)
        {
            foreach (var key in common.Extensions.Keys.ToList())
                if (!key.StartsWith(StorageCommon.ProgressNote, StringComparison.Ordinal))
                    common.Extensions.Remove(key);
            // With the old player's accounts the next sign-in would lead back to her, and the versions on the server belong to
            // her profile.
            common.FacebookId = "";
            common.AppleAccountId = "";
            StorageManager.Instance.ForgetServerVersions();
        }
        common.PlayerId = reply.PlayerId;
        // For the Facebook account the server's answer comes first; the rest only fills in what the save lacks.
        common.FacebookId = First(reply.FacebookId, common.FacebookId);
        common.FacebookName = First(reply.FacebookName, common.FacebookName);
        common.FacebookEmail = First(reply.FacebookEmail, common.FacebookEmail);
        common.AppleAccountId = First(common.AppleAccountId, reply.AppleAccountId);
        common.Adid = First(common.Adid, SystemInfomation.GetADID());
        if (common.InstalledAt == 0)
            common.InstalledAt = reply.Timestamp;
        if (reply.Region is not { } region)
            return;
        common.Country = First(common.Country, region.CountryCode);
        common.Region = First(common.Region, region.RegionCode);
        common.TimeZone = First(common.TimeZone, region.TimeZone);
    }

    private static string First(string? preferred, string? otherwise) =>
        preferred is { Length: > 0 } ? preferred : otherwise ?? "";
}
