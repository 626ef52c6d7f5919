namespace Sdk.Assets;

public enum DownloadResult
{
    Unknown = -1,
    Success = 0,
    Failed = 1,
    TimeOut = 2,
    ServerUnreachable = 3,
    Md5Error = 4,
    ForceAbort = 5,
}

/// <summary>The folder on the server of a file whose name carries its checksum.</summary>
public enum ActivityResType
{
    Non = -1,
    Activity = 0,
    Bundle = 1,
}

/// <summary>One download, which its caller may look at in any frame.</summary>
/// <param name="name">Its path below the download folder.</param>
public sealed class DownloadInfo(string name, string md5, string? address, Action<DownloadInfo>? whenOver)
{
    public const int Retries = 3;

    public string fileName { get; } = name.Replace('\\', '/');

    public string fileMd5 { get; } = md5.Trim();

    public string url { get; } = address ?? "";

    public string savePath => FilePathTools.GetBundleLoadPath(fileName);

    /// <summary>Collects the bytes over several attempts and runs.</summary>
    public string tempPath => savePath + ".temp";

    /// <summary>Seconds after which an attempt is cut. The next one goes on from there.</summary>
    public float timeout { get; set; } = 20;

    public int downloadSize { get; internal set; }

    public int downloadedSize { get; internal set; }

    public Action<DownloadInfo>? onComplete { get; } = whenOver;

    /// <summary>Called with the received bytes and the file's size, at most once a frame.</summary>
    public Action<int, int>? onProgressChange { get; init; }

    /// <summary>How often the file is tried again when it fails.</summary>
    public int retry { get; internal set; } = Retries;

    public float currProgress =>
        result == DownloadResult.Success ? 1
        : downloadSize > 0 ? (float)downloadedSize / downloadSize
        : 0;

    public bool isFinished { get; internal set; }

    public DownloadResult result { get; internal set; } = DownloadResult.Unknown;

    public void OnProgressChange() => onProgressChange?.Invoke(downloadedSize, downloadSize);
}
