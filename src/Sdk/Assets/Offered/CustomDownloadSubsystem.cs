using System.Collections;
using Engine;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Downloads small files as a whole, for the single decorations beside it: at most four at a time, and one begun in a frame. It
/// keeps none. Pictures of letters and friends come through <see cref="Network.NetworkFileIOManager"/>, which does.
/// </summary>
public sealed class CustomDownloadSubsystem : Manager<CustomDownloadSubsystem>
{
    public const int MaxDownloadCount = 4;

    private readonly Queue<(string Url, Action<bool, ResourceServer.Reply?> Callback)> pendingDownloads = new();

    public int CurrentDownloadCount { get; private set; }

    public void Download(string url, Action<bool, ResourceServer.Reply?> callback) => pendingDownloads.Enqueue((url, callback));

    /// <summary>Drops the waiting downloads without an answer; running ones go on.</summary>
    public void CancelAllDownloading() => pendingDownloads.Clear();

    protected override void Update(float dt)
    {
        if (CurrentDownloadCount >= MaxDownloadCount || !pendingDownloads.TryDequeue(out var next))
            return;
        if (string.IsNullOrEmpty(next.Url))
            Answer(next.Callback, null);
        else
            StartRoutine(Fetch(next.Url, next.Callback));
    }

    private IEnumerator Fetch(string url, Action<bool, ResourceServer.Reply?> callback)
    {
        CurrentDownloadCount++;
        var asking = ResourceServer.Instance.Get(url);
        yield return asking;
        CurrentDownloadCount--;
        Answer(callback, asking.Result);
    }

    private static void Answer(Action<bool, ResourceServer.Reply?> callback, ResourceServer.Reply? reply) =>
        Calls.Run(() => callback(reply is not null, reply));
}
