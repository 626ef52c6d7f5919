using Engine;
using Sdk.Core;

namespace Sdk.Network;

/// <summary>
/// Keeps downloaded files in memory and drops those unused for the longest time. Any thread may use it, and the bytes are never
/// changed.
/// </summary>
public sealed partial class FileMemoryCacheManager : Manager<FileMemoryCacheManager>
{
    private const int maxMemoryCacheSize = 50 << 20;
    private const int maxSingleFileMemoryCacheSize = 5 << 20;

    private readonly Lock gate = new();
    private readonly OrderedDictionary<string, byte[]> dataMemoryCache = [];

    /// <summary>The bytes held.</summary>
    public int CurrentMemoryCacheSize { get; private set; }

    public void AddDataToMemoryCache(string? key, byte[]? data)
    {
        if (key is null or "" || data is null || data.Length >= maxSingleFileMemoryCacheSize)
            return;
        lock (gate)
        {
            Drop(key);
            while (CurrentMemoryCacheSize + data.Length > maxMemoryCacheSize)
                Drop(dataMemoryCache.GetAt(0).Key);
            dataMemoryCache.Add(key, data);
            CurrentMemoryCacheSize += data.Length;
            Log.Info("File data memory cache size : " + CurrentMemoryCacheSize);
        }
    }

    public byte[]? GetDataFromMemoryCache(string? key)
    {
        if (key is null or "")
            return null;
        lock (gate)
        {
            // Put at the end, because those at the beginning are dropped first.
            if (dataMemoryCache.Remove(key, out var data))
                dataMemoryCache.Add(key, data);
            return data;
        }
    }

    private void Drop(string key)
    {
        if (dataMemoryCache.Remove(key, out var data))
            CurrentMemoryCacheSize -= data.Length;
    }
}
