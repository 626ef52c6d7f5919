namespace Sdk.Network;

/// <summary>The way to the game server. Whoever starts the game knows where that runs; the game does not.</summary>
/// <param name="Url">What stands before the path of every endpoint, scheme included.</param>
/// <param name="Connect">Makes the handler that carries the requests; called once, and in a real run beside the frames.</param>
public sealed record ServerLink(string Url, Func<HttpMessageHandler> Connect)
{
    /// <summary>The server runs in this process: it shares the game's clock, and no other device can reach it.</summary>
    public bool IsInside { get; init; }

    /// <summary>
    /// For runs whose frames are no measure of time. Requests are worked off inside the call, so that what a handler answers
    /// at once arrives in the very next frame, on every machine.
    /// </summary>
    public bool InStep { get; init; }

    /// <summary>A server on the network.</summary>
    public static ServerLink To(string url, bool inStep = false) =>
        new(url.TrimEnd('/'), () => inStep ? new Blocking { InnerHandler = Sockets() } : Sockets()) { InStep = inStep };

    // A redirect would carry the token to a host that nobody named.
    private static SocketsHttpHandler Sockets() => new() { AllowAutoRedirect = false, UseCookies = false };

    /// <summary>Holds the frame until the whole reply is there.</summary>
    private sealed class Blocking : DelegatingHandler
    {
        private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            using var limit = new CancellationTokenSource(Patience);
            var response = Send(request, limit.Token);
            response.Content.LoadIntoBufferAsync(Protocol.BodyCodec.MaxBytes, limit.Token).GetAwaiter().GetResult();
            return Task.FromResult(response);
        }
    }
}
