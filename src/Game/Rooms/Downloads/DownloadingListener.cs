namespace Game.Rooms;

/// <summary>Hears how a download goes, and then exactly one of its three ends.</summary>
public interface DownloadingListener
{
    /// <summary>Called by the code that starts the download, before it begins, and not by the download itself.</summary>
    void Prepare2Download(bool isDownloadingStarter) { }

    /// <summary>The list of the files could not be downloaded.</summary>
    void OnDownloadVersionFileFailed() => OnDownloadResFailed();

    void OnDownloadResFailed();

    void OnDownloadFinished();

    /// <summary>The share that has arrived, 0 to 1.</summary>
    void OnDownloading(float rate) { }
}
