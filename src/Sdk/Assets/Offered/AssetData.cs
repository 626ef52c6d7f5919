namespace Sdk.Assets;

/// <summary>A loaded asset, and how many handles hold it.</summary>
public sealed class AssetData(string key, object? loaded)
{
    /// <summary>
    /// The asset unused for the longest time comes first. No two compare as equal, so an ordered set keeps them all.
    /// </summary>
    public static readonly Comparer<AssetData> ByLastUsingTime = Comparer<AssetData>.Create(
        static (x, y) => x.lastUsingTime > y.lastUsingTime ? 1 : -1
    );

    public string resKey => key;

    public object? asset => loaded;

    public int refCount { get; internal set; }

    /// <summary>When the last handle was disposed.</summary>
    public double lastUsingTime { get; internal set; }
}
