namespace Sdk.Assets;

public enum AssetState
{
    NotExist = 0,
    ExistInDownLoad = 1,
}

/// <summary>One bundle of a version file.</summary>
public readonly record struct AssetBundleInfo
{
    /// <summary>Its key: the path below the download folder, in small letters, ending in ".ab".</summary>
    public string? AssetBundleName { get; init; }

    public string[]? DependenciesBundleNames { get; init; }

    /// <summary>Changes with the content, and so tells whether a copy is out of date.</summary>
    public string? HashString { get; init; }

    /// <summary>The checksum of the file. A file with another one is refused.</summary>
    public string? Md5 { get; init; }

    public uint Crc { get; init; }

    public AssetState State { get; init; }

    /// <summary>Whether a shared library serves the bundle, under the following names.</summary>
    public bool FromOutside { get; init; }

    public string? AssetBundleNameOutside { get; init; }

    public string? AssetBundleGroupOutside { get; init; }

    public string? AssetBundlePathOutside { get; init; }
}
