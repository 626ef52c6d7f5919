/*
 * Checks how Api turns HTTP exchanges into callbacks: which answers count as errors, when
 * callbacks run, what travels in a request and how the server's clock is kept. Tamper or Reply
 * prepares what comes back, AskConfig sends a request, and Run lets frames pass in which outcomes
 * are delivered. AskConfig writes either outcome into results, so the order and number of its
 * lines are what most checks rest on.
 */
using System.Net;
using System.Net.Sockets;
using Protocol;
using Sdk.Network;

namespace Sdk.Tests.Network;

public sealed class TransportTests : NetworkFixture
{
    /// <summary>
    /// Outcomes in the order of their delivery. The test framework creates a new object for each
    /// test, so the list starts empty.
    /// </summary>
    private readonly List<string> results = [];

    /// <summary>
    /// Zero and negative numbers give a reply, while a missing or unreadable one becomes
    /// UnknownError. A number without a name, such as 1000, is reported as it is. The server time
    /// is taken over in each case.
    /// </summary>
    [Theory]
    [InlineData("0", "reply kept")]
    [InlineData("-3", "reply kept")]
    [InlineData(null, "UnknownError Unknow kept")]
    [InlineData("abc", "UnknownError Unknow kept")]
    [InlineData("1000", "1000 Unknow kept")]
    public void TheErrorNumberDecidesAndTheTimeCountsEitherWay(string? errno, string expected)
    {
        Reply(new SGetConfig { Config = new() { Json = "kept" } }, errno, (ApiHeaders.ServerTime, "5000"));
        AskConfig();
        // The answer is already prepared, but callbacks wait for a frame and do not run inside
        // Send.
        Assert.Empty(results);
        Run(0.1f);
        Assert.Equal([expected], results);
        Assert.Equal(5000ul, Api.GetServerTime());
    }

    [Fact]
    public void EachFailureEndsInOneError()
    {
        Tamper = static (_, _) => Task.FromResult(new HttpResponseMessage(HttpStatusCode.BadGateway));
        AskConfig();
        Tamper = static (_, _) => throw new HttpRequestException("refused");
        AskConfig();
        // A timeout reported by the socket becomes HttpTimeoutError at once, not UnknownError like
        // the plain failure before it.
        Tamper = static (_, _) => throw new HttpRequestException("no answer", new SocketException((int)SocketError.TimedOut));
        AskConfig();
        var late = new TaskCompletionSource<HttpResponseMessage>();
        Tamper = (_, _) => late.Task;
        AskConfig();
        // Asked last but reported first: without a sign-in this request is refused without going
        // through the network.
        Api.Send<CHeartBeat, SHeartBeat>(new(), null, (code, text, _) => results.Add($"{code} {text}"));
        // A request has 15 seconds.
        Run(14.8f);
        Assert.Equal(
            ["TokenExpireError not login", "HttpError 502 ", "UnknownError refused ", "HttpTimeoutError http request timeout "],
            results
        );

        results.Clear();
        // Now 15.2 seconds have passed and the unanswered request times out. Its answer, which
        // comes after that, must not add a second outcome.
        Run(0.4f);
        late.SetResult(new HttpResponseMessage());
        Api.Connect(null);
        AskConfig();
        Run(1);
        Assert.Equal(["HttpTimeoutError http request timeout ", "NetworkError no network "], results);
    }

    /// <summary>
    /// Neither call is followed by Run, so both errors must come from within Send, before anything
    /// is sent.
    /// </summary>
    [Fact]
    public void AWrongPairOrAnUnknownRequestFailsBeforeSendReturns()
    {
        Api.Send<CLogin, SGetProfile>(new(), null, (code, _, _) => results.Add($"{code}"));
        Api.Send<CListProfiles, SListProfiles>(new(), null, (_, text, _) => results.Add(text));
        Assert.Equal(["ParameterError", "api mapping dosen't contain the CListProfiles"], results);
        Assert.Empty(Requests);
    }

    [Fact]
    public void OneReplyAndOneErrorAFrameWhateverAHandlerThrows()
    {
        Api.Send<CGetConfig, SGetConfig>(new(), static _ => throw new InvalidOperationException("clumsy"), null);
        Reply(null);
        AskConfig();
        AskConfig();
        Refuse(ErrorCode.ServerMaintainingError);
        AskConfig();
        AskConfig();
        // Three replies and two errors are waiting. The first frame delivers the reply whose
        // handler throws and one error, so results has 1 line. The second adds a reply and an
        // error, making 3, and the third the last reply, making 4.
        foreach (var delivered in new[] { 1, 3, 4 })
        {
            Run(0.1f);
            Assert.Equal(delivered, results.Count);
        }
        Assert.Contains(Lines, static line => line.Contains("clumsy", StringComparison.Ordinal));
    }

    [Fact]
    public void AnUploadTravelsEncipheredAndPackedUnderThePlayersName()
    {
        SignIn();
        (Dictionary<string, string> Headers, byte[] Body, HttpMethod Verb) seen = default;
        // Reads the request on its way out, then lets it through so that the upload ends normally.
        Tamper = (request, pass) =>
        {
            seen = (
                request.Headers.NonValidated.ToDictionary(static each => each.Key, static each => each.Value.ToString()),
                BytesOf(request.Content!),
                request.Method
            );
            return Task.FromResult(pass());
        };
        Level = 77;
        Manager.UploadProfile();

        // The request goes out as POST and names its real method, PUT, in a header. No Run is
        // needed, because the upload is sent from within UploadProfile.
        Assert.Equal(
            (HttpMethod.Post, "PUT", "1", Account.Token, Common.DeviceId, "Google"),
            (
                seen.Verb,
                seen.Headers!["x-method"],
                seen.Headers["x-gzip"],
                seen.Headers["x-token"],
                seen.Headers["x-device-id"],
                seen.Headers["x-platform"]
            )
        );
        // The body is deciphered first and unpacked second, the reverse of how the client builds
        // it.
        var plain = APIManager.gunzip(RC4.Decrypt(System.Text.Encoding.UTF8.GetBytes(BodyCodec.DefaultSecret), seen.Body!));
        Assert.Contains("\"maxLevel\":77", CUpdateProfile.Parser.ParseFrom(plain).Profile.Json, StringComparison.Ordinal);
    }

    /// <summary>
    /// A step of 60 seconds moves the server's time on by 60,000 milliseconds. One second more than
    /// two hours, or one second back, counts as a jump of the device's clock and leaves the time
    /// where it was.
    /// </summary>
    [Theory]
    [InlineData(60, 60_000)]
    [InlineData(7201, 0)]
    [InlineData(-1, 0)]
    public void TheServersClockStandsWhenTheDevicesJumps(int seconds, int passed)
    {
        Reply(null, "0", (ApiHeaders.ServerTime, "1000000"));
        AskConfig();
        Run(0.1f);
        Now = Now.AddSeconds(seconds);
        Assert.Equal(1_000_000ul + (ulong)passed, Api.GetServerTime());
    }

    [Fact]
    public void TheServerInsideFollowsEveryJumpOfTheClock()
    {
        // With IsInside the server time equals the device's clock, even three days on, unlike the
        // case above where a large jump is ignored.
        Api.Connect(Api.Link! with { IsInside = true });
        SignIn();
        Now = Now.AddDays(3);
        Assert.Equal((ulong)new DateTimeOffset(Now).ToUnixTimeMilliseconds(), Api.GetServerTime());
        // The token has run out meanwhile, and the request does not pay for that.
        Assert.True(Answer(AskMail));
    }

    [Fact]
    public void InARealRunTheFrameNeverWaitsForTheServer()
    {
        using var release = new ManualResetEventSlim();
        // With InStep off the request runs beside the frames. The server's answer is held until
        // release is set, so Run(1) could not return in time if a frame waited for it.
        Api.Connect(Api.Link! with { InStep = false });
        Tamper = (_, pass) =>
        {
            Assert.True(release.Wait(10_000));
            return Task.FromResult(pass());
        };
        AskConfig();
        Run(1);
        Assert.Empty(results);
        release.Set();
        // The answer now comes from another thread, so real time has to pass before it can be
        // seen.
        Until(() => results.Count > 0);
        Assert.StartsWith("reply", results.Single(), StringComparison.Ordinal);
    }

    /// <summary>
    /// An error without a reply leaves a blank at the end of its line, which the expected texts
    /// include.
    /// </summary>
    private void AskConfig() =>
        Api.Send<CGetConfig, SGetConfig>(
            new(),
            reply => results.Add($"reply {reply.Config?.Json}"),
            (code, text, reply) => results.Add($"{code} {text} {reply?.Config?.Json}")
        );
}
