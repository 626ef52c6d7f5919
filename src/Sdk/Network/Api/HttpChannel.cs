using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Engine.Data;
using Google.Protobuf;
using Protocol;

namespace Sdk.Network;

/// <summary>Sends one request to the server and returns its reply. It can run on any thread.</summary>
internal sealed class HttpChannel(ServerLink link, BodyCodec codec)
{
    private readonly Lazy<HttpClient> client = new(() =>
        new HttpClient(link.Connect()) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = BodyCodec.MaxBytes }
    );

    public HttpClient Client => client.Value;

    public Task<Outcome> Start(
        IMessage request,
        APIEntry entry,
        List<(string Name, string Value)> headers,
        CancellationToken cancel,
        Action? complete = null
    )
    {
        return link.InStep ? Run() : Task.Run(Run, CancellationToken.None);

        Task<Outcome> Run()
        {
            complete?.Invoke();
            return Exchange(request, entry, headers, cancel);
        }
    }

    private async Task<Outcome> Exchange(
        IMessage request,
        APIEntry entry,
        List<(string Name, string Value)> headers,
        CancellationToken cancel
    )
    {
        try
        {
            // Waits for the save: if the game were killed now, its next start would not know of the change that this request
            // makes on the server.
            if (entry.method != "GET")
                Preferences.WaitForSave();
            using var post = new HttpRequestMessage(HttpMethod.Post, link.Url + entry.uri);
            post.Content = new ByteArrayContent(codec.Encode(request, entry.gzip, out var packed));
            post.Content.Headers.TryAddWithoutValidation("content-type", ApiHeaders.OctetStream);
            post.Headers.TryAddWithoutValidation(ApiHeaders.Method, entry.method);
            foreach (var (name, value) in headers)
                post.Headers.TryAddWithoutValidation(name, value);
            if (packed)
                post.Headers.TryAddWithoutValidation(ApiHeaders.Gzip, "1");

            using var response = await Client.SendAsync(post, cancel).ConfigureAwait(false);
            if (!response.IsSuccessStatusCode && response.StatusCode != HttpStatusCode.NotModified)
                return new(ErrorCode.HttpError, ((int)response.StatusCode).ToString(CultureInfo.InvariantCulture));
            return Read(
                request.GetType().Name,
                response,
                await response.Content.ReadAsByteArrayAsync(cancel).ConfigureAwait(false)
            );
        }
        catch (OperationCanceledException)
        {
            return new(ErrorCode.HttpError, "http request aborted");
        }
        catch (HttpRequestException error)
            when (error.GetBaseException() is SocketException { SocketErrorCode: SocketError.TimedOut })
        {
            return new(ErrorCode.HttpTimeoutError, "http request timeout");
        }
        catch (HttpRequestException error) when (error.HttpRequestError == HttpRequestError.ResponseEnded)
        {
            return new(ErrorCode.HttpError, "empty response");
        }
        catch (Exception error)
        {
            return new(ErrorCode.UnknownError, error.Message.Length > 0 ? error.Message : "http request error withou exception");
        }
    }

    private Outcome Read(string name, HttpResponseMessage response, byte[] body)
    {
        IMessage reply;
        try
        {
            reply = codec.Decode(Messages.CreateReply(name)!, body, response.Headers.Contains(ApiHeaders.Gzip));
        }
        catch (Exception error)
        {
            return Outcome.Of(error);
        }
        var errno = int.TryParse(Values(ApiHeaders.Errno).FirstOrDefault(), CultureInfo.InvariantCulture, out var number)
            ? number
            : (int)ErrorCode.UnknownError;
        // Of several times the last one that can be read counts.
        ulong time = 0;
        foreach (var value in Values(ApiHeaders.ServerTime))
            if (ulong.TryParse(value, CultureInfo.InvariantCulture, out var said))
                time = said;
        return new((ErrorCode)Math.Max(errno, 0), Values(ApiHeaders.Errmsg).FirstOrDefault() ?? "Unknow", reply)
        {
            ServerTime = time,
        };

        IEnumerable<string> Values(string header) => response.Headers.TryGetValues(header, out var values) ? values : [];
    }
}
