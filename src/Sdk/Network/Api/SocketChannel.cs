/*
 * Wraps one Socket.IO client. Open builds it in the background, and connecting, sending, closing
 * and disposing run as background work that first awaits that build, so Open must come before
 * them. Events travel the other way: Report posts them to the main thread, where they change
 * IsOpen and call the owner's callbacks. Acknowledgements skip that step and complete Emit's task
 * straight from the client's callback. A failure in the background work arrives as Failed until
 * the channel is disposed.
 */
using System.Collections.Specialized;
using System.Globalization;
using System.Text.Json;
using Engine;
using Google.Protobuf;
using Protocol;
using SocketIOClient;
using SocketIOClient.Common;

namespace Sdk.Network;

/// <summary>One Socket.IO connection. It calls back on the main thread, and no more after it was disposed.</summary>
internal sealed class SocketChannel(string url, List<(string Name, string Value)> query, BodyCodec codec) : IDisposable
{
    /// <summary>
    /// Holds the build itself, so an address that cannot be parsed throws where Use awaits the
    /// task, and ends in Failed.
    /// </summary>
    private Task<SocketIO> socket = null!;
    private bool isDisposed;

    public required Action Connected { get; init; }

    public required Action Disconnected { get; init; }

    public required Action Failed { get; init; }

    /// <summary>Called with the message's class name and its body.</summary>
    public required Action<string, byte[]> Pushed { get; init; }

    public bool IsOpen { get; private set; }

    /// <summary>
    /// Call it once per channel: another call would put a second client in the field, and Dispose
    /// reaches only the one it finds there.
    /// </summary>
    public void Open()
    {
        socket = Task.Run(Create);
        Use(static client => client.ConnectAsync());
    }

    /// <summary>
    /// IsOpen stays true until the client's disconnect event has reached the main thread.
    /// </summary>
    public void Close() => Use(static client => client.DisconnectAsync());

    /// <summary>Ends with the server's acknowledgement, or never.</summary>
    public Task<Outcome> Emit(IMessage request, APIEntry entry)
    {
        var name = request.GetType().Name;
        var answered = new TaskCompletionSource<Outcome>();
        // The request is encoded later, on a background thread, so it must not be changed after
        // the call. When encoding throws, Failed is reported and the returned task stays
        // unfinished.
        Use(client =>
        {
            var body = codec.Encode(request, entry.gzip, out var packed);
            return client.EmitAsync(name, [body, packed], ack =>
            {
                answered.TrySetResult(Read(name, ack.RawText, ack.GetValue<byte[]>));
                return Task.CompletedTask;
            });
        });
        return answered.Task;
    }

    public void Dispose()
    {
        isDisposed = true;
        IsOpen = false;
        // The client is disposed even when disconnecting throws. That error is not reported,
        // because isDisposed is already set.
        Use(static async client =>
        {
            using (client)
                if (client.Connected)
                    await client.DisconnectAsync().ConfigureAwait(false);
        });
    }

    private SocketIO Create()
    {
        var address = new Uri(url);
        var values = new NameValueCollection();
        foreach (var (name, value) in query)
            values[name] = value;
        // The address is split: its path /api/ becomes the option /api/socket.io, and no path
        // gives /socket.io. The client does not reconnect by itself, so that is left to the owner.
        var client = new SocketIO(
            new Uri(address.GetLeftPart(UriPartial.Authority)),
            new SocketIOOptions
            {
                Path = address.AbsolutePath.TrimEnd('/') + "/socket.io",
                Transport = TransportProtocol.WebSocket,
                Reconnection = false,
                Query = values,
            }
        );
        client.OnConnected += (_, _) =>
            Report(() =>
            {
                IsOpen = true;
                Connected();
            });
        client.OnDisconnected += (_, _) =>
            Report(() =>
            {
                IsOpen = false;
                Disconnected();
            });
        client.OnError += (_, _) => Report(Failed);
        On("/debug", static packet => Log.Info($"websocket debug: {packet.RawText}"));
        On("/error", static packet => Log.Error($"websocket error: {packet.RawText}"));
        On("/push", packet =>
        {
            // The event's own name is the first argument in the packet.
            var arguments = Arguments(packet.RawText)[1..];
            // In ["/push", "Name", {"_placeholder":true}] the slice leaves the placeholder at
            // index 1. GetValue does not count the event's name either, so the indexes agree.
            if (arguments.Length > 0)
                Pushed(arguments[0].ToString(), Attachment(arguments, packet.GetValue<byte[]>));
        });
        return client;

        void On(string name, Action<IEventContext> handle) => client.On(name, packet =>
            {
                Report(() => handle(packet));
                return Task.CompletedTask;
            });
    }

    /// <summary>
    /// Reads an acknowledgement: error number, error text, an unused value, and whether the attached body is compressed.
    /// </summary>
    private Outcome Read(string name, string packet, Func<int, byte[]?> bytesAt)
    {
        try
        {
            var arguments = Arguments(packet);
            // A packet with fewer than four elements counts as uncompressed.
            var packed = arguments is [_, _, _, { ValueKind: JsonValueKind.True }, ..];
            // The body is decoded before the error number is parsed, so an unreadable body gives
            // UnknownError whatever number came with it.
            var reply = codec.Decode(Messages.CreateReply(name)!, Attachment(arguments, bytesAt), packed);
            return new(
                (ErrorCode)int.Parse(arguments[0].ToString(), CultureInfo.InvariantCulture),
                arguments[1].ToString(),
                reply
            );
        }
        catch (Exception error)
        {
            return Outcome.Of(error);
        }
    }

    private static JsonElement[] Arguments(string packet) => [.. JsonElement.Parse(packet).EnumerateArray()];

    /// <summary>
    /// The bytes travel outside the JSON, where an object with _placeholder marks their position:
    /// index 4 in [0, "", null, true, {"_placeholder":true}]. Without a placeholder or bytes the
    /// body is empty.
    /// </summary>
    private static byte[] Attachment(JsonElement[] arguments, Func<int, byte[]?> bytesAt)
    {
        var place = Array.FindIndex(arguments, static each =>
            each.ValueKind == JsonValueKind.Object && each.TryGetProperty("_placeholder", out _)
        );
        return place < 0 ? [] : bytesAt(place) ?? [];
    }

    /// <summary>
    /// Each call starts its own task, so two calls in a row may overlap or change order.
    /// </summary>
    private void Use(Func<SocketIO, Task> work) =>
        Task.Run(async () =>
        {
            try
            {
                await work(await socket.ConfigureAwait(false)).ConfigureAwait(false);
            }
            catch (Exception)
            {
                Report(Failed);
            }
        });

    private void Report(Action report) =>
        MainThread.Post(() =>
        {
            // Checked when the posted action runs, so reports already queued at Dispose are
            // dropped too.
            if (!isDisposed)
                report();
        });
}
