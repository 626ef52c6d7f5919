namespace Engine;

/// <summary>The engine's log: one line a message.</summary>
public static class Log
{
    private static int exceptions;

    /// <summary>How many exceptions were logged so far, on any thread.</summary>
    public static int Exceptions => Volatile.Read(ref exceptions);

    /// <summary>Receives the lines. Tests set their own; null drops them.</summary>
    public static Action<LogLevel, string>? Sink { get; set; } =
        static (level, text) => Console.Error.WriteLine($"{level}: {text}");

    /// <summary>While it is false no line is written, whatever the sink.</summary>
    public static bool IsEnabled { get; set; } = true;

    /// <summary>Whether ordinary events are logged. Warnings and errors always are.</summary>
    public static bool LogsInfo { get; set; } = true;

    /// <summary>Logs an ordinary event.</summary>
    public static void Info(string text)
    {
        if (LogsInfo)
            Write(LogLevel.Info, text);
    }

    /// <summary>Logs that something is missing or odd, and that the game goes on.</summary>
    public static void Warning(string text) => Write(LogLevel.Warning, text);

    /// <summary>Logs a failure.</summary>
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Logs an exception with the object whose hook or callback threw it.</summary>
    public static void Error(object? owner, Exception error)
    {
        Interlocked.Increment(ref exceptions);
        Error($"{Describe(owner)}: {error}");
    }

    private static void Write(LogLevel level, string text)
    {
        if (IsEnabled)
            Sink?.Invoke(level, text);
    }

    private static string Describe(object? owner) =>
        owner switch
        {
            null => "callback",
            Component component => $"{component.GetType().Name} on '{component.Node?.PathInTree}'",
            _ => owner.ToString() ?? owner.GetType().Name,
        };
}
