namespace Sdk.Assets;

/// <summary>The names of the groups of bundles in a version file.</summary>
public static class AssetBundleEnum
{
    /// <summary>Groups that are updated as a whole at each start.</summary>
    public const string Common = "CommonRes";
    public const string Config = "ConfigRes";
    public const string CardPass = "CardPass";

    /// <summary>Groups whose bundles are downloaded one by one, when the player gets there.</summary>
    public const string Map = "MapRes";
    public const string World = "WorldRes";
    public const string HomeRoom = "HomeRes";
    public const string CardSkinRes = "CardSkinRes";

    /// <summary>Groups that a version file may hold but that are empty in this game.</summary>
    public const string LocalSpriteAtlas = "LocalSpriteAtlas";
    public const string RemoteSpriteAtlas = "RemoteSpriteAtlas";
    public const string HomeUI = "UI";
    public const string HomeData = "Data";

    public static IReadOnlyList<string> Whole { get; } = [Common, Config, CardPass];
}
