using Sdk.Core;

namespace Sdk.Assets;

/// <summary>A library of resources that several games share, at one of its revisions.</summary>
public sealed partial record ResPublicLibraryCommit(
    string CustomName,
    string Res_Server_URL_Release,
    string Res_Server_URL_Beta,
    string Commit
)
{
    /// <summary>The folder of its bundles.</summary>
    public string GetResServerURL(bool forceBeta) => Folder(forceBeta) + "/v10000_0_1";

    private string Folder(bool forceBeta)
    {
        var isBeta = forceBeta || ConfigurationController.Instance.version != 0;
        return $"{(isBeta ? Res_Server_URL_Beta : Res_Server_URL_Release)}/{FilePathTools.targetName}/{Commit}";
    }
}
