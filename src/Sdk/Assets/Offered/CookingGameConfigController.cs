/*
 * Describes kitchens published apart from the game and where their bundles lie. The controller
 * holds the folder and map lists, and each CookingGameFakeInfo takes its version and servers from
 * the controller's Instance. The version is copied at construction but the servers are read on
 * each use, so an existing info keeps its old version.
 */
namespace Sdk.Assets;

/// <summary>A folder of the resources, and the folder that it is published as.</summary>
public sealed record CookingFolderInfo(string LocalPath, string RemotePath);

public sealed record CookingMapInfo(int LocalId, int RemoteId, bool InInitialPacket);

public sealed record CookingGameVersionFileItem(
    string batchName,
    string sourcePath,
    string targetPath,
    string md5,
    int versionCode
) : BaseVersionFileItem(batchName, sourcePath, targetPath, md5, versionCode);

public sealed class CookingGameFakeInfo() : BaseResFakeInfo
{
    public CookingGameFakeInfo(bool inInitialPacket, string localPath, string remotePath)
        : this()
    {
        VersionCode = CookingGameConfigController.Instance.ResVersionCode;
        InInitialPacket = inInitialPacket;
        LocalABPath = localPath + AssetBundle.Ending;
        // Version 12 and remote path "a/b" give "12/a/b" plus the ending, while LocalABPath
        // carries no version.
        TargetPath = $"{VersionCode}/{remotePath}{AssetBundle.Ending}";
        DownloadABPath = TargetPath;
    }

    /// <summary>
    /// Order matters: own server first, then beta.
    /// </summary>
    private protected override (string, string) Servers =>
        (CookingGameConfigController.Instance.ResServerURL, CookingGameConfigController.Instance.Res_Server_URL_Beta);
}

/// <summary>Kitchens that are published apart from the game.</summary>
public sealed class CookingGameConfigController()
    : ResourceKind<CookingGameConfigController, CookingGameFakeInfo>("pathfile/pathfile_cooking.json", "CommonCooking/")
{
    public CookingFolderInfo[] FolderPaths { get; init; } = [];

    public CookingMapInfo[] MapInfos { get; init; } = [];
}
