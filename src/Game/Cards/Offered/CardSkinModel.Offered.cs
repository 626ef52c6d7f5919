/*
 * Answers which skins are in use, where their pictures and bundles lie, and how far the player has
 * come with each. Rows are looked up by skin id and progress is kept in the storage under the same
 * id. Lookups of an unknown skin return a fallback, null or 0 instead of throwing.
 */
using Engine;
using Engine.Drawing;
using Game.Config.General;

namespace Game.Cards.Skins;

public sealed partial class CardSkinModel
{
    public const string RES_PATH_FORMAT = "SpriteAtlas/CardSkin/CardSkin{0}";

    /// <summary>Where the pictures of the skin in use lie.</summary>
    public string GetCurrentSpriteAtlas(CardSkinType type)
    {
        var skinId = GetCurrentSkinIdByType(type);
        if (Find(skinId) is { } row)
            return row.ResName;
        // An id of 0 or below falls back silently; only a positive id without a row is logged.
        if (skinId > 0)
            Log.Error($"Cannot find skin [{skinId}]");
        return "CommonUI/CommonUI";
    }

    /// <summary>
    /// One entry for each of SkinTypes, in that order; a null keeps its place in the list.
    /// </summary>
    public List<CardSkin?> GetCurrentSkinConfigs() => [.. SkinTypes.Select(WornOn)];

    public Sprite? GetBigIcon(int skinId) => Find(skinId) is { } row ? Sprites.Get(row.BigIcon) : null;

    public int GetSkinProgress(int skinId)
    {
        // A known skin with nothing saved yet yields 0 without an error.
        if (Find(skinId) is not null)
            return GetStorage().SkinProgress.GetValueOrDefault(skinId);
        Log.Error($"Cannot find skin [{skinId}]");
        return 0;
    }

    public void SetSkinProgress(int skinId, int progress)
    {
        // Stored before Tell, so that whoever looks in response reads the new value.
        GetStorage().SkinProgress[skinId] = progress;
        Tell();
    }

    /// <summary>
    /// Skin 7 gives spriteatlas/cardskin/cardskin7.ab; the whole path is lowered, not just the file
    /// name.
    /// </summary>
    public static string GetAbPath(int skinId) =>
        RES_PATH_FORMAT.Replace("{0}", $"{skinId}", StringComparison.Ordinal).ToLowerInvariant() + ".ab";

    /// <summary>The bundles of the skins in use that are still to be fetched, and their MD5.</summary>
    public Dictionary<string, string> GetCurrentNeedDownloadRes() =>
        CurrentSkins
            .SelectMany(SkinSource.Missing)
            .DistinctBy(static file => file.key)
            .ToDictionary(static file => file.key, static file => file.md5);
}
