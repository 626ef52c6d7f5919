using System.Collections;
using Engine;

namespace Sdk.Network;

public sealed partial class NetworkFileIOManager
{
    private static readonly TimeSpan LongestVisit = TimeSpan.FromSeconds(20);
    private static readonly Lazy<HttpClient> Visitor = new(static () =>
        new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(5), UseCookies = false })
        {
            MaxResponseContentBufferSize = LargestFile,
        }
    );

    public bool IsImageDownloaded(string? url) =>
        FileMemoryCacheManager.Instance.GetDataFromMemoryCache(Url2Key(url)) is not null;

    /// <summary>Downloads a file anew each time and keeps nothing. It calls back only with the file; a failure is logged.</summary>
    public void DownloadAnew(string url, Action<byte[]> onResponse)
    {
        StartRoutine(Download());

        IEnumerator Download()
        {
            var api = APIManager.Instance;
            var isOurs = api.Link is { } link && url.StartsWith(link.Url + "/", StringComparison.Ordinal);
            using var limit = new CancellationTokenSource(LongestVisit);
            var file = Task.Run(() => (isOurs ? api.Client! : Visitor.Value).GetByteArrayAsync(url, limit.Token));
            // Only in tests, whose frames are faster than the clock.
            if (isOurs && api.Link!.InStep)
                Task.WaitAny([file], LongestVisit);
            yield return file;
            if (file.IsCompletedSuccessfully)
                onResponse(file.Result);
            else
                Log.Warning($"{url} did not arrive: {file.Exception?.GetBaseException().Message ?? "it took too long"}");
        }
    }
}
