namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CustomDownloadSubsystem
{
    /// <summary>Waiting downloads are reported as failed; running ones go on.</summary>
    public void CancelAllDownloading()
    {
        for (var left = pendingDownloads.Count; left > 0; left--)
            Answer(pendingDownloads.Dequeue().Callback, null);
    }
}
