using Engine;
using Google.Protobuf;
using Protocol;
using Sdk.Core;

namespace Sdk.Network;

// The socket: messages from the server, and requests whose endpoint asks for it. Off unless the settings switch it on.
public sealed partial class APIManager
{
    private const float ReconnectSeconds = 10;

    private readonly Dictionary<string, Action<IMessage>> pushCallbacks = [];
    private SocketChannel? socketManager;

    // A player who is still signed in from the last run is connected with the first frame.
    private float websocketAutoReconnectTimer = ReconnectSeconds;

    public bool WebsocketConnted => socketManager is { IsOpen: true };

    private bool WantsWebsocket =>
        Link is { IsInside: false } && ConfigurationController.Instance.SocketIOEnabled && !WebsocketConnted;

    /// <summary>Opens the socket, if it is switched on and the player is signed in.</summary>
    public void InitWebsocket()
    {
        if (!WantsWebsocket || !Account.HasLogin)
            return;
        websocketAutoReconnectTimer = 0;
        socketManager?.Dispose();
        socketManager = new SocketChannel(Link!.Url, [.. Headers(), ("x-encrypted", "true")], codec)
        {
            Connected = static () =>
            {
                Log.Info("SocketIO Connect");
                Happening.Tell<SocketIOConnected>(CommonGameEventType.SocketIoConnected);
            },
            Disconnected = () =>
            {
                Log.Info("SocketIO Disconnect");
                Happening.Tell<SocketIODisconnected>(CommonGameEventType.SocketIoDisconnected);
                InitWebsocket();
            },
            Failed = static () =>
            {
                Log.Error("SocketIO Error");
                Happening.Tell<SocketIOError>(CommonGameEventType.SocketIoError);
            },
            Pushed = OnPushed,
        };
        socketManager.Open();
    }

    /// <summary>Closes the socket; it is opened again with the token of that moment.</summary>
    public void CloseWebsocket()
    {
        if (WebsocketConnted)
            socketManager!.Close();
    }

    protected override void OnDestroy() => socketManager?.Dispose();

    private void SendWebsocketMessage(Call call)
    {
        call.StartClock("websocket timeout");
        call.Token = Account.Token;
        call.Flight = socketManager!.Emit(call.Request, call.Entry!);
        calls.Add(call);
    }

    private void TickWebsocket(float dt)
    {
        if (!WantsWebsocket)
            return;
        websocketAutoReconnectTimer += dt;
        if (websocketAutoReconnectTimer <= ReconnectSeconds)
            return;
        websocketAutoReconnectTimer = 0;
        InitWebsocket();
    }

    private void OnPushed(string name, byte[] body)
    {
        if (!pushCallbacks.TryGetValue(name, out var callback))
        {
            Log.Error($"websocket push {name} no callbacks");
            return;
        }
        try
        {
            var message = codec.Decode(Messages.Create(name)!, body, packed: false);
            pushCallbackQueue.Enqueue((name, () => callback(message)));
        }
        catch (Exception error) when (error is InvalidProtocolBufferException or InvalidDataException)
        {
            Log.Error($"websocket push {name} cannot be read: {error.Message}");
        }
    }
}
