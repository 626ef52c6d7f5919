using System.Collections;

namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class DownloadManager
{
    /// <summary>
    /// A running download ends with <see cref="DownloadResult.ForceAbort"/> as soon as it has let go of its file.
    /// </summary>
    public void AbortDownloadTask(string fileName) =>
        downloadingTasks.Find(task => task.Info.fileName == fileName)?.CancelDownload();

    public IEnumerator StopAllDownloadTask()
    {
        AbortAllDownloadTask();
        yield return null;
    }
}
