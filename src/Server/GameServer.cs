using System.Globalization;
using Google.Protobuf;
using Microsoft.Data.Sqlite;
using Server.Calls;
using Server.Content;
using Server.Data;
using Server.Services;

namespace Server;

/// <summary>
/// Answers every request of the game, from any thread. The constructor does no work: the database is opened by the first request
/// or by <see cref="WarmUp"/>.
/// </summary>
public sealed class GameServer(ServerOptions options) : IDisposable
{
    private readonly BodyCodec codec = new(options.Secret);
    private readonly Store store = new(options);
    private readonly ServerContent content = new(options.ContentFolder);
    private readonly Lazy<Routes> routes = new(() => new());

    /// <summary>
    /// Opens everything on another thread, by a heartbeat: it is refused for want of a token, but by then all is open. An error here
    /// comes again with the first request, which reports it.
    /// </summary>
    public Task WarmUp() =>
        Task.Run(() => Handle(new("POST", "", "/api/heart_beat", name => name == ApiHeaders.Method ? "GET" : null, [])));

    /// <exception cref="InvalidDataException">A content file is faulty; the message says which and where.</exception>
    public void CheckContent() => content.Check();

    /// <exception cref="IOException">The database cannot be opened; the message names its file.</exception>
    public void CheckData() => store.Check();

    /// <summary>Never throws: whatever goes wrong is answered as an error.</summary>
    public ApiReply Handle(ApiRequest request)
    {
        var now = options.Clock().ToUnixTimeMilliseconds();
        Route? route = null;
        try
        {
            if (request.Verb != "POST")
                return store.Work(db => Uploads.Fetch(db, request));
            route = routes.Value.Find(request.Path, request.Header(ApiHeaders.Method))
                ?? throw new Refusal(ErrorCode.ApiNotExistsError, "no such endpoint");
            var answer = Answer(route, request, now);
            return Reply(request, now, ErrorCode.Success, null, answer);
        }
        catch (Refusal refusal)
        {
            return Reply(request, now, refusal.Code, refusal.Message, refusal.Reply);
        }
        catch (ObjectDisposedException)
        {
            return Reply(request, now, ErrorCode.ServerMaintainingError, "the server has stopped", null);
        }
        catch (Exception error)
        {
            // Messages of other exceptions are left out, because they may contain parts of the request.
            var detail = error is SqliteException or IOException or InvalidDataException ? error.Message : error.StackTrace;
            options.Log?.Invoke($"The server failed at {route?.Name ?? "a download"}: {error.GetType().Name} {detail}");
            // A client that downloads a picture does not read "x-errno".
            var reply = Reply(request, now, ErrorCode.UnknownError, "the server failed", null);
            return route is null ? reply with { Status = 500 } : reply;
        }
    }

    public void Dispose() => store.Dispose();

    private IMessage Answer(Route route, ApiRequest request, long now)
    {
        // The body is unpacked before the database is locked, so that a long one does not delay other requests.
        var message = route.Read(codec, request);
        return store.Work(db =>
        {
            var call = new Call(db, content, options.Secret, request.Origin, now, Player: 0)
            {
                HasOneDevice = options.HasOneDevice,
            };
            if (!route.Entry.ignoreAuth)
                call = Sessions.Admit(call, request.Header(ApiHeaders.Token));
            return route.Answer(call, message);
        });
    }

    private ApiReply Reply(ApiRequest request, long now, ErrorCode code, string? text, IMessage? message)
    {
        var headers = new Dictionary<string, string>
        {
            [ApiHeaders.Errno] = ((int)code).ToString(CultureInfo.InvariantCulture),
            [ApiHeaders.ServerTime] = now.ToString(CultureInfo.InvariantCulture),
        };
        if (text != null)
            headers[ApiHeaders.Errmsg] = text;
        byte[] body = [];
        if (message != null)
        {
            body = codec.Encode(message, mayPack: request.Header(ApiHeaders.AcceptGzip) == "1", out var isPacked);
            if (isPacked)
                headers[ApiHeaders.Gzip] = "1";
        }
        return new(200, ApiHeaders.OctetStream, headers, body);
    }
}
