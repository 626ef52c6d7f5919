// Paths of trees that only partners use.
namespace Sdk.Assets;

public static partial class PathManager
{
    private static string In(string folder, string name) => FilePathTools.NormalizeDirectory(folder) + name;

    public const string TargetName = FilePathTools.targetName;

    /// <summary>The rows of the hotel game's lists of friends and mail.</summary>
    public const string InviteItemPath = CookingPrefabPrefix + "Common/InviteItem";
    public const string FriendHeadPath = CookingPrefabPrefix + "Common/FriendHead";
    public const string SystemMailItemPath = CookingPrefabPrefix + "Common/FBMailBoxItem2";
    public const string FriendMailItemPath = CookingPrefabPrefix + "Common/FBMailBoxItem";

    public static string MapAudioPath(int mapId) => AudioPath("BGM", Fill("bgm_map{0}", mapId));

    public static string CommonPrefab(string name) => $"{CommonPrefabPrefix}/{name}";

    public static string GetChapter2DResAB(int chapterId) => Fill(Setting("chapter_2d_img_path"), chapterId);

    public static string GetChapterPrefabResAB(int chapterId) => Fill(Setting("chapter_prefab_path"), chapterId);

    public static string GetRoomBGMResAB(int roomId) => Fill(Setting("room_bgm_path"), roomId);

    public static string GetRoom3DRes(int roomId, string name) => In(GetRoom3DResAB(roomId), name);

    public static string GetItem3DRes(int roomId, string name) => In(GetItem3DResAB(roomId), name);

    public static string GetItem2DRes(int roomId, string name) => In(GetItem2DResAB(roomId), name);

    public static string GetRoomAnimationRes(int roomId, string name) => In(GetRoomAnimationResAB(roomId), name);
}
