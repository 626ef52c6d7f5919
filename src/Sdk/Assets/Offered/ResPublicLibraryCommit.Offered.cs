/*
 * Builds the version file's address from what Folder returns for forceBeta.
 */
namespace Sdk.Assets;

public sealed partial record ResPublicLibraryCommit
{
    public string GetVersionFileUrl(bool forceBeta) => Folder(forceBeta) + "/Version.10000.txt";
}
