using Engine;

namespace Sdk.Network;

/// <summary>
/// Keeps downloaded files in a folder from run to run. It is only a cache: after any error the file is downloaded again.
/// </summary>
internal sealed class FileDiskCache(string folder)
{
    private const long maxCacheSize = 100 << 20;
    private const int maxCacheDays = 7;

    public byte[]? Read(string key)
    {
        byte[]? bytes = null;
        var file = new FileInfo(Path.Combine(folder, key));
        Try(() => bytes = file.Exists && IsFresh(file) ? File.ReadAllBytes(file.FullName) : null);
        return bytes;
    }

    public void Write(string key, byte[] bytes) =>
        Try(() =>
        {
            var fresh = Path.Combine(Directory.CreateDirectory(folder).FullName, Path.GetRandomFileName());
            File.WriteAllBytes(fresh, bytes);
            File.SetLastWriteTimeUtc(fresh, Host.Clock());
            File.Move(fresh, Path.Combine(folder, key), true);
        });

    /// <summary>Deletes files that are too old, and the oldest ones while the cache is too large.</summary>
    public void Trim() =>
        Try(() =>
        {
            if (!Directory.Exists(folder))
                return;
            long size = 0;
            foreach (var file in new DirectoryInfo(folder).GetFiles().OrderByDescending(static file => file.LastWriteTimeUtc))
            {
                var isFresh = IsFresh(file);
                if (isFresh)
                    size += file.Length;
                if (!isFresh || size > maxCacheSize)
                    file.Delete();
            }
        });

    private static bool IsFresh(FileInfo file) => Host.Clock() - file.LastWriteTimeUtc <= TimeSpan.FromDays(maxCacheDays);

    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The cache of downloads: {error.Message}");
        }
    }
}
