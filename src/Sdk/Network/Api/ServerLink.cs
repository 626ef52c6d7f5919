namespace Sdk.Network;

/// <summary>How to reach the game server, or the server of resources. The program that starts the game sets it.</summary>
/// <param name="Url">The address before the path of every endpoint, with its scheme.</param>
/// <param name="Connect">Makes the handler that carries the requests. Called once, in a real run in the background.</param>
public sealed record ServerLink(string Url, Func<HttpMessageHandler> Connect)
{
    /// <summary>
    /// Whether the server runs in this process: then it has the game's clock, and no other device can reach it.
    /// </summary>
    public bool IsInside { get; init; }

    /// <summary>
    /// For tests, whose frames are faster than the clock. Requests are handled inside the call, so that their answers arrive in
    /// the next frame on every machine.
    /// </summary>
    public bool InStep { get; init; }

    /// <summary>A game server on the network.</summary>
    public static ServerLink To(string url, bool inStep = false) =>
        new(url.TrimEnd('/'), () => inStep ? new Blocking { InnerHandler = Sockets() } : Sockets()) { InStep = inStep };

    // Redirects are refused, because they would send the token to another host.
    private static SocketsHttpHandler Sockets() => new() { AllowAutoRedirect = false, UseCookies = false };

    /// <summary>Blocks the frame until the whole reply is there.</summary>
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
