namespace Sdk.Assets;

/// <summary>An atlas and its folder below <c>resources/sprites</c>.</summary>
public sealed record AtlasPathNode(string AtlasName, string HdPath)
{
    /// <summary>Of its small pictures: the same folder, where each sprite is baked in all its sizes, unless it has another.</summary>
    public string SdPath { get; init; } = HdPath;
}
