using Engine;

namespace Sdk.Assets;

// Paths that only partners use.
public static partial class PathManager
{
    /// <summary>Reads a row of the game's table of texts, which names some of the folders; empty when there is no such row.</summary>
    public static Func<string, string> Setting { get; set; } = static _ => "";

    private static string In(string folder, string name) => FilePathTools.NormalizeDirectory(folder) + name;

    /// <summary>
    /// For resources that are downloaded when they are needed: their folder on the server and here, the table of their files, and
    /// the material they share.
    /// </summary>
    public const string dynSubPath = "DynRes";
    public const string dynPathFile = "pathfile.json";
    public const string DummyMaterialBundleName = "dummyMaterial";
    public const string staticPathFile = "pathfileother.json";

    public const string targetName = FilePathTools.targetName;
    public const string TargetName = targetName;

    /// <summary>Where a partner's build writes its bundles, and among them those that are downloaded when they are needed.</summary>
    public static string assetBundleOutPath => $"{Resources.Folder}/AssetBundleOutNew/{targetName}";

    public static string dynAssetBundlePath => $"{assetBundleOutPath}/{dynSubPath}";

    public static string dynPathFilePath => $"{dynAssetBundlePath}/{dynPathFile}";

    public static string streamingAssetsPath_Platform => FilePathTools.streamingAssetsPath_Platform;

    public static string streamingAssetsPath_Platform_ForWWWLoad => FilePathTools.streamingAssetsPath_Platform_ForWWWLoad;

    // Partners know it with two slashes. Loading takes them for one.
    public const string CookingPrefabPrefix = "UI//";

    public const string UiPrefabPathUnderExport = "UI/";
    public const string ROOM_NODE_JSON = ROOM_CONFIG_PATH;
    public const string ROOM_MATERIAL_PATH = "RoomRes/Materials/Room{0}";
    public const string MAP_CONFIG_PATH = "Configs/Map{0}Config";
    public const string AnimationPrefix = "Animations/Character";
    public const string MaterialsCommon = "Materials/UIMaterials";
    public const string MaterialUIEffect = "Materials/UIEffect";
    public const string ConfigsCooking = "Configs/Cooking";
    public const string CommonPrefabPrefix = CookingPrefabPrefix + "Common";

    /// <summary>The rows of the hotel game's lists of friends and mail.</summary>
    public const string InviteItemPath = CookingPrefabPrefix + "Common/InviteItem";
    public const string FriendHeadPath = CookingPrefabPrefix + "Common/FriendHead";
    public const string SystemMailItemPath = CookingPrefabPrefix + "Common/FBMailBoxItem2";
    public const string FriendMailItemPath = CookingPrefabPrefix + "Common/FBMailBoxItem";

    public static string AudioPath(string prefix, string audioName) => $"Audios/{prefix}/{audioName}";

    public static string GetRoom3DResAB(int roomId) => Fill(Setting("room_path"), roomId);

    public static string GetItem3DResAB(int roomId) => Fill(Setting("item_path"), roomId);

    public static string GetItem2DResAB(int roomId) => Fill(Setting("item_icon_path"), roomId);

    public static string GetRoomAnimationResAB(int roomId) => Fill(Setting("room_animator_path"), roomId);

    public static string MapPath(int mapId) => Fill("UI/Map{0}", mapId);

    public static string MapAudioPath(int mapId) => AudioPath("BGM", Fill("bgm_map{0}", mapId));

    public static string CommonPrefab(string name) => $"{CommonPrefabPrefix}/{name}";

    public static string GetChapter2DResAB(int chapterId) => Fill(Setting("chapter_2d_img_path"), chapterId);

    public static string GetChapterPrefabResAB(int chapterId) => Fill(Setting("chapter_prefab_path"), chapterId);

    public static string GetRoomBGMResAB(int roomId) => Fill(Setting("room_bgm_path"), roomId);

    public static string GetRoom3DRes(int roomId, string name) => In(GetRoom3DResAB(roomId), name);

    public static string GetItem3DRes(int roomId, string name) => In(GetItem3DResAB(roomId), name);

    public static string GetItem2DRes(int roomId, string name) => In(GetItem2DResAB(roomId), name);

    public static string GetRoomAnimationRes(int roomId, string name) => In(GetRoomAnimationResAB(roomId), name);

    public const string ParticalSystemsCommon = "ParticalSystems/Common";

    public static string HomePrefabs(string name) => $"UI/Home/{name}";
}
