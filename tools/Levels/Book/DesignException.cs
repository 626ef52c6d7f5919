namespace Levels;

/// <summary>A fault in the design book, with file and line.</summary>
public sealed class DesignException(string message) : Exception(message);
