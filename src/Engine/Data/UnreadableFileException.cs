namespace Engine.Data;

/// <summary>
/// A file is there but cannot be read. Whoever took it for absent would write over it. The message is for the player.
/// </summary>
public sealed class UnreadableFileException(string path, Exception cause)
    : IOException(
        $"Your saved game cannot be read just now, so nothing was changed. Close programs that may be using {path}, check that you may read it, and start again.",
        cause
    );
