using System.Collections;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Sdk.Core;

namespace Sdk.Network;

/// <summary>
/// Downloads small files by their address, mostly the pictures of letters and friends, and keeps them for a week. Several callers
/// with the same address share one download. Called on the main thread. The game's resources come through
/// <see cref="Assets.DownloadManager"/>.
/// </summary>
public sealed partial class NetworkFileIOManager : Manager<NetworkFileIOManager>
{
    /// <param name="statusCode">0 when the bytes come from memory, or when there was no answer.</param>
    public delegate void Callback(bool success, byte[] bytes, int statusCode);

    private const int LargestFile = 32 << 20;
    private const int streamFragmentSize = 1 << 20;

    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(60);
    private static readonly Lazy<HttpClient> Web = new(static () => new());

    private readonly Dictionary<string, Callback?> downloadingActions = [];
    private FileDiskCache? disk;
    private Task trimmed = Task.CompletedTask;

    /// <summary>
    /// The bytes when they are in memory; the callback has then been called already. Else null, and the callback is called later.
    /// </summary>
    public byte[]? GetFileBytesWithUrl(string? url, Callback? onResponse)
    {
        if (url is null or "")
        {
            Log.Warning("GetFileBytesWithUrl url is null or empty");
            return null;
        }
        var key = Url2Key(url);
        if (FileMemoryCacheManager.Instance.GetDataFromMemoryCache(key) is { } bytes)
        {
            onResponse?.Invoke(true, bytes, 0);
            return bytes;
        }
        if (downloadingActions.TryAdd(key, onResponse))
            StartRoutine(DownloadFile(url, key));
        else
            downloadingActions[key] += onResponse;
        return null;
    }

    /// <summary>Removes one callback. The download goes on.</summary>
    public void RemoveGetFileBytesResponse(string? url, Callback onResponse)
    {
        if (downloadingActions.ContainsKey(Url2Key(url)))
            downloadingActions[Url2Key(url)] -= onResponse;
    }

    /// <summary>
    /// Removes all callbacks for this address. The download goes on, and who asks meanwhile gets the first file to arrive: that
    /// one or her own.
    /// </summary>
    public void RemoveGetFileBytesResponse(string? url) => downloadingActions.Remove(Url2Key(url));

    protected override void InitImmediately()
    {
        if (PlayerFolder.Location is not { } player)
        {
            Log.Info("Downloads are not kept on the disk");
            return;
        }
        var folder = Path.Combine(player, "downloads");
        disk = new FileDiskCache(folder);
        trimmed = Task.Run(disk.Trim);
        Log.Info("Downloads are kept in " + folder);
    }

    private static string Url2Key(string? url) =>
        url is null or "" ? "" : Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(url)));

    private IEnumerator DownloadFile(string url, string key)
    {
        var api = APIManager.Instance;
        // The server inside the game has no port: its files are fetched like its replies.
        var isOurs = api.Link is { } link && url.StartsWith(link.Url + "/", StringComparison.Ordinal);
        var download = Task.Run(() => Fetch(url, key, ClientFor(api, isOurs)));
        // Only in tests, whose frames are faster than the clock.
        if (isOurs && api.Link!.InStep)
            download.Wait(timeout);
        // The callbacks never come within the caller's own frame.
        yield return null;
        yield return download;

        var (success, bytes, status) = download.Result;
        if (status == 0)
            Log.Error("download unfinished : " + url);
        else
            Log.Info($"download finished : {url} , isSuccess : {success} , StatusCode : {status}");
        if (success)
            FileMemoryCacheManager.Instance.AddDataToMemoryCache(key, bytes);
        downloadingActions.Remove(key, out var waiting);
        foreach (var callback in Delegate.EnumerateInvocationList(waiting))
        {
            try
            {
                callback(success, bytes, status);
            }
            catch (Exception error)
            {
                Log.Error(callback.Target, error);
            }
        }
    }

    private static HttpClient? ClientFor(APIManager api, bool isOurs)
    {
        if (api.Link is null)
            return null;
        return isOurs ? api.Client : Web.Value;
    }

    private async Task<(bool Success, byte[] Bytes, int Status)> Fetch(string url, string key, HttpClient? client)
    {
        using var bytes = new MemoryStream();
        try
        {
            await trimmed.ConfigureAwait(false);
            if (disk?.Read(key) is { } kept)
                return (true, kept, (int)HttpStatusCode.OK);
            if (client is null)
                return (false, [], 0);
            using var limit = new CancellationTokenSource(timeout);
            using var response = await client
                .GetAsync(url, HttpCompletionOption.ResponseHeadersRead, limit.Token)
                .ConfigureAwait(false);
            await Collect(response.Content, bytes, limit.Token).ConfigureAwait(false);
            var file = bytes.ToArray();
            if (response.IsSuccessStatusCode && response.Headers.CacheControl is not ({ NoStore: true } or { NoCache: true }))
                disk?.Write(key, file);
            return (
                response.IsSuccessStatusCode || response.StatusCode == HttpStatusCode.NotModified,
                file,
                (int)response.StatusCode
            );
        }
        catch (Exception)
        {
            // What came before the connection broke.
            return (false, bytes.ToArray(), 0);
        }
    }

    private static async Task Collect(HttpContent content, MemoryStream bytes, CancellationToken limit)
    {
        if (content.Headers.ContentLength > LargestFile)
            throw new InvalidDataException("The file is too large.");
        using var stream = await content.ReadAsStreamAsync(limit).ConfigureAwait(false);
        var fragment = new byte[streamFragmentSize];
        while (await stream.ReadAsync(fragment, limit).ConfigureAwait(false) is > 0 and var count)
        {
            if (bytes.Length + count > LargestFile)
                throw new InvalidDataException("The file is too large.");
            bytes.Write(fragment, 0, count);
        }
    }
}
