/*
 * Drops the cached data and its size count under one lock.
 */
namespace Sdk.Network;

public sealed partial class FileMemoryCacheManager
{
    public void ClearMemoryCache()
    {
        lock (gate)
        {
            dataMemoryCache.Clear();
            CurrentMemoryCacheSize = 0;
        }
    }
}
