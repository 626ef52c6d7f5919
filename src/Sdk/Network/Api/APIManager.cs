using System.Globalization;
using Engine;
using Google.Protobuf;
using Protocol;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Network;

/// <summary>
/// Sends all requests to the game server. Each ends in exactly one of its two callbacks, on the main thread; at most one server
/// message, one reply and one error are handled in a frame. Nothing is sent twice.
/// </summary>
public sealed partial class APIManager : Manager<APIManager>
{
    private readonly List<Call> calls = [];
    private readonly Queue<(string Name, Action Deliver)> pushCallbackQueue = [];
    private readonly Queue<(string Name, Action Deliver)> respCallbakQueue = [];
    private readonly Queue<(string Name, Action Deliver)> errorCallbackQueue = [];
    private BodyCodec codec = null!;
    private HttpChannel? http;
    private float networkTimer;

    /// <summary>The address of the server; null while the game plays without one.</summary>
    public ServerLink? Link { get; private set; }

    public bool Inited { get; private set; }

    /// <summary>Whether a request could reach a server.</summary>
    public bool HasNetwork { get; private set; }

    public NetworkStatus GetNetworkStatus { get; private set; }

    internal HttpClient? Client => http?.Client;

    private static AccountManager Account => AccountManager.Instance;

    /// <summary>Sends all requests from now on through this link.</summary>
    public void Connect(ServerLink? link)
    {
        Link = link;
        http = link is null ? null : new HttpChannel(link, codec);
        ReadNetwork();
        Log.Info($"api server host = {link?.Url ?? "none"}");
        // The first request is slow, because it loads and compiles much code. This one does so during the loading screen, and
        // never leaves the process.
        if (link is { IsInside: true, InStep: false })
            Task.Run(() => http!.Start(new CGetConfig(), APIConfig.APIEntries[nameof(CGetConfig)], [], CancellationToken.None));
    }

    /// <summary>
    /// Sends a request, which the caller must not change afterwards. An error has a reply only when the server sent it.
    /// </summary>
    /// <param name="complete">Fills in what takes long to make, in the background just before the request is sent.</param>
    public void Send<TReq, TResp>(
        TReq imessage,
        Action<TResp>? onResponse,
        Action<ErrorCode, string, TResp?>? onError,
        Action? complete = null
    )
        where TReq : IMessage
        where TResp : class, IMessage
    {
        var request = typeof(TReq).Name;
        var reply = typeof(TResp).Name;
        if (typeof(TResp) == typeof(IMessage))
        {
            Log.Warning("APIManager.Send is deprecated, please use APIManager.Send<T1,T2> instead.");
        }
        else if (request[0] != 'C' || reply[0] != 'S' || request[1..] != reply[1..])
        {
            Log.Error($"request type {request} response type {reply} not match");
            onError?.Invoke(ErrorCode.ParameterError, "request and response type not match", null);
            return;
        }
        var call = Call.Of(imessage, onResponse, onError);
        call.Complete = complete;
        if (call.Entry is null)
            onError?.Invoke(ErrorCode.ApiNotExistsError, call.NoEndpoint, null);
        else if (complete is null && WebsocketConnted && call.Entry.scheme is "ws" or "wss")
            SendWebsocketMessage(call);
        else
            SendHttp(call);
    }

    protected override void InitImmediately()
    {
        var settings = ConfigurationController.Instance;
        codec = new BodyCodec(settings.APIServerSecret);
        if (settings.APIConfigClassName.Length > 0)
            APIConfig.SetUp(settings.APIConfigClassName);
        ReadNetwork();
        Inited = true;
    }

    protected override void Update(float dt)
    {
        // Network times are real times, also in a paused or faster game.
        dt = Time.RealDelta;
        networkTimer += dt;
        if (networkTimer >= 1)
            ReadNetwork();
        TickHeartBeat(dt);
        TickWebsocket(dt);
        for (var i = 0; i < calls.Count; i++)
        {
            if (Advance(calls[i]) is not { } outcome)
                continue;
            var call = calls[i];
            calls.RemoveAt(i);
            i--;
            Finish(call, outcome);
        }
        Deliver(pushCallbackQueue);
        Deliver(respCallbakQueue);
        Deliver(errorCallbackQueue);
    }

    private void ReadNetwork()
    {
        networkTimer = 0;
        GetNetworkStatus = Link is null ? NetworkStatus.NoNetwork : DeviceHelper.GetNetworkStatus();
        HasNetwork = GetNetworkStatus != NetworkStatus.NoNetwork;
    }

    private void SendHttp(Call call)
    {
        if (HasNetwork)
            Account.DropExpiredToken();
        if (!HasNetwork)
            Finish(call, new(ErrorCode.NetworkError, "no network"));
        else if (!call.Entry!.ignoreAuth && Account.loginStatus == LoginStatus.LOGOUT)
            Finish(call, new(ErrorCode.TokenExpireError, "not login"));
        else
        {
            call.StartClock("timeout wating for login lock");
            calls.Add(call);
            if (call.Entry.ignoreAuth || Account.HasLogin)
                Post(call);
        }
    }

    private void Post(Call call)
    {
        call.StartClock("http request timeout");
        call.Token = Account.Token;
        call.Flight = http!.Start(call.Request, call.Entry!, Headers(), call.Cancel.Token, call.Complete);
    }

    /// <summary>
    /// The outcome of the call; null while it is running. A call that has waited for the sign-in is posted here.
    /// </summary>
    private Outcome? Advance(Call call)
    {
        if (call.Flight is { IsCompleted: true })
            return call.Flight.Result;
        if (Time.RealNow >= call.Deadline)
        {
            _ = call.Cancel.CancelAsync();
            return new(ErrorCode.HttpTimeoutError, call.TimeoutText);
        }
        if (call.Flight is null && Account.HasLogin)
            Post(call);
        return null;
    }

    private void Finish(Call call, Outcome outcome)
    {
        if (outcome.ServerTime > 0)
            SaveServerTime(outcome.ServerTime);
        if (outcome.Unreadable is { } error)
            BIManager.Instance.SendException(error, 0, call.Name);
        if (outcome.Code == ErrorCode.Success)
        {
            respCallbakQueue.Enqueue((call.Name, () => call.OnResponse?.Invoke(outcome.Reply!)));
            return;
        }
        // An error about an old token does not concern the one that has replaced it.
        var isTokenReplaced = Account.Token is { } token && token != call.Token;
        if (outcome.Reply is not null && !isTokenReplaced)
        {
            if (outcome.Code == ErrorCode.RefreshTokenExpireError)
                Account.OnRefreshTokenExpire();
            else if (outcome.Code == ErrorCode.TokenExpireError)
                Account.OnTokenExpire();
        }
        errorCallbackQueue.Enqueue((call.Name, () => call.OnError?.Invoke(outcome.Code, outcome.Text, outcome.Reply)));
    }

    private static void Deliver(Queue<(string Name, Action Deliver)> queue)
    {
        if (!queue.TryDequeue(out var next))
            return;
        try
        {
            next.Deliver();
        }
        catch (Exception error)
        {
            BIManager.Instance.SendException(error, 0, next.Name);
        }
    }

    /// <summary>The player and device, for the headers of a request and the query of the socket.</summary>
    private static List<(string Name, string Value)> Headers()
    {
        List<(string, string)> headers =
        [
            (ApiHeaders.Type, ApiHeaders.Protobuf),
            (ApiHeaders.AcceptGzip, "1"),
            (ApiHeaders.Platform, DeviceHelper.GetPlatformString()),
            (ApiHeaders.ClientVersionName, DeviceHelper.GetAppVersion()),
            (ApiHeaders.ClientVersionCode, DeviceHelper.GetVersionCode().ToString(CultureInfo.InvariantCulture)),
            ("User-Agent", DeviceHelper.GetUserAgent()),
            (ApiHeaders.DeviceId, DeviceHelper.GetDeviceId()),
        ];
        if (StorageManager.Instance.TryGetStorage<StorageCommon>() is { } common)
            headers.Add((ApiHeaders.UserGroup, common.AdsPredictUserGroup.ToString(CultureInfo.InvariantCulture)));
        if (Account.Token is { Length: > 0 } token)
            headers.Add((ApiHeaders.Token, token));
        return headers;
    }

    /// <summary>A request from Send to its outcome. Without a flight it is still waiting for the sign-in.</summary>
    private sealed class Call(IMessage request, Action<IMessage>? onResponse, Action<ErrorCode, string, IMessage?>? onError)
    {
        public IMessage Request => request;
        public string Name => request.GetType().Name;
        public APIEntry? Entry => field ??= APIConfig.APIEntries.GetValueOrDefault(Name);
        public string NoEndpoint => "api mapping dosen't contain the " + Name;
        public Action<IMessage>? OnResponse => onResponse;
        public Action<ErrorCode, string, IMessage?>? OnError => onError;
        public CancellationTokenSource Cancel { get; } = new();
        public Task<Outcome>? Flight { get; set; }
        public Action? Complete { get; set; }
        public string? Token { get; set; }
        public double Deadline { get; private set; }
        public string TimeoutText { get; private set; } = "";

        public static Call Of<T>(IMessage request, Action<T>? onResponse, Action<ErrorCode, string, T?>? onError)
            where T : class =>
            new(request, reply => onResponse?.Invoke((T)reply), (code, text, reply) => onError?.Invoke(code, text, (T?)reply));

        public void StartClock(string timeoutText)
        {
            Deadline = Time.RealNow + Math.Max(ConfigurationController.Instance.APIServerTimeout, Entry!.timeout);
            TimeoutText = timeoutText;
        }
    }
}
