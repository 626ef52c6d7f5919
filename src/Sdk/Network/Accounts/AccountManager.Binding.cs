using Engine;
using Engine.Data;
using Google.Protobuf;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Sdk.Network;

// The two accounts that a player can bind, so as to find her progress on another computer.
public sealed partial class AccountManager
{
    private static readonly Service Social = new(
        Name: "facebook",
        EmptyToken: "IsLoggedInAndEmptyFacebookToken",
        Taken: ErrorCode.FacebookAlreadyBindedError,
        Find: static () => FacebookManager.Instance,
        IsComplete: static user => user.userToken is { Length: > 0 },
        LoginRequest: static user => new() { FacebookToken = user.userToken },
        Forget: static () => Common.FacebookId = ""
    );

    private static readonly Service Second = new(
        Name: "apple",
        EmptyToken: "IsLoggedInAndEmptyAppleToken",
        Taken: ErrorCode.AppleIdAlreadyBindedError,
        Find: static () => AppleLoginManager.Instance,
        IsComplete: static user => user is { appleIdentityToken.Length: > 0, appleAuthorizationCode.Length: > 0 },
        LoginRequest: static user =>
            new() { AppleIdentityToken = user.appleIdentityToken, AppleAuthorizationCode = user.appleAuthorizationCode },
        Forget: static () => Common.AppleAccountId = ""
    );

    /// <summary>The last binding or sign-in failed because the account's name is known with another password.</summary>
    public bool WasPasswordWrong { get; private set; }

    public bool HasBindFacebook() => GetFacebookId().Length > 0;

    public bool HasBindEmail() => StorageManager.Instance.TryGetStorage<StorageCommon>()?.Email is { Length: > 0 };

    public bool HasBindApple() =>
        AppleLoginManager.Instance.IsCurrentPlatformSupported()
        && StorageManager.Instance.TryGetStorage<StorageCommon>()?.AppleAccountId is { Length: > 0 };

    public string GetFacebookId() => StorageManager.Instance.TryGetStorage<StorageCommon>()?.FacebookId ?? "";

    /// <summary>Binds the account with friends. When it belongs to another player, this device becomes hers.</summary>
    public void BindFacebook(Action<bool>? callback, Action? cancelCallback = null) =>
        Bind<CBindFacebook, SBindFacebook>(
            Social,
            HasBindFacebook,
            static user => new() { FacebookToken = user.userToken },
            static reply =>
            {
                Common.FacebookId = First(Common.FacebookId, reply.FacebookId);
                Common.FacebookName = First(Common.FacebookName, reply.FacebookName);
                Common.FacebookEmail = First(Common.FacebookEmail, reply.FacebookEmail);
            },
            callback,
            cancelCallback
        );

    /// <summary>Binds the second account in the same way.</summary>
    public void BindApple(Action<bool>? callback, Action? cancelCallback = null) =>
        Bind<CBindApple, SBindApple>(
            Second,
            HasBindApple,
            static user =>
                new() { AppleIdentityToken = user.appleIdentityToken, AppleAuthorizationCode = user.appleAuthorizationCode },
            static reply => Common.AppleAccountId = First(Common.AppleAccountId, reply.AppleAccountId),
            callback,
            cancelCallback
        );

    public void LogoutWithFacebook(Action<bool>? callback) =>
        Unbind<CUnbindFacebook, SUnbindFacebook>(Social, new() { DeviceId = DeviceHelper.GetDeviceId() }, callback);

    public void LogoutWithApple(Action<bool>? callback)
    {
        if (!AppleLoginManager.Instance.IsCurrentPlatformSupported())
            callback?.Invoke(false);
        else
            Unbind<CUnbindApple, SUnbindApple>(Second, new() { DeviceId = DeviceHelper.GetDeviceId() }, callback);
    }

    /// <summary>The server runs inside the game, and the player has no account of this service that she made elsewhere.</summary>
    internal bool UsesHouseAccount(StandInAccount house)
    {
        if (APIManager.Instance.Link is not { IsInside: true })
            return false;
        var bound = house.Service == StandInAccount.Social ? Common.FacebookId : Common.AppleAccountId;
        return bound is not { Length: > 0 } || bound == house.Id;
    }

    // The house accounts of the server inside the game are known to no other server. There the player is asked for a name and a
    // password, with which she can also sign in on another computer.
    private static void ForgetHouseAccounts()
    {
        if (APIManager.Instance.Link is not { IsInside: false })
            return;
        if (Common.FacebookId == StandInAccount.OfTheHouse(StandInAccount.Social).Id)
            Social.Forget();
        if (Common.AppleAccountId == StandInAccount.OfTheHouse(StandInAccount.Second).Id)
            Second.Forget();
    }

    /// <summary>The account to sign in with: of two, the one with friends.</summary>
    private Service? BoundService =>
        HasBindFacebook() ? Social
        : HasBindApple() ? Second
        : null;

    private void Bind<TReq, TResp>(
        Service service,
        Func<bool> isBound,
        Func<UserInfo, TReq> request,
        Action<TResp> keep,
        Action<bool>? callback,
        Action? cancelled
    )
        where TReq : IMessage
        where TResp : class, IMessage
    {
        WasPasswordWrong = false;
        if (isBound())
            callback?.Invoke(true);
        else
            AskUser(service, WithServer, callback, cancelled);

        void WithServer(UserInfo user)
        {
            // Without a sign-in there is no player to bind the account to.
            if (!HasLogin)
            {
                Switch(user);
                return;
            }
            APIManager.Instance.Send<TReq, TResp>(
                request(user),
                reply =>
                {
                    keep(reply);
                    StorageManager.Instance.GetOrCreateProfile(Done);
                },
                (code, text, _) =>
                {
                    Log.Info($"bind {service.Name} failure errno {code} errmsg {text}");
                    if (code == service.Taken)
                    {
                        Clear();
                        Switch(user);
                        return;
                    }
                    LastErrorMessage = text;
                    WasPasswordWrong = code == ErrorCode.GmPasswordMismatchError;
                    Done(false);
                }
            );
        }

        void Switch(UserInfo user) => SignIn(service.LoginRequest(user), OnSwitched);

        void OnSwitched(bool success)
        {
            // The profile that was taken over may be older than the binding.
            if (success)
                UpdateStorageAfterLogin(LoginResult!);
            Done(success);
        }

        void Done(bool success)
        {
            // Forgets what the player typed: every later attempt would use it without asking her.
            if (!success && !isBound())
                service.Manager.LogOut(null);
            callback?.Invoke(success);
        }
    }

    private static void Unbind<TReq, TResp>(Service service, TReq request, Action<bool>? callback)
        where TReq : IMessage
        where TResp : class, IMessage
    {
        APIManager.Instance.Send<TReq, TResp>(
            request,
            _ => service.Manager.LogOut((_, _, error) => End(error.err == SDKError.Success)),
            (_, _, _) => End(false)
        );

        void End(bool success)
        {
            if (success)
                service.Forget();
            callback?.Invoke(success);
        }
    }

    /// <summary>Gets the player's credentials from a service, which asks her when it has none.</summary>
    private void AskUser(Service service, Action<UserInfo> use, Action<bool>? failed, Action? cancelled)
    {
        if (service.Manager.User is { } known)
            Take(service, known, new SDKError(SDKError.Success), use, failed);
        else
            service.Manager.Login(
                (_, user, error) =>
                {
                    if (error.err == SDKError.UserCanceled)
                        Log.Info($"{service.Name} user canceled");
                    if (error.err == SDKError.UserCanceled && cancelled is not null)
                        cancelled();
                    else
                        Take(service, user, error, use, failed);
                }
            );
    }

    /// <summary>Goes on with credentials that are complete; of any others it keeps the reason and reports the failure.</summary>
    private void Take(Service service, UserInfo? user, SDKError error, Action<UserInfo> use, Action<bool>? failed)
    {
        if (error.err == SDKError.Success && user is not null && service.IsComplete(user))
        {
            use(user);
            return;
        }
        LastErrorMessage = error.err == SDKError.Success ? service.EmptyToken : error.errmsg ?? "";
        failed?.Invoke(false);
    }

    private void ReauthFacebookToken(Action<bool> callback)
    {
        Happening.Tell<ReauthFacebookAccessTokenPopEvent>(CommonGameEventType.ReauthFacebookAccessTokenPop);
        FacebookManager.Instance.ReauthFacebookToken((_, user, error) => Take(Social, user, error, OnRenewed, OnRefused));

        void OnRenewed(UserInfo user)
        {
            Happening.Tell<ReauthFacebookAccessTokenSuccessEvent>(CommonGameEventType.ReauthFacebookAccessTokenSuccess);
            Preferences.SetInt(ReauthKey, 0);
            SignIn(Social.LoginRequest(user), callback);
        }

        void OnRefused(bool _)
        {
            Happening.Tell<ReauthFacebookAccessTokenFailureEvent>(CommonGameEventType.ReauthFacebookAccessTokenFailure);
            callback(false);
        }
    }

    /// <summary>The differences between the two accounts.</summary>
    /// <param name="EmptyToken">The error text for a user whose credentials are missing.</param>
    /// <param name="Taken">The server's error when the account belongs to another player.</param>
    /// <param name="Forget">Removes the account from the save.</param>
    private sealed record Service(
        string Name,
        string EmptyToken,
        ErrorCode Taken,
        Func<ILoginManager> Find,
        Func<UserInfo, bool> IsComplete,
        Func<UserInfo, CLogin> LoginRequest,
        Action Forget
    )
    {
        public ILoginManager Manager => Find();
    }
}
