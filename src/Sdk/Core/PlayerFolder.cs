using Engine;
using Engine.Data;

namespace Sdk.Core;

/// <summary>Everything that is kept for one player: preferences, the save's keys and the log.</summary>
public static class PlayerFolder
{
    private static StreamWriter? _log;

    /// <summary>The folder in use; null when nothing outlives the run.</summary>
    public static string? Location { get; private set; }

    /// <summary>Uses a user folder from now on; without one nothing touches the disk.</summary>
    public static void Open(string? folder)
    {
        Location = folder;
        CipherKeys.Open(folder);
        Preferences.Open(folder);
        if (folder != null)
            OpenLog(Path.Combine(folder, "log.txt"));
    }

    /// <summary>Lines go to the terminal and to the file, which starts anew with each run; the run before stays beside it.</summary>
    private static void OpenLog(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Move(path, Path.ChangeExtension(path, ".old.txt"), true);
            _log?.Dispose();
            _log = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"No log file: {error.Message}");
            return;
        }
        Log.Sink = static (level, text) =>
        {
            Console.Error.WriteLine($"{level}: {text}");
            lock (_log!)
                WriteLine($"{DateTime.Now:HH:mm:ss.fff} {level}: {text}");
        };
    }

    private static void WriteLine(string line)
    {
        try
        {
            _log!.WriteLine(line);
        }
        catch (IOException)
        {
            // A full disk must not stop the game for a line of its log.
        }
    }
}
