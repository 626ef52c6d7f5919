using Engine;
using Engine.Drawing;
using Game.Config;
using Game.Config.Hotel;
using static Game.Hotel.HotelConst;

namespace Game.Hotel;

// Pictures by the names that the hotel's tables give them. Without a world or a picture the answer is null.
public static partial class HotelUtils
{
    // The hotel shares these with the rest of the game.
    private static readonly Dictionary<string, string> CommonSprites = new()
    {
        [DiamondImageName] = "icons/diamond",
        [EnergyImageName] = "icons/energy",
        [EnergyUnlimitedImageName] = "icons/energy-endless",
        [KeyChainImageName] = "icons/key",
        [LikeImageName] = "hotel/marks/like",
        [SmileImageName] = "hotel/marks/smile",
    };

    private static HotelWorldConfig? CurWorld => OwnWorld(ClientMgr.Instance.CurWorldId);

    /// <summary>
    /// A name with a slash is a whole path below <c>resources/sprites</c>; any other is looked for in the atlas's folder.
    /// </summary>
    public static Sprite? GetSprite(string atlasName, string? spriteName) =>
        string.IsNullOrEmpty(spriteName) ? null : Resources.Load<Sprite>(PathOf(atlasName, spriteName));

    public static Sprite? GetCommonSprite(string? spriteName) => GetSprite(CommonUIAtlas, spriteName);

    /// <summary>A picture that all maps share, else the map's own; map 0 is the current one.</summary>
    public static Sprite? GetMapSprite(string spriteName, int mapId = 0)
    {
        if (Resources.Has<Sprite>(PathOf(MapCommonAtlas, spriteName)))
            return GetSprite(MapCommonAtlas, spriteName);
        return GetSprite(GetMapAtlasPath(mapId == 0 ? ClientMgr.Instance.CurMapId : mapId), spriteName);
    }

    /// <summary>The picture of a facility's service, or of a kind of room, on the current map.</summary>
    public static Sprite? GetToolsAreaIconById(int id)
    {
        var tool = Tables.CurMapCfg.GetToolsAreaConfigById(id);
        if (tool is null || tool.ServiceIcon == "")
            return null;
        return Resources.Has<Sprite>(PathOf(CommonUIAtlas, tool.ServiceIcon))
            ? GetCommonSprite(tool.ServiceIcon)
            : GetMapSprite(tool.ServiceIcon);
    }

    public static Sprite? GetMainObjectiveSprite(eConditionType condition) =>
        condition switch
        {
            eConditionType.Like => GetCommonSprite(LikeImageName),
            eConditionType.Satisfaction => GetCommonSprite(SmileImageName),
            eConditionType.MatchRoom => GetCommonSprite(KeyChainImageName),
            _ => GetCurCoinSprite(),
        };

    public static Sprite? GetCurGameCoinSprite() => GetCommonSprite(CurWorld?.gameCoin);

    public static Sprite? GetCurGameCoinDoubleSprite() => GetCommonSprite(CurWorld?.gameCoinDouble);

    public static Sprite? GetCurLevelVectoryCoin() => GetCommonSprite(CurWorld?.levelVectoryCoin);

    public static Sprite? GetCurLevelVectoryCoinDouble() => GetCommonSprite(CurWorld?.levelVectoryCoinDouble);

    public static Sprite? GetCurCheckoutCoin() => GetCommonSprite(CurWorld?.checkoutCoin);

    /// <summary>The only coin that an event's world has of its own; all others it borrows.</summary>
    public static Sprite? GetDailyBonusCoinSpriteByWorldID(int worldId) => GetCommonSprite(GetWorldCfg(worldId)?.dailyBonusCoin);

    public static Sprite? GetDailyBonusCoinSprite() => GetDailyBonusCoinSpriteByWorldID(ClientMgr.Instance.MaxWorldID);

    public static Sprite? GetCurDailyBonusCoinSprite() => GetDailyBonusCoinSpriteByWorldID(ClientMgr.Instance.CurWorldId);

    public static Sprite? GetCurCoinSprite() => GetWorldCoinSprite(ClientMgr.Instance.CurWorldId);

    public static Sprite? GetWorldCoinSprite(int worldId) =>
        OwnWorld(worldId) is { } world ? GetCommonSprite(QZ7Utils.GetItem(world.CoinId)?.ItemIcon) : null;

    public static string GetCurWorldCoinEff() => GetWorldCoinEffByWorldID(ClientMgr.Instance.CurWorldId);

    public static string GetWorldCoinEffByWorldID(int worldId) => OwnWorld(worldId)?.flyCoinEffect ?? "";

    private static HotelWorldConfig? OwnWorld(int worldId) => GetWorldCfg(ConvertWorldId(worldId));

    private static string PathOf(string atlas, string name)
    {
        if (name.Contains('/', StringComparison.Ordinal))
            return name;
        var folder = Path.GetFileName(atlas);
        return atlas switch
        {
            CommonUIAtlas => CommonSprites.GetValueOrDefault(name) ?? $"icons/{name}",
            MapCommonAtlas => $"hotel/icons/{name}",
            "JournalUpgrade" or "JournalPage" => $"Textures/{folder}/{name}",
            // "HotelMap3Atlas"
            _ when folder.Split(["HotelMap", "Atlas"], StringSplitOptions.None) is ["", var map, ""] => $"hotel/map-{map}/{name}",
            _ => $"{folder}/{name}",
        };
    }
}
