/*
 * Plays one client against the server: it encodes a message, posts it with the protocol's headers,
 * and returns the decoded reply with the error code from its x-errno header. Ask, Do and Try all
 * end in Send; the first two fail the test on a code other than Success, while Try hands the code
 * back. SignIn keeps its reply in Login, and later requests take their token from there, so a test
 * signs in before it calls what needs one.
 */
using Google.Protobuf;

namespace Server.Tests;

/// <summary>The least that a client needs to talk to the server.</summary>
public sealed class Device(string id, Func<HttpClient> connect)
{
    public static readonly BodyCodec Codec = new(World.Secret);

    public SLogin Login { get; set; } = new();

    public CLogin ByDevice => new() { DeviceId = id, Checksum = Codec.LoginChecksum(id) };
    public CLogin ByRefresh => new() { DeviceId = id, RefreshToken = Login.RefreshToken };

    public SLogin SignIn(CLogin? request = null)
    {
        // A given request is changed in place: it gets this device's id but no checksum, which
        // ByDevice alone fills in.
        request ??= ByDevice;
        request.DeviceId = id;
        Login = Ask<SLogin>(request);
        return Login;
    }

    public T Ask<T>(IMessage request)
    {
        var (code, reply) = Send(request);
        Assert.Equal(ErrorCode.Success, code);
        return (T)reply;
    }

    public void Do(IMessage request) => Ask<IMessage>(request);

    public ErrorCode Try(IMessage request) => Send(request).Code;

    public (ErrorCode Code, IMessage Reply) Send(IMessage request)
    {
        var name = request.GetType().Name;
        var body = Codec.Encode(request, APIConfig.APIEntries[name].gzip, out var packed);
        return Send(name, body, packed);
    }

    public (ErrorCode Code, IMessage Reply) Send(string name, byte[] body, bool packed)
    {
        var entry = APIConfig.APIEntries[name];
        var request = new HttpRequestMessage(HttpMethod.Post, entry.uri) { Content = new ByteArrayContent(body) };
        // Written out, so that a changed name in ApiHeaders is noticed: other games and servers know these.
        request.Headers.Add("x-method", entry.method);
        request.Headers.Add("x-accept-gzip", "1");
        if (Login.Token.Length > 0)
            request.Headers.Add("x-token", Login.Token);
        if (packed)
            request.Headers.Add("x-gzip", "1");

        // The game's own errors arrive in x-errno under a successful HTTP status, so a failing
        // status throws here instead of becoming a code.
        var response = Exchange(request).EnsureSuccessStatusCode();
        var reply = Codec.Decode(Messages.CreateReply(name)!, Body(response), response.Headers.Contains("x-gzip"));
        return ((ErrorCode)int.Parse(response.Headers.GetValues("x-errno").Single()), reply);
    }

    /// <summary>Null when there is nothing at the address.</summary>
    public byte[]? Download(string address) =>
        Exchange(new(HttpMethod.Get, address)) is { IsSuccessStatusCode: true } response ? Body(response) : null;

    private HttpResponseMessage Exchange(HttpRequestMessage request)
    {
        // The client may go before the body is read, because Send by default returns only when the
        // whole content is buffered.
        using var http = connect();
        return http.Send(request);
    }

    private static byte[] Body(HttpResponseMessage response) => response.Content.ReadAsByteArrayAsync().Result;
}
