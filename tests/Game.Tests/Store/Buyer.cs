using Engine;
using Engine.Data;
using Engine.Platform;
using Game.App;
using Game.Frame;
using Game.Store;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Network;
using Sdk.Plugins;
using Server;

namespace Game.Tests.Store;

/// <summary>The faults of the connection for requests about payments.</summary>
public enum Line
{
    Good,
    Gone,
    GoneAfterPrepare,
    VerifyReplyLost,
    VerifyReplyCut,
    FulfilReplyLost,
    Doubled,
}

/// <summary>A game and its server in one folder, with a line between them that can fail.</summary>
public sealed class Buyer : IDisposable
{
    private readonly UserFolder folder;
    private readonly GameServer server;

    public Buyer(string path, Line line)
    {
        Line = line;
        folder = UserFolder.TryOpen(path, out _)!;
        server = new(new ServerOptions { Folder = path });
        Host.Reset(1);
        Log.Sink = (level, text) =>
        {
            if (level == LogLevel.Error)
                Errors.Add(text);
        };
        GameProgram.Start(
            new GameOptions
            {
                EmptyStage = true,
                Folder = folder,
                Server = new("http://shop.invalid", () => new Handler(this)) { InStep = true },
            }
        );
    }

    public Line Line { get; set; }

    public List<string> Errors { get; } = [];

    /// <summary>Called after each frame, and before and after the server works on a payment.</summary>
    public Action? Moment { get; set; }

    /// <summary>Requests about payments that have reached the server.</summary>
    public int Served { get; private set; }

    /// <summary>What the store has written down.</summary>
    public string StoreBooks
    {
        get
        {
            var path = folder.PathOf(StandInStore.FileName);
            return File.Exists(path) ? File.ReadAllText(path) : "";
        }
    }

    public static int Coins => CardPlayerModle.Instance.GetPlayerCoinCount();

    public static IAPManager Purchases => SDK.GetInstance().iapManager;

    /// <summary>In frames of a tenth of a second.</summary>
    public void Run(float seconds)
    {
        for (var frames = (int)(seconds * 10); frames > 0; frames--)
        {
            Host.Frame(0.1f);
            Moment?.Invoke();
        }
    }

    /// <summary>Asks for a row and answers the store's question.</summary>
    public void Buy(int row, string button = "BuyButton")
    {
        StoreModel.Instance.Purchase(row);
        Answer(button);
    }

    /// <summary>Taps a button of the store's question, if it comes, and waits for the goods.</summary>
    public void Answer(string button)
    {
        Run(1.5f);
        if (UIManager.Instance.IsWindowOpen(TestPurchaseController.Path))
            new Script(
                () =>
                {
                    Run(0.1f);
                    return true;
                },
                static _ => { },
                static _ => { }
            ).Run("tap " + button);
        Run(3);
    }

    /// <summary>Copies the files as a kill at this moment would leave them, so that another buyer can start there.</summary>
    public void CopyTo(string path)
    {
        Directory.CreateDirectory(path);
        foreach (var file in Directory.GetFiles(folder.Path).Where(static file => file.Contains(".json") || file.Contains(".db")))
            File.Copy(file, Path.Combine(path, Path.GetFileName(file)));
    }

    public void Dispose()
    {
        Preferences.Abandon();
        Host.Reset();
        server.Dispose();
        folder.Dispose();
    }

    private sealed class Handler(Buyer buyer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var line = buyer.Line;
            // "prepare", "verify" or "fulfill"; null for requests about anything else.
            var step = request.RequestUri!.AbsolutePath.Split("/api/payment/") is [_, var name] ? name : null;
            if (line == Line.Gone || (line, step) is (Line.GoneAfterPrepare, "verify" or "fulfill"))
                throw new HttpRequestException("nobody there");
            var body = request.Content!.ReadAsByteArrayAsync(cancel).Result;
            var reply = Pass();
            if (step is not null && line == Line.Doubled)
                reply = Pass();
            if ((line, step) is (Line.VerifyReplyLost, "verify") or (Line.FulfilReplyLost, "fulfill"))
                throw new HttpRequestException("line dropped");
            if ((line, step) is (Line.VerifyReplyCut, "verify"))
            {
                reply.Content = new ByteArrayContent([]);
                reply.Headers.Remove(ApiHeaders.Gzip);
            }
            return Task.FromResult(reply);

            HttpResponseMessage Pass()
            {
                if (step is not null)
                    buyer.Moment?.Invoke();
                request.Content = new ByteArrayContent(body);
                var answer = new HttpMessageInvoker(new ServerHandler(buyer.server)).Send(request, cancel);
                if (step is null)
                    return answer;
                buyer.Served++;
                buyer.Moment?.Invoke();
                return answer;
            }
        }
    }
}
