using System.Net;

namespace Server;

/// <summary>
/// Lets an <see cref="HttpClient"/> talk to a server in the same process, under any address. No port is opened.
/// </summary>
public sealed class ServerHandler(GameServer server) : HttpMessageHandler
{
    /// <summary>
    /// Answers inside the call instead of on a pool thread. For the game, whose requests are on such a thread already, and for
    /// tests that step the time themselves.
    /// </summary>
    public bool Inline { get; init; }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Inline
            ? Task.FromResult(Send(request, cancellationToken))
            : Task.Run(() => Send(request, cancellationToken)).WaitAsync(cancellationToken);

    protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var body = new MemoryStream();
        request.Content?.CopyTo(body, null, cancellationToken);
        var address = request.RequestUri!;
        var reply = server.Handle(
            new(
                request.Method.Method,
                address.GetLeftPart(UriPartial.Authority),
                address.AbsolutePath,
                name => request.Headers.NonValidated.TryGetValues(name, out var values) ? values.ToString() : null,
                body.ToArray()
            )
        );

        var response = new HttpResponseMessage((HttpStatusCode)reply.Status)
        {
            RequestMessage = request,
            Content = new ByteArrayContent(reply.Body) { Headers = { ContentType = new(reply.ContentType) } },
        };
        foreach (var (name, value) in reply.Headers)
            response.Headers.TryAddWithoutValidation(name, value);
        return response;
    }
}
