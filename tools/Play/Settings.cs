/*
 * Turns the command line into one Settings object, or refuses it with an exit code. Read lets an
 * option table fill the public fields through small callbacks, first from the opening line of a
 * script and then from the arguments themselves. Only when the fields stand does it add the
 * monkey's defaults and ask Objection whether the options go together. Session and Steps read the
 * fields afterwards, so a field left at its default means that the option was not given.
 */
using System.Globalization;
using Desktop;
using Engine.Data;
using Engine.Platform;
using Game.Debug;
using Game.Frame;

namespace Play;

/// <summary>The options of the command line.</summary>
internal sealed class Settings
{
    public bool InWindow;
    /// <summary>
    /// Null as long as neither renderer was asked for.
    /// </summary>
    public bool? OpenGl;
    public bool Empty;
    /// <summary>
    /// Also switches the developer menu off: Session starts the game with Debug as the opposite of
    /// this.
    /// </summary>
    public bool Terms;
    public bool Sounds;
    public bool Slow;
    public bool DebugButton;
    /// <summary>
    /// Stronger than Lessons: Session leaves the lessons out when this is set, whatever the other
    /// says.
    /// </summary>
    public bool NoLessons;
    /// <summary>
    /// Matters only together with Level, which by itself leaves the lessons out.
    /// </summary>
    public bool Lessons;
    public string? Folder;
    public string? Gallery;
    public string? Record;
    public string? Script;
    public string Level = "";
    public string Only = "";
    /// <summary>
    /// Session hands these to the game only with a script or a gallery; otherwise the game gets
    /// null.
    /// </summary>
    public readonly List<string> Meets = [];
    /// <summary>
    /// Session adds the number of restarts to it, so with seed 5 the first start takes 5 and the
    /// start after one restart takes 6. Null stays null.
    /// </summary>
    public int? Seed;
    /// <summary>
    /// Zero means no month. Above zero and without a window, Session runs its frames with
    /// Headless.Rush.
    /// </summary>
    public int Days;
    /// <summary>
    /// In UTC. Null lets the clock begin at the present time and leaves the time zone alone; a date
    /// also sets the zone to UTC.
    /// </summary>
    public DateTime? Date;
    public ReadyPlayer? Player;
    public readonly ServerChoice Server = new();
    public readonly MonkeySettings Monkey = new();
    public (int Width, int Height) Size = (1334, 750);

    /// <summary>Null when the program should end, with the reason already printed.</summary>
    public static Settings? Read(string[] args, out int exitCode)
    {
        var settings = new Settings();
        // The callbacks write into this very object, so its fields fill while options.Read runs.
        var options = settings.Monkey.AddTo(settings.Options());
        if (!options.Read([.. OptionsOfScript(args), .. args], 1, out exitCode))
        {
            // Reading can stop without a mistake, with exit code 0; then the list of steps is
            // printed too.
            if (exitCode == 0)
                Console.WriteLine("Steps:\n" + Engine.Platform.Script.Help);
            return null;
        }
        settings.Script = options.Rest.Count > 0 ? options.Rest[0] : null;
        // A seed is always set, so that a fault can be repeated.
        if (settings.Monkey.IsAsked)
        {
            // Only fills gaps: a seed or date given by hand stays, and without them each monkey
            // run begins with the same chance at the same hour.
            settings.Seed ??= 1;
            settings.Date ??= new DateTime(2027, 1, 8, 10, 0, 0, DateTimeKind.Utc);
        }
        // Comes last, since it needs the script's path and the finished fields.
        if (settings.Objection() is not { } objection)
            return settings;
        Console.Error.WriteLine(objection);
        exitCode = 2;
        return null;
    }

    /// <summary>A script may begin with a line as "# options: --player week2". The command line has the last word.</summary>
    private static string[] OptionsOfScript(string[] args)
    {
        const string Mark = "# options:";
        // The arguments are not parsed yet, so a script is known only by its ending and by being
        // there. Files are read lazily, and no more than the first line is taken.
        var first = args.Where(static arg => arg.EndsWith(".txt", StringComparison.Ordinal) && File.Exists(arg))
            .SelectMany(File.ReadLines)
            .FirstOrDefault();
        // "# options: --player week2" becomes "--player" and "week2". The line is cut at each
        // space, so a value in it cannot hold one. No script, or another first line, gives no
        // options.
        return first?.StartsWith(Mark, StringComparison.Ordinal) == true
            ? first[Mark.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)
            : [];
    }

    /// <summary>
    /// A callback that answers false refuses its value. Later options overwrite earlier ones, but
    /// --meets collects, and --month keeps a number of days already set: "--days 7 --month" is 7
    /// days in either order.
    /// </summary>
    private Options Options() =>
        Server
            .AddTo(new Options("Play [options] [STEPS.txt]     without a file, steps are read as you type them"))
            .With("--window", "plays in a window, at a person's pace", () => InWindow = true)
            .WithRenderer(openGl => OpenGl = openGl)
            .WithText("--user", "FOLDER", "keeps the saved game there; else nothing is kept", value => Folder = value)
            .With(
                "--player",
                "WHO",
                $"begins with a ready-made save: {string.Join(", ", ReadyPlayers.All.Select(static player => $"{player.Name} (level {player.Level})"))}",
                value =>
                {
                    Player = ReadyPlayers.Find(value);
                    return Player is not null;
                }
            )
            .With("--date", "DATE", "sets the clock of game and server, as 2027-01-08T10:00; the player lives in UTC", TakeDate)
            .With("--seed", "N", "makes chance repeatable", value =>
            {
                // A text that is no number leaves 0 in Seed; it is the answer false that refuses
                // it.
                var fits = int.TryParse(value, out var number);
                Seed = number;
                return fits;
            })
            .With("--terms", "asks a new player to agree to the terms, as the game does; no developer menu", () => Terms = true)
            .With("--no-lessons", "nobody leads a new player; so it is also with --level", () => NoLessons = true)
            .With("--lessons", "gives the lessons also with --level", () => Lessons = true)
            .WithText(
                "--meets",
                "STEP",
                "a script also meets this step at home, which a feature has put between the game's own; may be repeated",
                value => Meets.Add(value)
            )
            .With("--debug", "shows the button of the developer menu; F1 opens it also without", () => DebugButton = true)
            .With("--sounds", "prints each sound with its time", () => Sounds = true)
            .WithText("--record", "FILE.wav", "writes down what is heard; not in a window", value => Record = value)
            .With("--slow", "prints each frame that came late, with its time", () => Slow = true)
            .WithText(
                "--level",
                "LEVEL",
                $"begins in a level: its id (11001 is the hotel's first), a layout file, or {string.Join(", ", LevelSamples.Names)}",
                value => Level = value
            )
            .With("--empty", "starts the services but no scene", () => Empty = true)
            .With(
                "--month",
                "a new, average player lives 30 days; fails on a logged error or a screen that she cannot leave",
                () => Days = Days > 0 ? Days : 30
            )
            .With("--days", "N", "the same for so many days", value => int.TryParse(value, out Days) && Days > 0)
            .WithText(
                "--gallery",
                "FOLDER",
                "puts pictures of all windows and some scenes of play there; fails on what is missing, silent or does not fit",
                value => Gallery = value
            )
            .WithText("--only", "TEXT", "the gallery takes only the windows with this in their path", value => Only = value)
            .WithSize(value => Size = value);

    private bool TakeDate(string text)
    {
        // The text is taken as UTC and stays so, whatever the zone of the machine:
        // 2027-01-08T10:00 is ten o'clock UTC.
        var fits = DateTime.TryParseExact(
            text,
            ["yyyy-MM-dd", "yyyy-MM-ddTHH:mm", "yyyy-MM-ddTHH:mm:ss"],
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date
        );
        Date = date;
        // The clock must begin after 1970-01-01T00:00 UTC, so that moment itself is refused as
        // well.
        return fits && date > DateTime.UnixEpoch;
    }

    /// <summary>
    /// Answers the first conflict found, or null when the options go together.
    /// </summary>
    private string? Objection()
    {
        if (Script is not null && !File.Exists(Script))
            return $"There is no file {Script}.";
        if (Script is not null && Gallery is not null)
            return "The gallery takes no steps.";
        if (Record is not null && InWindow)
            return "In a window the loudspeakers take the sound.";
        if (Days > 0 && (Script is not null || Gallery is not null || Player is not null))
            return "The month takes no steps, no gallery and no ready-made player.";
        if (Monkey.IsAsked && (Script is not null || InWindow || Empty))
            return "The monkey takes no steps, no window and no empty stage.";
        if (Monkey.SideDoors && Terms)
            return "With --terms there are no side doors.";
        // A ready-made player is written into the folder before the real start, so a folder that
        // already holds a save is refused. Without a folder there is nothing to protect.
        if (Player is not null && Folder is not null && File.Exists(Path.Combine(Folder, Preferences.FileName)))
            return $"{Folder} holds a saved game, which --player would change.";
        return null;
    }
}
