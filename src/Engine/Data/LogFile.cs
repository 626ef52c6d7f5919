using System.Text;

namespace Engine.Data;

/// <summary>The log in the user folder.</summary>
public static class LogFile
{
    private static readonly Lock Gate = new();

    /// <summary>
    /// Sends the log to the terminal and to "log.txt". A run that holds the folder starts the file <paramref name="anew"/>
    /// and keeps the run before beside it; one that was refused only adds its lines.
    /// </summary>
    public static void Open(string folder, bool anew)
    {
        var path = Path.Combine(folder, "log.txt");
        Log.Sink = (level, text) =>
        {
            Console.Error.WriteLine($"{level}: {text}");
            Try(() => Append(path, $"{DateTime.Now:HH:mm:ss.fff} {level}: {text}{Environment.NewLine}"));
        };
        if (anew && File.Exists(path))
            Try(() => File.Move(path, Path.ChangeExtension(path, ".old.txt"), true));
    }

    // Opened for each line, because a second start writes to the same file.
    private static void Append(string path, string line)
    {
        using var file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite, 0);
        file.Write(Encoding.UTF8.GetBytes(line));
    }

    private static void Try(Action write)
    {
        try
        {
            lock (Gate)
                write();
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            // A full disk must not stop the game for a line of its log.
        }
    }
}
