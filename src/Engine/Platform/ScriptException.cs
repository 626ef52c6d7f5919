namespace Engine.Platform;

/// <summary>A step of a script could not be done; the message says which and why.</summary>
public sealed class ScriptException(string message) : Exception(message);
