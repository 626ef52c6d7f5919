using System.Diagnostics;

namespace Bake;

/// <summary>Tells every few seconds how far a long baking has come.</summary>
internal sealed class Progress(int total)
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(3);

    private readonly Stopwatch quiet = Stopwatch.StartNew();
    private int done;

    public void Step()
    {
        lock (quiet)
        {
            done++;
            if (done == total || quiet.Elapsed < Pause)
                return;
            quiet.Restart();
            Tell($"Baking pictures: {done} of {total}");
        }
    }

    /// <summary>The build keeps what its steps print to itself, so a terminal is written to directly.</summary>
    private static void Tell(string line)
    {
        try
        {
            if (Console.IsOutputRedirected && !OperatingSystem.IsWindows())
            {
                using var terminal = new StreamWriter(
                    new FileStream("/dev/tty", FileMode.Open, FileAccess.Write, FileShare.ReadWrite)
                );
                // Back to the line's start: the next words, ours or the build's, take its place.
                terminal.Write($"\r{line}\e[K\r");
                return;
            }
        }
        catch (Exception e) when (Files.IsTrouble(e))
        {
            // No terminal: the line goes to the build's log.
        }
        Console.WriteLine(line);
    }
}
