using Engine;
using Google.Protobuf;
using Protocol;

namespace Sdk.Network;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class APIManager
{
    public long GetServerTimeOffset() => serverTimeOffset;

    public ulong GetLastSyncLocalTime() => lastSyncLocalTime;

    public static byte[] gunzip(byte[] fi) => BodyCodec.Gunzip(fi);

    /// <summary>Calls back for the server's messages of one class. An earlier callback for that class is replaced.</summary>
    public void OnPush<T>(Action<T> callback)
        where T : IMessage
    {
        if (pushCallbacks.ContainsKey(typeof(T).Name))
            Log.Info("push callback duplicated, replacing...");
        pushCallbacks[typeof(T).Name] = message => callback((T)message);
    }

    /// <summary>Sends a request over the socket, whatever its endpoint prefers.</summary>
    public void sendWebsocketMessage<TReq, TResp>(TReq req, Action<TResp>? onResponse, Action<ErrorCode, string, TResp?>? onError)
        where TReq : IMessage
        where TResp : class, IMessage => SendWebsocketMessage(Call.Of(req, onResponse, onError));
}
