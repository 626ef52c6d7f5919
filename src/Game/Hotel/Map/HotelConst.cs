using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>Numbers and names that the whole hotel game shares.</summary>
public static partial class HotelConst
{
    public const string CommonUIAtlas = "Osk3CommonAtlas/Osk3Common";
    public const string MapCommonAtlas = "HotelMapCommonAtlas/HotelMapCommonAtlas";

    public const string DiamondImageName = "icon_currency_diamond";
    public const string LikeImageName = "icon_likes";
    public const string SmileImageName = "icon_smile";
    public const string KeyChainImageName = "icon_map_key_mix";
    public const string EnergyImageName = "icon_currency_energy";
    public const string EnergyUnlimitedImageName = "icon_currency_energy_infinite";

    /// <summary>Level 12005 is the fifth of map 12, in world 1.</summary>
    public const int WorldGrade = 10000;
    public const int MapGrade = HotelConfigManager.MapGrade;

    public const int MinLevelId = 11001;
    public const int InitWorldId = 1;

    /// <summary>The speeds at which the clips of walking are played at their own pace.</summary>
    public const float MoveStandardRate = 85;
    public const float GuestMoveStandardRate = 80;
    public const float EmployeeMoveStandardRate = 200;

    public static string GetMapAtlasPath(int mapId) =>
        HotelMapModel.Instance.GetActivityMapType(mapId) == ActivityMapType.Sakura
            ? "EventSakura/HotelMap91Atlas"
            : $"HotelMap{mapId}Atlas/HotelMap{mapId}Atlas";
}
