using System.Diagnostics;
using Desktop;
using Engine;
using Engine.Data;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;

string? folder = null;
var link = "";
int? seed = null;
var level = "";
var mute = false;
var testRoom = false;
var debug = false;
var windowOptions = new WindowOptions { Title = "Pelican Peaks" };
var remembersWindow = true;
var server = new ServerChoice();

var options = server
    .AddTo(new Options("PelicanPeaks [options]"))
    .WithText("--user", "FOLDER", "keeps the saved game there", value => folder = value)
    .With("--seed", "N", "makes chance repeatable", value =>
    {
        var fits = int.TryParse(value, out var number);
        seed = number;
        return fits;
    })
    .WithSize(size =>
    {
        windowOptions = windowOptions with { Size = size };
        remembersWindow = false;
    })
    .With("--fullscreen", "fills the screen; F11 changes it later", () =>
        windowOptions = windowOptions with { Fullscreen = true }
    )
    .WithRenderer(openGl => windowOptions = windowOptions with { OpenGl = openGl })
    .With("--mute", "plays no sound", () => mute = true)
    .With("--link", "URL", "the address by which the game is opened", value =>
    {
        link = value;
        return Uri.IsWellFormedUriString(value, UriKind.Absolute);
    })
    .With("--debug", "shows the tools for developers", () => debug = true)
    .WithText("--level", "ID", "with --debug: begins in a level, as the hotel's first, 11001", value => level = value)
    .With("--test-room", "with --debug: shows every control of the interface", () => testRoom = true);
if (!options.Read(args, 0, out var exitCode))
    return exitCode;
if ((testRoom || level.Length > 0) && !debug)
{
    Console.Error.WriteLine($"{(testRoom ? "--test-room" : "--level")} needs --debug.");
    return 2;
}

FirstPicture.Prepare();
using var user = UserFolder.TryOpen(folder, out var problem);
LogFile.Open(user?.Path ?? folder ?? UserFolder.DefaultPath, anew: user is not null);
if (remembersWindow)
    windowOptions = windowOptions with { Memory = user?.PathOf("window.txt") };
windowOptions = windowOptions with { CardNote = user?.PathOf("no-card.txt") };
using var window = user is null ? null : Window.TryOpen(windowOptions, out problem);
if (window is null)
    return Stop(problem);

Host.Reset(seed);
window.Shown += static () =>
    Log.Info($"First picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");
if (!testRoom)
    FirstPicture.Show(window);
if (!mute)
    Engine.Audio.Sound.Open();
try
{
    GameProgram.Start(
        new GameOptions
        {
            Folder = user,
            Server = server.Open(user!.Path, inStep: false),
            Resources = server.Resources(inStep: false),
            Debug = debug,
            EmptyStage = testRoom,
            Level = level,
            Link = link,
        }
    );
}
catch (UnreadableFileException unreadable)
{
    return Stop(unreadable.Message);
}
if (testRoom)
    WindowSamples.Open("Debug/TestRoom");
window.Run();
server.Dispose();
var isSaved = Preferences.Flush();
return isSaved
    ? 0
    : Stop(
        "Your latest progress could not be saved: the disk is full or read-only. Next time the game goes on from the last save."
    );

int Stop(string sentence)
{
    MessageBox.Show(windowOptions.Title, sentence);
    return 1;
}
