namespace Sdk.Assets;

/// <summary>An atlas and its folder below <c>resources/sprites</c>.</summary>
public sealed record AtlasPathNode(string AtlasName, string HdPath)
{
    /// <summary>
    /// The folder of the small pictures. By default it is the same, because each sprite is built in all its sizes.
    /// </summary>
    public string SdPath { get; init; } = HdPath;
}
