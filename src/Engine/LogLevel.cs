namespace Engine;

/// <summary>How bad a log line is.</summary>
public enum LogLevel
{
    /// <summary>An ordinary event.</summary>
    Info,

    /// <summary>Something is missing and was replaced.</summary>
    Warning,

    /// <summary>Something failed.</summary>
    Error,
}
