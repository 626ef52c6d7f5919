using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Engine.Data;

/// <summary>Files that survive a kill, a full disk and damage: the previous version always stays beside the new one.</summary>
public static class SafeFile
{
    // A file ends with a line break, "#" and 16 hex digits of its content's SHA-256.
    private const int SealLength = 18;

    // Far more than any save has. What is longer was not written here, and might not fit into memory.
    private const int MostBytes = 64 << 20;

    // Reading is tried again for a moment, because a backup program may hold the file.
    private const int ReadTries = 16;
    private const int MillisecondsBetweenTries = 100;

    // A lock for each file, so that a slow disk under one save does not hold up another file.
    private static readonly ConcurrentDictionary<string, Lock> Gates = new();
    private static readonly ConcurrentDictionary<string, bool> Failing = new();

    /// <summary>A file could not be written: told once until it works again, on the thread that tried.</summary>
    public static event Action<string, Exception>? Failed;

    /// <summary>Where the version before lies.</summary>
    public static string Previous(string path) => path + ".old";

    /// <summary>Where a version lies while it is written.</summary>
    public static string Fresh(string path) => path + ".new";

    /// <summary>Replaces the file in one step. When that fails, says so, keeps the old version and answers false.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> content)
    {
        lock (Gates.GetOrAdd(path, static _ => new()))
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
                using (var stream = new FileStream(Fresh(path), ForOwnerOnly()))
                {
                    stream.Write(content);
                    stream.Write(Seal(content));
                    stream.Flush(true);
                }
                FinishWrite(path);
                Failing.TryRemove(path, out _);
                return true;
            }
            catch (Exception error) when (DiskErrors.IsOfDisk(error))
            {
                // Said once, not with every save of an evening on a full disk.
                if (Failing.TryAdd(path, true))
                {
                    Log.Error($"{path} could not be saved, the version before stays: {error.Message}");
                    Failed?.Invoke(path, error);
                }
                TryDelete(Fresh(path));
                return false;
            }
        }
    }

    /// <summary>
    /// Puts a version that was written whole in the file's place. A kill between the two moves leaves the previous one.
    /// </summary>
    public static void FinishWrite(string path)
    {
        if (File.Exists(path))
            File.Move(path, Previous(path), true);
        File.Move(Fresh(path), path, true);
    }

    /// <summary>
    /// The file's content, or the previous version's when it is damaged or missing; null when there is none. Damaged ones are
    /// renamed.
    /// </summary>
    /// <exception cref="UnreadableFileException">A version is there but cannot be read.</exception>
    public static byte[]? Read(string path)
    {
        lock (Gates.GetOrAdd(path, static _ => new()))
            return ReadWhole(path) ?? ReadWhole(Previous(path));
    }

    /// <summary>Reads exactly this file and changes nothing; null when there is none.</summary>
    /// <exception cref="UnreadableFileException">It is there but cannot be read, even after a moment.</exception>
    public static FileCopy? Look(string path)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                // The length is checked, because a device in the file's place would never end.
                using var stream = File.OpenRead(path);
                if (stream.CanSeek && stream.Length > MostBytes)
                    return new(path, [], false);
                var bytes = new byte[stream.CanSeek ? stream.Length : 0];
                stream.ReadExactly(bytes);
                var length = Math.Max(bytes.Length - SealLength, 0);
                return bytes.AsSpan(length).SequenceEqual(Seal(bytes.AsSpan(0, length)))
                    ? new(path, bytes[..length], true)
                    : new(path, bytes, false);
            }
            // A link whose disk is not plugged in is no missing file.
            catch (IOException error)
                when (error is (FileNotFoundException or DirectoryNotFoundException) && new FileInfo(path).LinkTarget == null)
            {
                return null;
            }
            catch (Exception error) when (DiskErrors.IsOfDisk(error))
            {
                if (tries == ReadTries)
                    throw new UnreadableFileException(path, error);
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    /// <summary>
    /// Renames a file so that nothing writes over it. The word goes behind its name, with a number if that name is taken.
    /// </summary>
    public static void SetAside(string path, string word)
    {
        var aside = $"{path}.{word}";
        for (var number = 2; Path.Exists(aside); number++)
            aside = $"{path}.{word}{number}";
        File.Move(path, aside);
        Log.Warning($"{path} is not used. It was kept as {Path.GetFileName(aside)}.");
    }

    // Only the owner may read the file, because saves hold keys and sign-in tokens.
    private static FileStreamOptions ForOwnerOnly()
    {
        var options = new FileStreamOptions
        {
            Mode = FileMode.Create,
            Access = FileAccess.Write,
            Share = FileShare.None,
            BufferSize = 0,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }

    private static byte[]? ReadWhole(string path)
    {
        if (Look(path) is not { } copy)
            return null;
        if (copy.IsWhole)
            return copy.Content;
        SetAside(path, "damaged");
        return null;
    }

    private static byte[] Seal(ReadOnlySpan<byte> content)
    {
        Span<byte> hash = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(content, hash);
        return Encoding.ASCII.GetBytes("\n#" + Convert.ToHexStringLower(hash[..8]));
    }

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            // The next save overwrites it.
        }
    }
}
