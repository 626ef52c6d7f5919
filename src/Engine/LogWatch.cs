namespace Engine;

/// <summary>Collects the log's lines of a level and above until it is disposed. They still go to the earlier sink too.</summary>
public sealed class LogWatch : IDisposable
{
    private readonly Action<LogLevel, string>? before = Log.Sink;
    private readonly List<string> lines = [];

    /// <summary>Begins to collect.</summary>
    public LogWatch(LogLevel least) =>
        Log.Sink = (level, text) =>
        {
            before?.Invoke(level, text);
            if (level < least)
                return;
            lock (lines)
                lines.Add(text);
        };

    /// <summary>The lines since the last call.</summary>
    public List<string> Take()
    {
        lock (lines)
        {
            List<string> taken = [.. lines];
            lines.Clear();
            return taken;
        }
    }

    /// <summary>Stops collecting.</summary>
    public void Dispose() => Log.Sink = before;
}
