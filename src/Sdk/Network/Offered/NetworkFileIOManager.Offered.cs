namespace Sdk.Network;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class NetworkFileIOManager
{
    public bool IsImageDownloaded(string? url) =>
        FileMemoryCacheManager.Instance.GetDataFromMemoryCache(Url2Key(url)) is not null;
}
