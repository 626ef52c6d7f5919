/*
 * Reads the settings, opens the user folder and, if asked, a window, then runs a single mode and
 * turns its outcome into the exit code. The modes are tried in a fixed order: real kills, days,
 * monkey, then gallery or steps.
 */
using Engine;
using Engine.Data;
using Engine.Platform;
using Play;

Steps.Add();
if (Settings.Read(args, out var exitCode) is not { } settings)
    return exitCode;

var own = settings.Folder is null ? Directory.CreateTempSubdirectory("play") : null;
try
{
    // Declared inside the try, so the folder, window and recording are closed before the finally
    // block deletes a temporary folder.
    using var user = UserFolder.TryOpen(settings.Folder ?? own!.FullName, out var problem);
    using var window =
        user is null || !settings.InWindow
            ? null
            : Window.TryOpen(
                new WindowOptions
                {
                    Title = "Pelican Peaks",
                    Size = settings.Size,
                    OpenGl = settings.OpenGl,
                },
                out problem
            );
    // Covers both openings: the window is tried only once the user folder is open.
    if (problem.Length > 0)
    {
        Console.Error.WriteLine(problem);
        return 1;
    }
    LogFile.Open(user!.Path, anew: true);
    // Comes before the Session is made, as this mode gets only the settings and the path.
    if (settings.Monkey.RealKills > 0)
        return RealKills.Run(settings, user.Path) ? 0 : 1;
    using var recording = settings.Record is null ? null : new Recording(settings.Record);
    var session = new Session(settings, user, window, recording);
    if (settings.Days > 0)
        return Play.Month.Life.Live(session, settings) ? 0 : 1;
    if (settings.Monkey.IsAsked)
        return Monkey.Run(session, settings) ? 0 : 1;
    var succeeded = settings.Gallery is null ? Steps.Run(session, settings) : Gallery.Make(session, settings);
    return succeeded ? 0 : 1;
}
catch (UnreadableFileException unreadable)
{
    Log.Error(unreadable.Message);
    return 1;
}
finally
{
    settings.Server.Dispose();
    own?.Delete(true);
}
