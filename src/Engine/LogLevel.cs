namespace Engine;

/// <summary>How bad a log line is.</summary>
public enum LogLevel
{
    /// <summary>All is well.</summary>
    Info,

    /// <summary>Something is missing; a stand-in serves.</summary>
    Warning,

    /// <summary>Something failed.</summary>
    Error,
}
