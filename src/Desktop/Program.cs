/*
 * Runs the game from command line to exit code. Options are read first, then the user folder, log
 * and window are opened in turn, and the game starts before the window's loop runs. A failure on
 * the way returns early, through Stop once the options are read.
 */
using Desktop;
using Engine;
using Engine.Audio;
using Engine.Data;
using Engine.Platform;
using Game.App;
using Game.Debug;

var options = new StartOptions();
if (!options.Read(args, out var exitCode))
    return exitCode;

FirstPicture.Prepare();
using var user = UserFolder.TryOpen(options.Folder, out var problem);
LogFile.Open(user?.Path ?? options.Folder ?? UserFolder.DefaultPath, anew: user is not null);
if (user is null)
    return Stop(problem);
using var window = Window.TryOpen(options.ForWindow(user), out problem);
if (window is null)
    return Stop(problem);

Host.Reset(options.Seed);
if (!options.TestRoom)
    FirstPicture.Show(window);
if (!options.Mute)
    Sound.Open();
try
{
    GameProgram.Start(options.ForGame(user));
}
catch (UnreadableFileException unreadable)
{
    return Stop(unreadable.Message);
}
if (options.TestRoom)
    WindowSamples.Open("Debug/TestRoom");

// The player plays, until the window is closed.
window.Run();

// Ends the game's own server, if it was ever created, once the loop is over.
options.Server.Dispose();
return Preferences.Flush()
    ? Environment.ExitCode
    : Stop(
        "Your latest progress could not be saved: the disk is full or read-only. Next time the game goes on from the last save."
    );

static int Stop(string sentence)
{
    MessageBox.Show(StartOptions.Title, sentence);
    return 1;
}
