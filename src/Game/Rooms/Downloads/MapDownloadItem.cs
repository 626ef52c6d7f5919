/*
 * Drives a progress bar for a group of downloads. Once files are attached, each frame shows their
 * average progress and passes it to the callback. When all are finished, the task is removed from
 * the download manager and the list is emptied, which ends the updates.
 */
using Engine;
using Engine.UI;
using Sdk.Assets;

namespace Game.Rooms;

/// <summary>Shows how far some files are, and goes when all have arrived.</summary>
public sealed class MapDownloadItem : Component
{
    private string taskTag = "";
    private IReadOnlyList<DownloadInfo> tasks = [];

    public Label TitleText => Node.Find<Label>("Text2")!;

    public Slider ProgressSlider => Node.Find<Slider>("Slider")!;

    public Label ProgressText => Node.Find<Label>("Slider/Fill Area/Number")!;

    /// <summary>Hears the progress, from 0 to 1, each frame.</summary>
    public Action<float>? ProgressCallback { get; set; }

    public void AttachTask(string tag, IReadOnlyList<DownloadInfo> files, Action<float>? callback)
    {
        taskTag = tag;
        tasks = files;
        ProgressCallback = callback;
    }

    public void RefreshProgress(float progress)
    {
        ProgressSlider.Value = progress;
        // The cast cuts off decimals, so 0.999 still reads 99/100.
        ProgressText.Text = $"{(int)(progress * 100)}/100";
        try
        {
            ProgressCallback?.Invoke(progress);
        }
        catch (Exception error)
        {
            // A failing callback is only logged, so Update still reaches the removal of the task.
            Log.Error($"The download {taskTag}", error);
        }
    }

    protected override void Awake() => RefreshProgress(0);

    protected override void Update(float dt)
    {
        if (tasks.Count == 0)
            return;
        // Files count equally, whatever their size: 1 and 0.5 give 0.75. Average would throw on an
        // empty list, hence the return above.
        RefreshProgress(tasks.Average(static task => task.currProgress));
        if (!tasks.All(static task => task.isFinished))
            return;
        MapDownloadMgr.Instance.RemoveTask(taskTag);
        tasks = [];
    }
}
