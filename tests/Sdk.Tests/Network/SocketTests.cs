/*
 * Starts peer.js under node, points Api at the port that it prints and checks requests, pushes and
 * reconnects over a live connection. Talk runs as one sequence, because each stage counts on the
 * greetings and connections of the stages before it. Answers arrive from other threads in real
 * time, so Ask and Greeted wait with Until, while Run moves only the game's own time.
 */
using System.Diagnostics;
using Engine;
using Google.Protobuf;
using Protocol;
using Sdk.Core;

namespace Sdk.Tests.Network;

/// <summary>Talks to the Socket.IO server in <c>tests/SocketPeer</c>, which <c>.ci/run</c> installs.</summary>
public sealed class SocketTests : NetworkFixture
{
    private static readonly string Peer = Path.GetFullPath(Path.Combine(Resources.Folder, "../tests/SocketPeer"));

    [PeerFact]
    public void PushesRequestsAndANewConnectionWorkWithARealServer()
    {
        using var node = Process.Start(
            new ProcessStartInfo("node", [Path.Combine(Peer, "peer.js"), BodyCodec.DefaultSecret])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            }
        )!;
        var settings = ConfigurationController.Instance;
        try
        {
            // ReadLine blocks until the peer has printed its port, without which there is no
            // address to connect to.
            Api.Connect(Api.Link! with { Url = $"http://127.0.0.1:{node.StandardOutput.ReadLine()}" });
            ConfigurationController.Instance = settings with { Socket_IO_Enabled = true };
            Talk();
        }
        finally
        {
            // The configuration is shared with the other tests, so it is put back even when Talk
            // fails.
            ConfigurationController.Instance = settings;
            Api.Destroy();
            node.StandardInput.Close();
        }
    }

    private void Talk()
    {
        var connected = Heard<SocketIOConnected>();
        var lost = Heard<SocketIODisconnected>();
        var greetings = new List<string>();
        var echoed = "";
        Api.OnPush<ClientConfig>(push => greetings.Add(push.Json));
        Api.OnPush<SGetProfile>(push => echoed = push.Profile.Json);
        SignIn();
        Run(10);
        Greeted(1);
        Assert.Equal($"{Account.Token} true Google", greetings[0]);
        // A push without a registered handler is only noted in the log.
        Assert.Contains("websocket push SListMail no callbacks", Lines);

        // The peer confirms this request with an empty reply and sends the same 5000 characters
        // back as a push, so a long text is tested both ways.
        var json = new string('x', 5000);
        Assert.Equal("{ \"timestamp\": \"42\" }", Ask<CHeartBeat, SHeartBeat>(new()));
        Assert.Equal("{ }", Ask<CCreateProfile, SCreateProfile>(new() { Profile = new() { Json = json } }));
        Until(() => echoed == json);
        // Over the socket a number below zero goes to the error callback, whereas over HTTP -3
        // still counts as a reply.
        Assert.Equal("-1 below zero", Ask<CListGifts, SListGifts>(new()));
        Assert.StartsWith("UnknownError", Ask<CGetActivities, SGetActivities>(new()), StringComparison.Ordinal);

        // The server answers this one by hanging up.
        var timeout = "";
        Api.sendWebsocketMessage<CListInvited, SListInvited>(new(), null, (_, text, _) => timeout = text);
        Greeted(2);
        // The new connection does not revive the request lost with the old one. It ends with its
        // own timeout once 16 seconds have passed.
        Run(16);
        Assert.Equal("websocket timeout", timeout);

        Account.OnTokenExpire();
        Greeted(3);
        // The third greeting must carry the renewed token. Two losses, the hang-up and the expired
        // token, stand against three connections.
        Assert.Equal(($"{Account.Token} true Google", 3, 2), (greetings[2], connected.Count, lost.Count));

        // The connection and its first push are reported by different threads, in any order.
        void Greeted(int times) => Until(() => greetings.Count == times && connected.Count >= times);
    }

    /// <summary>
    /// Turns whichever callback comes first into text: the reply as JSON, or the error as its code
    /// and message.
    /// </summary>
    private string Ask<TReq, TResp>(TReq request)
        where TReq : IMessage
        where TResp : class, IMessage
    {
        string? answer = null;
        Api.sendWebsocketMessage<TReq, TResp>(
            request,
            reply => answer = JsonFormatter.Default.Format(reply),
            (code, text, _) => answer = $"{code} {text}"
        );
        Until(() => answer is not null);
        return answer!;
    }

    private sealed class PeerFactAttribute : FactAttribute
    {
        public PeerFactAttribute()
        {
            // Skip is set when the attribute is created, so a machine without the peer's packages
            // reports the test as skipped and not as failed.
            if (!Directory.Exists(Path.Combine(Peer, "node_modules")))
                Skip = "Needs: npm ci --prefix tests/SocketPeer";
        }
    }
}
