/*
 * Passes sign-in state and compression through to Account and BodyCodec, keeps one callback per
 * class of pushed message, and adds two ways to send. Both wrap the request and its callbacks in a
 * Call. A request refused here ends in Finish with an error code; the others go on to SendHttp or
 * SendWebsocketMessage.
 */
using Engine;
using Google.Protobuf;
using Protocol;

namespace Sdk.Network;

public sealed partial class APIManager
{
    public bool HasLogin => Account.HasLogin;

    public LoginStatus loginStatus => Account.loginStatus;

    /// <summary>Forgets the sign-in.</summary>
    public void Clear() => Account.Clear();

    public static byte[] gzip(byte[] fi) => BodyCodec.Gzip(fi);

    public long GetServerTimeOffset() => serverTimeOffset;

    public ulong GetLastSyncLocalTime() => lastSyncLocalTime;

    public static byte[] gunzip(byte[] fi) => BodyCodec.Gunzip(fi, int.MaxValue);

    /// <summary>Calls back for the server's messages of one class. An earlier callback for that class is replaced.</summary>
    public void OnPush<T>(Action<T> callback)
        where T : IMessage
    {
        if (pushCallbacks.ContainsKey(typeof(T).Name))
            Log.Info("push callback duplicated, replacing...");
        // The key is the class name without its namespace, the form in which SocketChannel hands
        // over pushed messages.
        pushCallbacks[typeof(T).Name] = message => callback((T)message);
    }

    /// <summary>The deprecated form of Send, without types.</summary>
    public void Send(IMessage imessage, Action<IMessage>? onResponse, Action<ErrorCode, string, IMessage?>? onError)
    {
        Log.Error("APIManager.Send is deprecated, please use APIManager.Send<T1,T2> instead.");
        var call = new Call(imessage, onResponse, onError);
        // Without a network, even a request that has no endpoint goes to SendHttp.
        if (HasNetwork && call.Entry is null)
            Finish(call, new(ErrorCode.ApiNotExistsError, call.NoEndpoint));
        else
            SendHttp(call);
    }

    /// <summary>Sends a request over the socket, whatever its endpoint prefers.</summary>
    public void sendWebsocketMessage<TReq, TResp>(TReq req, Action<TResp>? onResponse, Action<ErrorCode, string, TResp?>? onError)
        where TReq : IMessage
        where TResp : class, IMessage
    {
        var call = Call.Of(req, onResponse, onError);
        // The endpoint is checked first, so a request lacking both endpoint and socket gets
        // ApiNotExistsError. An unconnected socket ends the call; there is no fallback to HTTP.
        if (call.Entry is null)
            Finish(call, new(ErrorCode.ApiNotExistsError, call.NoEndpoint));
        else if (!WebsocketConnted)
            Finish(call, new(ErrorCode.NetworkError, "no network"));
        else
            SendWebsocketMessage(call);
    }
}
