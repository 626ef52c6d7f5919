using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Downloads;

/// <summary>The line between game and host: it notes each request, and can break in the middle of an answer.</summary>
public sealed class Relay : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<string> requests = [];

    public Relay(int port)
    {
        listener.Start();
        Task.Run(async () =>
        {
            while (true)
                _ = Carry(await listener.AcceptSocketAsync(), port);
        });
    }

    public string Url => $"http://{listener.LocalEndpoint}/resources";

    /// <summary>
    /// Given a request with its headers, the bytes of the answer after which the line breaks; null leaves it whole.
    /// </summary>
    public Func<string, int?> CutAfter { get; set; } = static _ => null;

    /// <summary>From now on no request that holds this text is answered.</summary>
    public void Break(string at) => CutAfter = request => request.Contains(at, StringComparison.Ordinal) ? 0 : null;

    /// <summary>All answers come whole again.</summary>
    public void Mend() => CutAfter = static _ => null;

    /// <summary>Whether it carries only a hundred bytes at a time, twenty times a second.</summary>
    public bool Drips { get; set; }

    /// <summary>The requests since the last call that hold this text.</summary>
    public List<string> TakeRequests(string text)
    {
        lock (requests)
        {
            var found = requests.FindAll(request => request.Contains(text, StringComparison.Ordinal));
            requests.Clear();
            return found;
        }
    }

    public void Dispose() => listener.Dispose();

    private async Task Carry(Socket game, int port)
    {
        using var closing = game;
        using var host = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        game.NoDelay = true;
        await host.ConnectAsync(IPAddress.Loopback, port);
        // The bytes of the answer that may still pass.
        var left = int.MaxValue;
        await Task.WhenAny(Pump(game, host, Note), Pump(host, game, Cut));

        int Note(Memory<byte> bytes)
        {
            var request = Encoding.ASCII.GetString(bytes.Span);
            lock (requests)
                requests.Add(request);
            left = CutAfter(request) ?? int.MaxValue;
            return bytes.Length;
        }

        int Cut(Memory<byte> bytes)
        {
            var passing = Math.Min(bytes.Length, left);
            left -= passing;
            return passing;
        }
    }

    /// <summary>Carries bytes until one side closes, or until fewer are let through than came.</summary>
    private async Task Pump(Socket from, Socket to, Func<Memory<byte>, int> letThrough)
    {
        var buffer = new byte[16384];
        while (true)
        {
            var count = await from.ReceiveAsync(buffer.AsMemory(0, Drips ? 100 : buffer.Length));
            if (count == 0)
                return;
            var passing = letThrough(buffer.AsMemory(0, count));
            await to.SendAsync(buffer.AsMemory(0, passing));
            if (Drips)
                await Task.Delay(50);
            if (passing < count)
                return;
        }
    }
}
