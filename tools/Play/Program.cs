using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;
using Engine.Audio;
using Engine.Data;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;

var (inWindow, empty, terms, heard, slow) = (false, false, false, false, false);
string? folder = null;
var level = "";
int? seed = null;
var size = (Width: 1334, Height: 750);

Script.Add("open", "PATH", "opens a window by its path below UI, with typical data; or Debug/TestRoom", WindowSamples.Open);
Script.Add("bot", "HOW", "plays the open card level to its end, well or badly", LevelBot.Start);
Script.Add("card", "", "taps a card that can be played, or the stock", static _ => LevelSamples.TapNext());
var options = new Options("Play [options] [STEPS.txt]     without a file, steps are read as you type them")
    .With("--window", "plays in a window, at a person's pace", () => inWindow = true)
    .With("--user", "FOLDER", "keeps the saved game there; else nothing is kept", value => (folder = value).Length > 0)
    .With("--seed", "N", "makes chance repeatable", value => { var fits = int.TryParse(value, out var number); seed = number; return fits; })
    .With("--terms", "asks a new player to agree to the terms, as the game does", () => terms = true)
    .With("--sounds", "prints each sound with its time", () => heard = true)
    .With("--slow", "prints each frame that came late, with its time", () => slow = true)
    .With("--level", "LEVEL", $"begins in a card level: its id, a layout file, or {string.Join(", ", LevelSamples.Names)}", value => (level = value).Length > 0)
    .With("--empty", "starts the services but no scene", () => empty = true)
    .WithSize(value => size = value);
if (!options.Read(args, 1, out var exitCode))
{
    if (exitCode == 0) Console.WriteLine("Steps:\n" + Script.Help);
    return exitCode;
}
var file = options.Rest.Count > 0 ? options.Rest[0] : null;
if (file is not null && !File.Exists(file))
{
    Console.Error.WriteLine($"There is no file {file}.");
    return 2;
}

var own = folder is null ? Directory.CreateTempSubdirectory("play") : null;
try
{
    using var user = UserFolder.TryOpen(folder ?? own!.FullName, out var problem);
    using var window = user is null || !inWindow ? null : Window.TryOpen(new WindowOptions { Title = "Pelican Peaks", Size = size }, out problem);
    if (problem.Length > 0)
    {
        Console.Error.WriteLine(problem);
        return 1;
    }
    LogFile.Open(user!.Path, anew: true);
    Host.Reset(seed);
    if (window is null) Screen.Resize(size.Width, size.Height); else Sound.Open();
    if (heard) Sound.Began += static name => Console.WriteLine($"{Time.RealNow,8:0.00} {name}");
    GameProgram.Start(new GameOptions { Folder = user, Debug = !terms, EmptyStage = empty, Level = level });

    var script = new Script(slow ? Watched(window is null ? Headless.Frame : window.Frame) : window is null ? Headless.Frame : window.Frame, window is null ? Picture.Save : window.Save, Console.WriteLine);
    var succeeded = file is null ? Converse(script, live: inWindow) : Perform(script, file);
    Host.End();
    return succeeded ? 0 : 1;
}
catch (UnreadableFileException unreadable)
{
    Log.Error(unreadable.Message);
    return 1;
}
finally
{
    own?.Delete(true);
}

static Func<bool> Watched(Func<bool> frame)
{
    var last = Stopwatch.GetTimestamp();
    return () =>
    {
        var goesOn = frame();
        var took = Stopwatch.GetElapsedTime(last).TotalMilliseconds;
        last = Stopwatch.GetTimestamp();
        if (took > 25) Console.WriteLine($"{Time.RealNow,8:0.00} a frame of {took:0} ms");
        return goesOn;
    };
}

static bool Perform(Script script, string file)
{
    var number = 0;
    foreach (var line in File.ReadLines(file))
    {
        number++;
        if (!Try(script, line, $"{file}({number}): ")) return false;
        if (script.IsOver) break;
    }
    return true;
}

// In a window the game goes on while a person thinks; without one it stands still between two steps.
static bool Converse(Script script, bool live)
{
    var lines = new BlockingCollection<string>();
    new Thread(Read) { IsBackground = true }.Start();
    var succeeded = true;
    while (!script.IsOver && !lines.IsCompleted)
    {
        if (lines.TryTake(out var line, live ? 0 : 100)) succeeded &= Try(script, line, "");
        else if (live) script.Frame();
    }
    return succeeded;

    void Read()
    {
        while (Console.ReadLine() is { } line) lines.Add(line);
        lines.CompleteAdding();
    }
}

static bool Try(Script script, string line, string place)
{
    try
    {
        script.Run(line);
        return true;
    }
    catch (ScriptException failure)
    {
        Console.Error.WriteLine($"{place}{line.Trim()}: {failure.Message}");
        var picture = Path.GetFullPath("shots/failed.png");
        script.Run($"shot \"{picture}\"");
        return false;
    }
}
