namespace Sdk.Assets;

/// <summary>The names of the groups of bundles in a version file.</summary>
public static class AssetBundleEnum
{
    /// <summary>Brought up to date as a whole at each start.</summary>
    public const string Common = "CommonRes", Config = "ConfigRes", CardPass = "CardPass";

    /// <summary>Fetched bundle by bundle, when the player gets there.</summary>
    public const string Map = "MapRes", World = "WorldRes", HomeRoom = "HomeRes", CardSkinRes = "CardSkinRes";

    /// <summary>Names that a version file may hold, and in which this game packs nothing.</summary>
    public const string LocalSpriteAtlas = "LocalSpriteAtlas", RemoteSpriteAtlas = "RemoteSpriteAtlas", HomeUI = "UI", HomeData = "Data";

    public static IReadOnlyList<string> Whole { get; } = [Common, Config, CardPass];
}
