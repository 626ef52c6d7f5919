using System.Globalization;

namespace Sdk.Assets;

/// <summary>Paths in the resources folder. "{0}" stands for the number of a room's pictures, or of a hotel map.</summary>
public static partial class PathManager
{
    public const string jsonConfigPath = "configs/home";

    public const string ROOM_CONFIG_PATH = "RoomRes/Configs/Room/Room{0}";
    public const string ROOM_PREFAB_PATH = "RoomRes/Prefabs/Room/Room{0}";
    public const string ROOM_BLUEPRINT_PATH = "RoomRes/Textures/Blueprint/Room{0}";
    public const string ROOM_ANIM_PATH = "RoomRes/Animations";
    public const string ROOM_EFFECT_PATH = "RoomRes/Prefabs/effect";

    public const string CommonBuildingAnimator = "Video/BuildingAnimator";

    /// <summary>Puts a number into one of the paths above.</summary>
    public static string Fill(string path, int id) =>
        path.Replace("{0}", id.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);

    public static string HotelEffects(string name) => $"UI/HotelEffects/{name}";
}
