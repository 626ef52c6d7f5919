using Desktop;
using Engine;
using Engine.Data;
using Engine.Platform;
using Game.App;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Debug;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Network;

namespace Game.Tests.Home;

/// <summary>A player for tests: starts the game, taps what is on the screen, and closes the window.</summary>
public sealed class Player : IDisposable
{
    private readonly UserFolder files;
    private readonly ServerLink? link;
    private readonly Script script;
    private readonly ServerChoice server = new();
    private readonly bool withLessons;
    private readonly bool withOffers;
    private readonly string[]? meets;

    /// <param name="link">Another server than the game's own.</param>
    /// <param name="withLessons">The pelican leads her, as in the game.</param>
    /// <param name="withOffers">Packs are offered at home and when she gives up, as in the game.</param>
    /// <param name="meetsAll">Each step at home has its turn, as in the game.</param>
    /// <param name="meets">
    /// Steps at home that came after the game's own plan, such as a new gift: only a test of theirs meets them.
    /// </param>
    public Player(
        ServerLink? link = null,
        bool withLessons = false,
        bool withOffers = false,
        bool meetsAll = false,
        params string[] meets
    )
    {
        this.link = link;
        this.withLessons = withLessons;
        this.withOffers = withOffers;
        this.meets = meetsAll ? null : meets;
        files = UserFolder.TryOpen(Folder, out _)!;
        script = new Script(Frame, save: static _ => { }, print: static _ => { });
        Start("tap AgreeButton");
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("player").FullName;

    public static (int Level, int Coins, int Stars, int Tickets, int Wands) Owns =>
        (
            CardPassModle.LevelNumber,
            Count(CardItemType.Gold),
            Count(CardItemType.Star),
            Count(CardItemType.FreeTicket),
            Count(CardItemType.CollectNormalCard)
        );

    public static CardPassWindows Table => (CardPassWindows)UIManager.Instance.GetOpenedWindowByPath(CardPassCtrl.Window)!;

    /// <summary>Notes today's gift as taken, so that it does not greet her at home.</summary>
    public static void SkipTodaysGift() => Game.Tasks.DailySignCtrl.Instance.AddSignDay();

    /// <summary>Leaves out all steps at home but these.</summary>
    public static void LeaveOnlySteps(params string[] names)
    {
        var steps = Sockets.Instance.HomeChecks;
        foreach (var other in steps.Keys.Except(names).ToList())
            steps.Remove(other);
    }

    /// <summary>Closes the window and starts the game again.</summary>
    public void Restart()
    {
        Quit();
        Start();
    }

    /// <summary>
    /// Kills the game, so that everything is lost that was not being saved yet, and starts it again. She comes home, or does only
    /// these steps.
    /// </summary>
    public void Kill(string? steps = null)
    {
        Preferences.Abandon();
        Preferences.Flush();
        if (steps is null)
            Start();
        else
            Launch(steps);
    }

    /// <summary>The full path of a file in her folder.</summary>
    public string PathOf(string name) => files.PathOf(name);

    /// <summary>Does steps of a script, a line each.</summary>
    public void Do(string steps)
    {
        foreach (var step in steps.Split('\n', StringSplitOptions.TrimEntries))
            script.Run(step);
    }

    /// <summary>From home into the next level.</summary>
    public void Enter(bool withWand = false)
    {
        Do("tap BtnNextGoToLevel\nwait 0.3");
        if (withWand)
            Do("tap CleanProp1");
        Do("tap StarGameBtn\nwait-for CardPassPanel(Clone)\nwait 5");
    }

    /// <summary>Plays the open level to its end; true for a win.</summary>
    public bool Play(bool well = true)
    {
        LevelBot.Start(well ? "well" : "badly");
        while (Root.TryFind(nameof(LevelBot)) is not null)
            Frame();
        return Table.Level.State == LevelState.Won;
    }

    private static int Count(CardItemType type) => CardPlayerModelEx.GetItemCount(CardPassItemModle.ItemTypeToItemId(type));

    public void Dispose()
    {
        Host.Reset();
        // A save that is still being written would refill the folder while it is deleted.
        Preferences.Flush();
        server.Dispose();
        files.Dispose();
        Directory.Delete(Folder, true);
    }

    /// <summary>Closes the window.</summary>
    public void Quit()
    {
        Host.End();
        server.Dispose();
    }

    /// <summary>Starts the game, does these steps and comes home.</summary>
    public void Start(string first = "") => Launch(first + "\nwait-for BtnNextGoToLevel 35\nwait 1");

    /// <summary>Starts the game and does only these steps.</summary>
    public void Launch(string steps)
    {
        Host.Reset(7);
        GameProgram.Start(
            new GameOptions
            {
                Folder = files,
                NoLessons = !withLessons,
                Meets = meets,
                ReadsInStep = true,
                Server = link ?? server.Open(Folder, inStep: true),
            }
        );
        // Whether there is a sale depends on the day on which the tests run.
        Game.Store.DiscountModel.I.NoShowUI = true;
        if (!withOffers)
        {
            Sockets.Instance.HomeChecks.Remove("CheckStarterBundle");
            CardPassCtrl.Instance.FailPack = static _ => false;
        }
        Do(steps);
    }

    private static bool Frame()
    {
        Host.Frame(1 / 60f);
        return true;
    }
}
