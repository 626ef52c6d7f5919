namespace Engine.Data;

/// <summary>
/// The meaning of failed file operations. The large numbers are those of Windows, the small ones those of other systems.
/// </summary>
public static class DiskErrors
{
    /// <summary>Whether the disk or its rights are to blame, and not the program.</summary>
    public static bool IsOfDisk(Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>Whether the disk, or the user's share of it, is full.</summary>
    public static bool IsFull(Exception? error) =>
        error?.HResult is unchecked((int)0x80070027) or unchecked((int)0x80070070) or 28 or 122;

    /// <summary>Whether the disk or the folder takes no writing at all.</summary>
    public static bool IsReadOnly(Exception error) =>
        error is UnauthorizedAccessException || error.HResult is unchecked((int)0x80070013) or 30;

    /// <summary>Whether another program holds the file.</summary>
    public static bool IsLocked(Exception error) =>
        error.HResult is unchecked((int)0x80070020) or unchecked((int)0x80070021) or 11 or 35;
}
