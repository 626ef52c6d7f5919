namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial record ResPublicLibraryCommit
{
    public string GetVersionFileUrl(bool forceBeta) => Folder(forceBeta) + "/Version.10000.txt";
}
