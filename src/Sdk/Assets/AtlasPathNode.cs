namespace Sdk.Assets;

/// <summary>An atlas and its folder below <c>resources/sprites</c>.</summary>
public sealed record AtlasPathNode(string AtlasName, string HdPath)
{
    /// <summary>The same folder: each sprite is baked in all its sizes.</summary>
    public string SdPath => HdPath;
}
