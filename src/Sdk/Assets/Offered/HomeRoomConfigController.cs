/*
 * Describes room bundles that live on their own server folder, with the settings object supplying
 * addresses and version code. A bundle's entry derives its paths and dependencies from a room
 * folder and a child name. It reads the settings singleton both while being built and when its
 * download address is asked for.
 */
namespace Sdk.Assets;

public sealed record RoomFolderInfo(string Path, bool InInitialPacket) : BaseFolderInfo(Path, InInitialPacket);

public sealed record HomeRoomVersionFileItem(string batchName, string sourcePath, string targetPath, string md5, int versionCode)
    : BaseVersionFileItem(batchName, sourcePath, targetPath, md5, versionCode);

public sealed class RoomResFakeInfo() : BaseResFakeInfo
{
    public RoomResFakeInfo(RoomFolderInfo baseInfo, string item)
        : this()
    {
        // Must come before TargetPath, which starts with it: version 7, folder "a" and item "Room"
        // give "7/a/Room" plus the ending.
        VersionCode = HomeRoomConfigController.Instance.ResVersionCode;
        InInitialPacket = baseInfo.InInitialPacket;
        LocalABPath = $"{baseInfo.Path}/{item}{AssetBundle.Ending}";
        TargetPath = $"{VersionCode}/{LocalABPath}";
        DownloadABPath = TargetPath;
        var material = AssetBundle.KeyOf(PathManager.DummyMaterialBundleName);
        // Matched in any letter case; a room also needs its own folder's item bundle, while
        // "2DRes" needs none.
        DependenciesBundleNames = item.ToLowerInvariant() switch
        {
            "item" => [material],
            "room" => [material, AssetBundle.KeyOf(baseInfo.Path + "/item")],
            _ => [],
        };
    }

    private protected override (string, string) Servers =>
        (HomeRoomConfigController.Instance.ResServerURL, HomeRoomConfigController.Instance.Res_Server_URL_Beta);
}

/// <summary>Rooms that are published apart from the game.</summary>
public sealed class HomeRoomConfigController()
    : ResourceKind<HomeRoomConfigController, RoomResFakeInfo>("pathfile/pathfile_scene.json", "HomeRoomRes/")
{
    public RoomFolderInfo[] RoomFolderInfos { get; init; } = [];

    public List<string> RoomChildFolders { get; init; } = ["2DRes", "Item", "Room"];

    public bool UseCommonAnimator { get; init; }
}
