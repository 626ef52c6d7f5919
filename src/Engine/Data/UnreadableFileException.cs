namespace Engine.Data;

/// <summary>
/// A file is there but cannot be read. It must not be treated as missing, because it would be overwritten. The message is for the
/// player.
/// </summary>
public sealed class UnreadableFileException(string path, Exception cause)
    : IOException(
        $"Your saved game cannot be read just now, so nothing was changed. Close programs that may be using {path}, check that you may read it, and start again.",
        cause
    );
