/*
 * Teaches the script language the steps of this game and runs them, from a file or as they are
 * typed. Add registers the steps; Run then starts the session, passes each line through TryLine
 * and Try, and ends the session. After each step Try looks into the log, so an error that the game
 * only logs fails the step like one that is thrown. The steps act on the static session and
 * script, which For must have set before a step runs.
 */
using System.Collections.Concurrent;
using Engine;
using Engine.Platform;
using Game.Cards.Rules;
using Game.Debug;
using Game.Frame;
using Game.Home;
using Game.Homecoming;

namespace Play;

/// <summary>The steps that this game adds to those of the engine, and the running of a script.</summary>
internal static class Steps
{
    /// <summary>
    /// In seconds of Time.RealNow, which goes on only as frames run.
    /// </summary>
    private const float LongestLoading = 20;
    private const float LongestWay = 900;

    /// <summary>
    /// Grows for as long as the program runs; For does not clear it when another session takes
    /// over.
    /// </summary>
    private static readonly List<string> Allowed = [];

    // The steps are registered once for the program, and act on the session that plays now.
    private static Session session = null!;
    private static Script script = null!;
    /// <summary>
    /// Set by Run alone, and read by Try after each step.
    /// </summary>
    private static LogWatch errors = null!;

    public static void Add()
    {
        Script.Add("open", "PATH", "opens a window by its path below UI, with typical data; or Debug/TestRoom", Open);
        Script.Add(
            "bot",
            "HOW",
            "plays the open card level to its end, well, badly, or surely: buying cards until it wins",
            LevelBot.Start
        );
        Script.Add("card", "", "taps a card that can be played, or the stock", static _ => LevelSamples.TapNext());
        Script.Add("follow", "[\"WORDS\"]", "waits for a lesson, which must say these words, and taps where it points", Follow);
        Script.Add(
            "go-on",
            "\"WORDS\" | LEVEL",
            "plays as the screen suggests until a lesson says these words, or she is home before that level",
            GoOn
        );
        // Moves only the clock and runs no frame; the game sees the new time in the next one.
        Script.Add("skip", "SPAN", "the clock jumps, as 45s, 26h, 1d12h or -2h", static span =>
            session.Clock.Pass(PlayClock.Span(span))
        );
        Script.Add("size", "WxH", "gives the window another size, as 1024x768; not with --window", Resize);
        Script.Add("restart", "[SPAN]", "closes the game and starts it again, so much later", static span =>
            Restart(span, killed: false)
        );
        Script.Add("kill", "[SPAN]", "the same, but the game gets no chance to save", static span => Restart(span, killed: true));
        // The handler gets its words already split, with a quoted title as one word.
        Script.AddWithValues(
            "debug",
            "[\"TITLE\" [INPUT [INPUT]]]",
            "runs a command of the developer menu; alone, lists them",
            Command
        );
        // Also covers errors logged before it but not yet checked, since Try looks into the log
        // only after the step has run.
        Script.Add("allow", "\"TEXT\"", "from now on an error in the log with this text does not fail the script", Allowed.Add);
    }

    public static bool Run(Session played, Settings settings)
    {
        // Must listen before Begin, so that errors of the start count too. They come up at the
        // first step that is neither empty nor a comment.
        using var watch = new LogWatch(LogLevel.Error);
        errors = watch;
        For(played);
        session.Begin();
        var succeeded = settings.Script is null ? Converse(live: settings.InWindow) : Perform(settings.Script);
        // Reached also after a failed line, since Perform and Converse answer false instead of
        // throwing.
        session.End();
        // An empty step, which fails when the end has logged an error.
        return Try("at the end", static () => { }) && succeeded;
    }

    /// <summary>Takes steps in this session from now on.</summary>
    public static Script For(Session played)
    {
        // Replaces the session for all steps at once. The script runs its frames through
        // played.Frame, so the clock and a recording keep up with it.
        session = played;
        script = new Script(played.Frame, played.Save, Console.WriteLine);
        return script;
    }

    /// <summary>Fails when an error was logged that is not allowed.</summary>
    public static void CheckLog(LogWatch errors)
    {
        // One allowed text anywhere in an error is enough, with upper and lower case told apart.
        // The first error that is left is reported, by its first line only.
        if (errors.Take().Find(static error => !Allowed.Exists(error.Contains)) is { } logged)
            throw new ScriptException("an error was logged: " + logged.Split('\n')[0]);
    }

    /// <summary>Tells where something failed and why, and takes a picture of it.</summary>
    public static void Report(string place, ScriptException failure, Script script)
    {
        Console.Error.WriteLine($"{place}: {failure.Message}");
        // The path is made absolute and quoted, since the folder may have spaces in its name. Each
        // failure writes to the same picture.
        script.Run($"shot \"{Path.GetFullPath("shots/failed.png")}\"");
    }

    private static void Open(string path)
    {
        // Home must stand, with all that opens there by itself. Other windows hear of that a frame later.
        WaitUntil(static () => DebugModel.IsPastLoading && !Whereabouts.Instance.IsComingHome);
        script.Frame();
        Ask(() =>
        {
            // A false answer becomes a failure here; a FormatException on the way becomes one in
            // Ask.
            if (!WindowSamples.Open(path))
                throw new ScriptException("there is no such window");
        });
    }

    private static void Follow(string words)
    {
        // The limit is for the whole wait, not for each try.
        var end = Time.RealNow + LongestLoading;
        while (!Pupil.TryFollow())
        {
            if (Time.RealNow > end)
                throw new ScriptException("no lesson waits for a tap");
            script.Frame();
        }
        // Compared only once TryFollow has succeeded. A lesson without words (null) passes.
        if (Pupil.Words is { } said && !said.Contains(words, StringComparison.Ordinal))
            throw new ScriptException($"the lesson says \"{said}\"");
        script.Run("wait 0.1");
    }

    private static void GoOn(string goal)
    {
        var end = Time.RealNow + LongestWay;
        while (!IsThere())
        {
            if (Time.RealNow > end)
                throw new ScriptException("she does not get there");
            // Waits before a tap, as a person looks first; at home for longer, also when she is just coming there.
            var begin = Time.RealNow;
            // The limit is looked up anew in each frame but counted from the same begin. Away from
            // home a wait begun at 10.0 ends at 10.8; if home appears at 10.5, it lasts until
            // 12.0.
            while (Time.RealNow < begin + (UIMainGroupController.Instance is null ? 0.8f : 2) && !IsThere())
                script.Frame();
            // The goal may have come up during the wait, and a tap now would lead past it.
            if (!IsThere())
                Pupil.GoOn();
            script.Run("wait 0.1");
        }

        // A goal that reads as a whole number is a level, any other is words. For 12 she must be
        // at home with level number 12 or higher; reaching the number while home is not there is
        // not enough.
        bool IsThere() =>
            int.TryParse(goal, out var level)
                ? UIMainGroupController.Instance is not null && CardPassModle.LevelNumber >= level
                : Pupil.Words?.Contains(goal, StringComparison.Ordinal) == true;
    }

    private static void Resize(string size)
    {
        // What is no number becomes 0 and fails the test below: "1024x768" passes, while "1024x",
        // "1024" and "1x2x3" are refused.
        var sides = size.Split('x').Select(static side => int.TryParse(side, out var pixels) ? pixels : 0).ToArray();
        if (sides is not [> 0, > 0])
            throw new ScriptException("a size is two numbers, as 1024x768");
        Screen.Resize(sides[0], sides[1]);
    }

    private static void Restart(string span, bool killed) =>
        session.Restart(killed, span.Length == 0 ? TimeSpan.Zero : PlayClock.Span(span));

    private static void Command(string[] words)
    {
        if (!GameOptions.Current.Debug)
            throw new ScriptException("with --terms there is no developer menu");
        if (words.Length > 3)
            throw new ScriptException("a command has two inputs at most; put a title of several words in quotes");
        WaitUntil(static () => DebugModel.IsPastLoading);
        if (words.Length == 0)
        {
            // The names are padded to 28 characters to line up the hints; TrimEnd takes the
            // padding away where there is no hint.
            foreach (var tab in DebugModel.Instance.GetCfg())
                tab.Cfg.ForEach(command => Console.WriteLine($"{tab.TitleStr}/{command.Name, -28} {command.Hint}".TrimEnd()));
            return;
        }
        var found = DebugModel.Instance.Find(words[0]);
        // Only a single match is run, so a title that occurs on several tabs needs its tab in
        // front.
        if (found.Count != 1)
            throw new ScriptException(
                found.Count == 0
                    ? "no such command; 'debug' alone lists them"
                    : "several commands are called so; write \"TAB/TITLE\""
            );
        Ask(() => DebugModel.Run(found[0], words.ElementAtOrDefault(1) ?? "", words.ElementAtOrDefault(2) ?? ""));
    }

    private static void WaitUntil(Func<bool> isReady)
    {
        // Gives up without failing when the time is over or the script has ended. The caller then
        // goes on, and its own step must fail if the game is not ready.
        var end = Time.RealNow + LongestLoading;
        while (!isReady() && Time.RealNow < end && !script.IsOver)
            script.Frame();
    }

    // What the developer menu would refuse fails the script.
    private static void Ask(Action run)
    {
        // Try handles only ScriptException, so a FormatException would otherwise end the whole
        // program instead of failing the step.
        try
        {
            run();
        }
        catch (FormatException refusal)
        {
            throw new ScriptException(refusal.Message);
        }
    }

    private static bool Perform(string file)
    {
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            // Counted before the line runs, so that reports count from 1.
            number++;
            // The first failure ends a script from a file, as later steps build on the earlier
            // ones.
            if (!TryLine(line, $"{file}({number}): "))
                return false;
            if (script.IsOver)
                break;
        }
        return true;
    }

    // In a window the game goes on while a person thinks; without one it stands still between two steps.
    private static bool Converse(bool live)
    {
        var lines = new BlockingCollection<string>();
        // Console.ReadLine blocks, so it has a thread of its own; as a background thread it does
        // not keep the program alive at the end.
        new Thread(Read) { IsBackground = true }.Start();
        var succeeded = true;
        // IsCompleted turns true only when the input has ended and the queue is empty, so lines
        // already read are still carried out.
        while (!script.IsOver && !lines.IsCompleted)
        {
            // In a window it must not wait, or the picture would freeze; without one it sleeps up
            // to 100 ms for a line instead of spinning.
            if (lines.TryTake(out var line, live ? 0 : 100))
            {
                if (!TryLine(line, ""))
                    succeeded = false;
            }
            else if (live)
                script.Frame();
        }
        return succeeded;

        void Read()
        {
            while (Console.ReadLine() is { } line)
                lines.Add(line);
            // Without this the loop above would wait forever after the end of the input.
            lines.CompleteAdding();
        }
    }

    // A comment takes no blame for the start's errors: an "allow" may follow it.
    private static bool TryLine(string line, string place) =>
        line.Trim() is "" or ['#', ..] || Try(place + line.Trim(), () => script.Run(line));

    /// <summary>
    /// True only when the step threw no ScriptException and left no forbidden error in the log.
    /// Other exceptions pass through.
    /// </summary>
    private static bool Try(string place, Action step)
    {
        try
        {
            step();
            CheckLog(errors);
            return true;
        }
        catch (ScriptException failure)
        {
            Report(place, failure, script);
            return false;
        }
    }
}
