namespace Game.Downloads;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SingleResDownloader
{
    /// <summary>From 0 to 1.</summary>
    public float GetProcess()
    {
        var running = downloadInfo is { isFinished: false, downloadSize: > 0 } ? downloadInfo : null;
        var total = finishedCount + waitingQueue.Count + (running is null ? 0 : 1);
        return total < 1 ? 1 : (finishedCount + (running?.currProgress ?? 0)) / total;
    }
}
