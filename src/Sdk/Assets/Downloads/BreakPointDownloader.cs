using System.Net;
using Engine.Data;

namespace Sdk.Assets;

/// <summary>
/// One attempt to download a file, in the background: asks for its size, then for the bytes that the temporary file still lacks.
/// The file is put in place only when its checksum is right and, if it is a bundle, it is unpacked.
/// </summary>
internal sealed class BreakPointDownloader(DownloadInfo info, ResourceServer server) : IDisposable
{
    private const int Piece = 64 << 10;

    // Bytes on the disk that are left free for the saved game.
    private const int Reserve = 32 << 20;

    private readonly CancellationTokenSource cancel = CancellationTokenSource.CreateLinkedTokenSource(server.Ended);
    private readonly string savePath = info.savePath;
    private readonly string tempPath = info.tempPath;
    private readonly string unpacked = AssetBundle.UnpackedPath;
    private volatile int received;

    public DownloadInfo Info => info;

    /// <summary>Bytes in the temporary file.</summary>
    public int Received => received;

    /// <summary>Whether the size is known and the bytes are being received.</summary>
    public bool IsFetching { get; set; }

    public bool IsCancelled { get; private set; }

    public void CancelDownload()
    {
        IsCancelled = true;
        cancel.Cancel();
    }

    public void Dispose() => cancel.Dispose();

    /// <summary>
    /// Asks for the size of the file on the server. The end is set when there is nothing to fetch: another download has fetched it
    /// already, or the server does not give it.
    /// </summary>
    public async Task<(int Size, DownloadEnd? End)> Head()
    {
        if (AssetUtils.BuildFileMd5(savePath) == info.fileMd5)
            return (0, UnpackBundle(savePath));
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Head, info.url);
            using var answer = await server.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
            var length = answer.Content.Headers.ContentLength;
            var isThere = answer.StatusCode is HttpStatusCode.OK or HttpStatusCode.PartialContent;
            if (!isThere || length is not (>= 0 and <= AssetBundle.MostBytes))
            {
                var end = new DownloadEnd(DownloadResult.Failed, $"{(int)answer.StatusCode}, {length} bytes");
                return (0, (int)answer.StatusCode < 400 ? end with { HeadEvent = null } : end);
            }
            var part = new FileInfo(tempPath);
            received = part.Exists && part.Length <= length ? (int)part.Length : 0;
            return ((int)length, null);
        }
        catch (Exception error) when (ResourceServer.IsOfNetwork(error))
        {
            var end = DownloadEnd.Silence;
            if (error is OperationCanceledException)
                end = end with { HeadEvent = CommonGameEventType.HeadFileTimeout };
            return (0, end);
        }
    }

    public async Task<DownloadEnd> StartDownload()
    {
        try
        {
            var failure = await FetchRest();
            if (failure is not null)
                return failure;
            var outcome =
                AssetUtils.BuildFileMd5(tempPath) == info.fileMd5
                    ? UnpackBundle(tempPath)
                    : new(DownloadResult.Md5Error, "md5 error");
            if (outcome.Result == DownloadResult.Success)
                File.Move(tempPath, savePath, overwrite: true);
            else
                StartAnew();
            return outcome;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            return DownloadEnd.Of(error);
        }
    }

    /// <summary>Fills the temporary file; null when it has all its bytes.</summary>
    private async Task<DownloadEnd?> FetchRest()
    {
        FilePathTools.CreateFolderByFilePath(tempPath);
        var mode = received > 0 ? FileMode.Append : FileMode.Create;
        await using var file = new FileStream(tempPath, mode, FileAccess.Write, FileShare.Read, bufferSize: 0);
        return await ReadHttpStream(file);
    }

    private async Task<DownloadEnd?> ReadHttpStream(FileStream file)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
        limit.CancelAfter(TimeSpan.FromSeconds(info.timeout));
        try
        {
            // The range ends one byte behind the file, where every server stops anyway.
            using var request = new HttpRequestMessage(HttpMethod.Get, info.url)
            {
                Headers = { Range = new(received, info.downloadSize) },
            };
            using var answer = await server.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            // The temporary file has all bytes already, perhaps of another version: the next attempt begins anew.
            if (answer.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable)
            {
                await file.DisposeAsync();
                FilePathTools.DeleteFile(tempPath);
            }
            if (!answer.IsSuccessStatusCode)
                return new(DownloadResult.Failed, $"{(int)answer.StatusCode}");
            await using var body = await answer.Content.ReadAsStreamAsync(limit.Token);
            var piece = new byte[Piece];
            while (received < info.downloadSize)
            {
                var count = await body.ReadAsync(piece.AsMemory(0, Math.Min(Piece, info.downloadSize - received)), limit.Token);
                if (count == 0)
                    return DownloadEnd.Silence;
                var fault = Write(file, piece.AsSpan(0, count));
                if (fault is not null)
                    return fault;
            }
            return null;
        }
        catch (Exception error) when (ResourceServer.IsOfNetwork(error))
        {
            return DownloadEnd.Silence;
        }
    }

    private DownloadEnd? Write(FileStream file, ReadOnlySpan<byte> piece)
    {
        // Room for the rest of the file, and for its unpacked content, which is taken to be twice as large.
        if (FilePathTools.FreeBytes(tempPath) < 3L * info.downloadSize - received + Reserve)
            return DownloadEnd.Full;
        try
        {
            file.Write(piece);
            received += piece.Length;
            return null;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            return DownloadEnd.Of(error);
        }
    }

    private DownloadEnd UnpackBundle(string file)
    {
        try
        {
            if (info.fileName.EndsWith(AssetBundle.Ending, StringComparison.Ordinal))
                AssetBundle.Unpack(file, $"{unpacked}/{info.fileMd5}");
            return new(DownloadResult.Success, "");
        }
        catch (InvalidDataException error)
        {
            return new(DownloadResult.Failed, error.Message);
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            return DownloadEnd.Of(error);
        }
    }

    private void StartAnew()
    {
        FilePathTools.DeleteFile(tempPath);
        received = 0;
    }
}
