namespace Sdk.Assets;

/// <summary>The names of the groups of bundles in a version file.</summary>
public static class AssetBundleEnum
{
    /// <summary>Brought up to date as a whole at each start.</summary>
    public const string Common = "CommonRes";
    public const string Config = "ConfigRes";
    public const string CardPass = "CardPass";

    /// <summary>Fetched bundle by bundle, when the player gets there.</summary>
    public const string Map = "MapRes";
    public const string World = "WorldRes";
    public const string HomeRoom = "HomeRes";
    public const string CardSkinRes = "CardSkinRes";

    /// <summary>Names that a version file may hold, and in which this game packs nothing.</summary>
    public const string LocalSpriteAtlas = "LocalSpriteAtlas";
    public const string RemoteSpriteAtlas = "RemoteSpriteAtlas";
    public const string HomeUI = "UI";
    public const string HomeData = "Data";

    public static IReadOnlyList<string> Whole { get; } = [Common, Config, CardPass];
}
