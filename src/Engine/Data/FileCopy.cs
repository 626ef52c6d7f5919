namespace Engine.Data;

/// <summary>
/// One version of a <see cref="SafeFile"/> as it lies on disk; one that is not whole no longer matches its seal.
/// </summary>
public sealed record FileCopy(string Path, byte[] Content, bool IsWhole);
