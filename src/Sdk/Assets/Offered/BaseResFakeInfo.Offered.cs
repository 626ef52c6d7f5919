namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class BaseResFakeInfo
{
    private string At(string server) => $"{server}{FilePathTools.targetName}/{DownloadABPath.ToLowerInvariant()}";

    public string GetDownLoadUrl() => At(Servers.Own);

    public string GetDownLoadUrlForInitial() => At(Servers.Beta);

    public string GetPlatformMd5() => Md5;
}
