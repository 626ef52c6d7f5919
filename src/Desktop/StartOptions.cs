/*
 * Turns the command line into the settings for the window and the game. Read must come first: its
 * callbacks fill the fields, and ForWindow and ForGame then combine them with the opened user
 * folder. Options about servers are kept apart in Server, which adds its own to the same list.
 */
using Engine.Data;
using Engine.Platform;
using Game.Frame;

namespace Desktop;

/// <summary>What the command line asks for; <c>--help</c> lists it.</summary>
sealed class StartOptions
{
    public const string Title = "Pelican Peaks";

    private WindowOptions window = new() { Title = Title };
    /// <summary>
    /// Turned off by a size on the command line; ForWindow then hands over null in place of the
    /// path to window.txt.
    /// </summary>
    private bool remembersWindow = true;
    private string link = "";
    private string level = "";
    private bool debug;

    /// <summary>Where the saved game lies; null for the usual place.</summary>
    public string? Folder { get; private set; }

    public ServerChoice Server { get; } = new();

    /// <summary>Makes chance repeatable.</summary>
    public int? Seed { get; private set; }

    public bool Mute { get; private set; }

    /// <summary>Shows every control of the interface in place of the game.</summary>
    public bool TestRoom { get; private set; }

    /// <summary>Reads the command line; false when the program should end, and the terminal says why.</summary>
    public bool Read(string[] arguments, out int exitCode)
    {
        var options = Server
            .AddTo(new Options("PelicanPeaks [options]"))
            .WithText("--user", "FOLDER", "keeps the saved game there", value => Folder = value)
            .With("--seed", "N", "makes chance repeatable", value =>
            {
                // A text that is no whole number leaves 0 in Seed, but the false returned here
                // marks it as unfit.
                var fits = int.TryParse(value, out var number);
                Seed = number;
                return fits;
            })
            .WithSize(size =>
            {
                window = window with { Size = size };
                remembersWindow = false;
            })
            .With("--fullscreen", "fills the screen; F11 changes it later", () => window = window with { Fullscreen = true })
            .WithRenderer(openGl => window = window with { OpenGl = openGl })
            .With("--mute", "plays no sound", () => Mute = true)
            .With("--link", "URL", "the address by which the game is opened", value =>
            {
                link = value;
                return Uri.IsWellFormedUriString(value, UriKind.Absolute);
            })
            .With("--debug", "shows the tools for developers", () => debug = true)
            .WithText("--level", "ID", "with --debug: begins in a level, as the hotel's first, 11001", value => level = value)
            .With("--test-room", "with --debug: shows every control of the interface", () => TestRoom = true);
        if (!options.Read(arguments, 0, out exitCode))
            return false;
        // "--level 11001" alone gets past the parser but stops here with exit code 2, as does
        // --test-room without --debug. When both are given without it, the message names only
        // --test-room.
        if (debug || (!TestRoom && level.Length == 0))
            return true;
        Console.Error.WriteLine($"{(TestRoom ? "--test-room" : "--level")} needs --debug.");
        exitCode = 2;
        return false;
    }

    public WindowOptions ForWindow(UserFolder user) =>
        window with
        {
            Memory = remembersWindow ? user.PathOf("window.txt") : null,
            CardNote = user.PathOf("no-card.txt"),
        };

    /// <summary>
    /// Not a plain conversion: Server.Open first disposes the server of an earlier call, so a
    /// second call ends the one that the first result links to. With --offline the link is null.
    /// </summary>
    public GameOptions ForGame(UserFolder user) =>
        new()
        {
            Folder = user,
            Server = Server.Open(user.Path, inStep: false),
            Resources = Server.Resources(inStep: false),
            Debug = debug,
            EmptyStage = TestRoom,
            Level = level,
            Link = link,
        };
}
