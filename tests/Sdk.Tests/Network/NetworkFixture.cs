using Engine;
using Google.Protobuf;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;
using Sdk.Tests.Storage;
using Server;

namespace Sdk.Tests.Network;

/// <summary>A game and a real server in memory, with a line between them that a test can tamper with.</summary>
public abstract class NetworkFixture : SaveFixture
{
    protected const string Url = "http://server.invalid";

    protected static readonly BodyCodec Codec = new(BodyCodec.DefaultSecret);

    protected NetworkFixture()
    {
        Server = NewServer();
        Start();
    }

    /// <summary>Gets the request, and a call that has the server answer it.</summary>
    protected Func<HttpRequestMessage, Func<HttpResponseMessage>, Task<HttpResponseMessage>>? Tamper { get; set; }

    protected GameServer Server { get; set; }

    /// <summary>Method and path of each request so far.</summary>
    protected List<string> Requests { get; } = [];

    protected static APIManager Api => APIManager.Instance;

    protected static AccountManager Account => AccountManager.Instance;

    protected static StorageCommon Common => Manager.GetStorage<StorageCommon>();

    protected static int Level
    {
        get => Manager.GetStorage<StorageGame>().MaxLevel;
        set => Manager.GetStorage<StorageGame>().MaxLevel = value;
    }

    protected GameServer NewServer() => new(new ServerOptions { Clock = () => Now });

    /// <summary>Starts the game again from its preferences.</summary>
    protected void Start()
    {
        Host.Reset(1);
        Restart();
        var services = SDK.GetInstance();
        services.loginService = new FacebookSDKPlugin(services.SocialSignIn, services.loginDispatcher).Initialize();
        services.AppleLoginService = new AppleSignInPlugin(services.AppleLoginDispatcher).Initialize();
        Api.Connect(new ServerLink(Url, () => new Line(this)) { InStep = true });
    }

    /// <summary>Starts the game on a computer that has never run it.</summary>
    protected void StartElsewhere()
    {
        PlayerFolder.Open(null);
        Start();
    }

    /// <summary>Runs frames of a tenth of a second.</summary>
    protected void Run(float seconds)
    {
        for (var frames = (int)MathF.Round(seconds * 10); frames > 0; frames--)
        {
            Now = Now.AddSeconds(0.1);
            Manager.Tick(0.1f);
            Host.Frame(0.1f);
        }
    }

    /// <summary>The result of the operation after a second; null for none yet.</summary>
    protected bool? Answer(Action<Action<bool>> operation)
    {
        bool? result = null;
        operation(success => result = success);
        Run(1);
        return result;
    }

    protected void SignIn() => Assert.True(Answer(done => Account.Login(done)));

    /// <summary>A request for which the player must be signed in.</summary>
    protected static void AskMail(Action<bool> done) =>
        Api.Send<CListMail, SListMail>(new(), _ => done(true), (_, _, _) => done(false));

    protected static List<T> Heard<T>()
        where T : Subject<T>, new()
    {
        var heard = new List<T>();
        EventManager.Instance.Subscribe<T>(heard.Add);
        return heard;
    }

    /// <summary>Every request from now on gets this answer.</summary>
    protected void Reply(IMessage? message, string? errno = "0", params (string Name, string Value)[] headers) =>
        Tamper = (_, _) =>
        {
            var response = new HttpResponseMessage
            {
                Content = new ByteArrayContent(message is null ? [] : Codec.Encode(message, false, out _)),
            };
            if (errno is not null)
                response.Headers.Add(ApiHeaders.Errno, errno);
            foreach (var (name, value) in headers)
                response.Headers.Add(name, value);
            return Task.FromResult(response);
        };

    /// <summary>Every request from now on fails with this error.</summary>
    protected void Refuse(ErrorCode code) => Reply(null, $"{(int)code}");

    protected static byte[] BytesOf(HttpContent content)
    {
        var bytes = new MemoryStream();
        content.CopyTo(bytes, null, default);
        return bytes.ToArray();
    }

    /// <summary>The answer to a request that is lost on its way.</summary>
    protected static Task<HttpResponseMessage> Never => new TaskCompletionSource<HttpResponseMessage>().Task;

    private sealed class Line(NetworkFixture test) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var method = request.Headers.TryGetValues(ApiHeaders.Method, out var methods) ? methods.First() : "";
            test.Requests.Add($"{method} {request.RequestUri!.AbsolutePath}");
            return test.Tamper?.Invoke(request, Pass) ?? Task.FromResult(Pass());

            HttpResponseMessage Pass() => new HttpMessageInvoker(new ServerHandler(test.Server)).Send(request, default);
        }
    }
}
