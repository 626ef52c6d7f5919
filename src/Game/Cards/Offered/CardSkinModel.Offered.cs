using Engine;
using Engine.Drawing;

namespace Game.Cards.Skins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardSkinModel
{
    /// <summary>Where the pictures of the skin in use lie.</summary>
    public string GetCurrentSpriteAtlas(CardSkinType type)
    {
        var skinId = GetCurrentSkinIdByType(type);
        if (Find(skinId) is { } row)
            return row.ResName;
        if (skinId > 0)
            Log.Error($"Cannot find skin [{skinId}]");
        return "CommonUI/CommonUI";
    }

    public Sprite? GetBigIcon(int skinId) => Find(skinId) is { } row ? Sprites.Get(row.BigIcon) : null;

    public int GetSkinProgress(int skinId)
    {
        if (Find(skinId) is not null)
            return GetStorage().SkinProgress.GetValueOrDefault(skinId);
        Log.Error($"Cannot find skin [{skinId}]");
        return 0;
    }

    public void SetSkinProgress(int skinId, int progress)
    {
        GetStorage().SkinProgress[skinId] = progress;
        Tell();
    }

    /// <summary>The bundles that the skins in use still lack.</summary>
    public List<string> GetCurrentNeedDownloadRes() =>
        [.. SkinTypes.Select(GetCurrentSkinIdByType).Where(id => !IsSkinResOk(id)).Select(GetAbPath)];
}
