using System.Globalization;
using Desktop;
using Engine.Data;
using Engine.Platform;
using Game.Debug;
using Game.Frame;

namespace Play;

/// <summary>The options of the command line.</summary>
sealed class Settings
{
    public bool InWindow;
    public bool? OpenGl;
    public bool Empty;
    public bool Terms;
    public bool Sounds;
    public bool Slow;
    public bool DebugButton;
    public bool NoLessons;
    public bool Lessons;
    public string? Folder;
    public string? Gallery;
    public string? Script;
    public string Level = "";
    public string Only = "";
    public readonly List<string> Meets = [];
    public int? Seed;
    public int Days;
    public DateTime? Date;
    public ReadyPlayer? Player;
    public readonly ServerChoice Server = new();
    public readonly MonkeySettings Monkey = new();
    public (int Width, int Height) Size = (1334, 750);

    /// <summary>Null when the program should end, with the reason already printed.</summary>
    public static Settings? Read(string[] args, out int exitCode)
    {
        var settings = new Settings();
        var options = settings.Monkey.AddTo(settings.Options());
        if (!options.Read([.. OptionsOfScript(args), .. args], 1, out exitCode))
        {
            if (exitCode == 0)
                Console.WriteLine("Steps:\n" + Engine.Platform.Script.Help);
            return null;
        }
        settings.Script = options.Rest.Count > 0 ? options.Rest[0] : null;
        // A seed is always set, so that a fault can be repeated.
        if (settings.Monkey.IsAsked)
        {
            settings.Seed = settings.Seed ?? 1;
            settings.Date = settings.Date ?? new DateTime(2027, 1, 8, 10, 0, 0, DateTimeKind.Utc);
        }
        if (settings.Objection() is not { } objection)
            return settings;
        Console.Error.WriteLine(objection);
        exitCode = 2;
        return null;
    }

    /// <summary>A script may begin with a line as "# options: --player week2". The command line has the last word.</summary>
    static string[] OptionsOfScript(string[] args)
    {
        const string Mark = "# options:";
        var first = args.Where(static arg => arg.EndsWith(".txt", StringComparison.Ordinal) && File.Exists(arg))
            .SelectMany(File.ReadLines)
            .FirstOrDefault();
        return first?.StartsWith(Mark, StringComparison.Ordinal) == true
            ? first[Mark.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)
            : [];
    }

    Options Options() =>
        Server
            .AddTo(new Options("Play [options] [STEPS.txt]     without a file, steps are read as you type them"))
            .With("--window", "plays in a window, at a person's pace", () => InWindow = true)
            .WithRenderer(openGl => OpenGl = openGl)
            .With("--user", "FOLDER", "keeps the saved game there; else nothing is kept", value => (Folder = value).Length > 0)
            .With(
                "--player",
                "WHO",
                $"begins with a ready-made save: {string.Join(", ", ReadyPlayers.All.Select(static player => $"{player.Name} (level {player.Level})"))}",
                value => (Player = ReadyPlayers.Find(value)) is not null
            )
            .With("--date", "DATE", "sets the clock of game and server, as 2027-01-08T10:00; the player lives in UTC", TakeDate)
            .With("--seed", "N", "makes chance repeatable", value =>
            {
                var fits = int.TryParse(value, out var number);
                Seed = number;
                return fits;
            })
            .With("--terms", "asks a new player to agree to the terms, as the game does; no developer menu", () => Terms = true)
            .With("--no-lessons", "nobody leads a new player; so it is also with --level", () => NoLessons = true)
            .With("--lessons", "gives the lessons also with --level", () => Lessons = true)
            .With(
                "--meets",
                "STEP",
                "a script also meets this step at home, which a feature has put between the game's own; may be repeated",
                value =>
                {
                    Meets.Add(value);
                    return value.Length > 0;
                }
            )
            .With("--debug", "shows the button of the developer menu; F1 opens it also without", () => DebugButton = true)
            .With("--sounds", "prints each sound with its time", () => Sounds = true)
            .With("--slow", "prints each frame that came late, with its time", () => Slow = true)
            .With(
                "--level",
                "LEVEL",
                $"begins in a level: its id (11001 is the hotel's first), a layout file, or {string.Join(", ", LevelSamples.Names)}",
                value => (Level = value).Length > 0
            )
            .With("--empty", "starts the services but no scene", () => Empty = true)
            .With(
                "--month",
                "a new, average player lives 30 days; fails on a logged error or a screen that she cannot leave",
                () => Days = Days > 0 ? Days : 30
            )
            .With("--days", "N", "the same for so many days", value => int.TryParse(value, out Days) && Days > 0)
            .With(
                "--gallery",
                "FOLDER",
                "puts pictures of all windows and some scenes of play there; fails on what is missing, silent or does not fit",
                value => (Gallery = value).Length > 0
            )
            .With("--only", "TEXT", "the gallery takes only the windows with this in their path", value =>
                (Only = value).Length > 0
            )
            .WithSize(value => Size = value);

    bool TakeDate(string text)
    {
        var fits = DateTime.TryParseExact(
            text,
            ["yyyy-MM-dd", "yyyy-MM-ddTHH:mm", "yyyy-MM-ddTHH:mm:ss"],
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date
        );
        Date = date;
        return fits && date > DateTime.UnixEpoch;
    }

    string? Objection() =>
        Script is not null && !File.Exists(Script) ? $"There is no file {Script}."
        : Script is not null && Gallery is not null ? "The gallery takes no steps."
        : Days > 0 && ((Script ?? Gallery) is not null || Player is not null)
            ? "The month takes no steps, no gallery and no ready-made player."
        : Monkey.IsAsked && (Script is not null || InWindow || Empty) ? "The monkey takes no steps, no window and no empty stage."
        : Monkey.SideDoors && Terms ? "With --terms there are no side doors."
        : Player is not null && Folder is not null && File.Exists(Path.Combine(Folder, Preferences.FileName))
            ? $"{Folder} holds a saved game, which --player would change."
        : null;
}
