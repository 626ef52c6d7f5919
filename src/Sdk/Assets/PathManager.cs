using System.Globalization;

namespace Sdk.Assets;

/// <summary>Paths in the resources folder. "{0}" stands for the number of a room's pictures, or of a hotel map.</summary>
public static partial class PathManager
{
    public const string UiPrefabPathUnderExport = "UI/";
    public const string CookingPrefabPrefix = "UI//";
    public const string CommonPrefabPrefix = CookingPrefabPrefix + "Common";
    public const string jsonConfigPath = "configs/home";

    public const string ROOM_NODE_JSON = "RoomRes/Configs/Room/Room{0}";
    public const string ROOM_CONFIG_PATH = ROOM_NODE_JSON;
    public const string ROOM_PREFAB_PATH = "RoomRes/Prefabs/Room/Room{0}";
    public const string ROOM_BLUEPRINT_PATH = "RoomRes/Textures/Blueprint/Room{0}";
    public const string ROOM_ANIM_PATH = "RoomRes/Animations";
    public const string ROOM_EFFECT_PATH = "RoomRes/Prefabs/effect";
    public const string ROOM_MATERIAL_PATH = "RoomRes/Materials/Room{0}";
    public const string MAP_CONFIG_PATH = "Configs/Map{0}Config";

    public const string AnimationPrefix = "Animations/Character";
    public const string ParticalSystemsCommon = "ParticalSystems/Common";
    public const string MaterialsCommon = "Materials/UIMaterials";
    public const string MaterialUIEffect = "Materials/UIEffect";
    public const string CommonBuildingAnimator = "Video/BuildingAnimator";
    public const string ConfigsCooking = "Configs/Cooking";

    /// <summary>
    /// For resources that are downloaded when they are needed: their folder on the server and here, the table of their files, and
    /// the material they share.
    /// </summary>
    public const string dynSubPath = "DynRes";
    public const string dynPathFile = "pathfile.json";
    public const string DummyMaterialBundleName = "dummyMaterial";

    /// <summary>
    /// Reads a row of the game's table of texts, which can name other folders; empty when there is no such row.
    /// </summary>
    public static Func<string, string> Setting { get; set; } = static _ => "";

    /// <summary>Puts a number into one of the paths above.</summary>
    public static string Fill(string path, int id) =>
        path.Replace("{0}", id.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);

    public static string AudioPath(string prefix, string audioName) => $"Audios/{prefix}/{audioName}";

    public static string MapPath(int mapId) => Fill("UI/Map{0}", mapId);

    public static string HomePrefabs(string name) => $"UI/Home/{name}";

    public static string HotelEffects(string name) => $"UI/HotelEffects/{name}";

    public static string GetRoom3DResAB(int roomId) => Fill(Setting("room_path"), roomId);

    public static string GetItem3DResAB(int roomId) => Fill(Setting("item_path"), roomId);

    public static string GetItem2DResAB(int roomId) => Fill(Setting("item_icon_path"), roomId);

    public static string GetRoomAnimationResAB(int roomId) => Fill(Setting("room_animator_path"), roomId);
}
