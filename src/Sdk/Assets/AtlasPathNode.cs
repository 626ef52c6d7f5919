namespace Sdk.Assets;

/// <summary>An atlas and its folder below <c>resources/sprites</c>, or its file without the ending.</summary>
public sealed record AtlasPathNode(string AtlasName, string HdPath)
{
    public string AtlasName { get; set; } = AtlasName;

    public string HdPath { get; set; } = HdPath;

    /// <summary>The small pictures. By default they are in the same place, because each sprite is built in all its sizes.</summary>
    public string SdPath { get; set; } = HdPath;
}
