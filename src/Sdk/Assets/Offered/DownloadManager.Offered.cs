using System.Collections;
using Engine;

namespace Sdk.Assets;

public sealed partial class DownloadManager
{
    /// <summary>
    /// A running download ends as soon as it has let go of its file: with <see cref="DownloadResult.ForceAbort"/>, or, before it
    /// has begun to fetch it, as if the server had not answered.
    /// </summary>
    public void AbortDownloadTask(string fileName)
    {
        if (downloadingTasks.Find(task => task.Info.fileName == fileName) is { } running)
            Abort(running);
    }

    /// <summary>Aborts all downloads; the routine ends a frame later.</summary>
    public Routine StopAllDownloadTask()
    {
        return StartRoutine(Stop());

        IEnumerator Stop()
        {
            AbortAllDownloadTask();
            yield return null;
        }
    }
}
