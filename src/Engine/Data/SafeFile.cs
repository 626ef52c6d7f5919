using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Engine.Data;

/// <summary>Files that survive a kill, a full disk and damage: the previous version always stays beside the new one.</summary>
public static class SafeFile
{
    // A file ends with a line break, "#" and 16 hex digits of its content's SHA-256.
    private const int SealLength = 18;

    // One at a time for each file, so that a slow disk under one save does not hold up another file.
    private static readonly ConcurrentDictionary<string, Lock> Gates = new();
    private static readonly ConcurrentDictionary<string, bool> Failing = new();

    /// <summary>Replaces the file in one step. When that fails, says so, keeps the old version and answers false.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> content)
    {
        var fresh = path + ".new";
        lock (Gates.GetOrAdd(path, static _ => new()))
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
                using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None, 0))
                {
                    stream.Write(content);
                    stream.Write(Seal(content));
                    stream.Flush(true);
                }
                // A kill between the two moves leaves only the previous version, which Read then takes.
                if (File.Exists(path))
                    File.Move(path, Previous(path), true);
                File.Move(fresh, path, true);
                Failing.TryRemove(path, out _);
                return true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // Said once, not with every save of an evening on a full disk.
                if (Failing.TryAdd(path, true))
                    Log.Error($"{path} could not be saved, the version before stays: {error.Message}");
                TryDelete(fresh);
                return false;
            }
        }
    }

    /// <summary>The file's content, or the previous version's when it is damaged or missing; null when there is none.</summary>
    public static byte[]? Read(string path)
    {
        lock (Gates.GetOrAdd(path, static _ => new()))
            return ReadSealed(path) ?? ReadSealed(Previous(path));
    }

    private static string Previous(string path) => path + ".old";

    private static byte[]? ReadSealed(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var bytes = File.ReadAllBytes(path);
            var length = bytes.Length - SealLength;
            if (length >= 0 && bytes.AsSpan(length).SequenceEqual(Seal(bytes.AsSpan(0, length))))
                return bytes[..length];
            var aside = FreeName(path + ".damaged");
            File.Move(path, aside);
            Log.Error($"{path} is damaged. It was kept as {Path.GetFileName(aside)}, the version before is used.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be read, the version before is used: {error.Message}");
        }
        return null;
    }

    private static byte[] Seal(ReadOnlySpan<byte> content)
    {
        Span<byte> hash = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(content, hash);
        return Encoding.ASCII.GetBytes("\n#" + Convert.ToHexStringLower(hash[..8]));
    }

    private static string FreeName(string name)
    {
        var free = name;
        for (var number = 2; File.Exists(free); number++)
            free = $"{name}{number}";
        return free;
    }

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next save overwrites it.
        }
    }
}
