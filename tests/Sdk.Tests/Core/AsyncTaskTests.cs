/*
 * Drives the background worker through tasks that succeed and fail, a long idle time, and a stop
 * followed by new work. Each Job notes its name, the frame and whether it failed in the shared
 * finished list, which the test waits on and then compares.
 */
using Engine;
using Sdk.AsyncTask;
using Sdk.Tests.Storage;

namespace Sdk.Tests.Core;

public sealed class AsyncTaskTests : SaveFixture
{
    private readonly List<(string Name, long Frame, bool Failed)> finished = [];

    [Fact]
    public void TasksFinishInOrderOneAFrameAndAnIdleWorkerEndsAndComesBack()
    {
        Host.Reset();
        var worker = AsyncTaskManager.Instance;
        foreach (var name in (string[])["first", "broken", "last"])
            worker.AddTask(new Job(name, this));
        Until(() => finished.Count == 3);

        Assert.Equal(
            [("first", false), ("broken", true), ("last", false)],
            finished.Select(static each => (each.Name, each.Failed))
        );
        // Distinct frame numbers prove that no two tasks were finished within the same frame.
        Assert.Distinct(finished.Select(static each => each.Frame));

        // After five minutes without work its thread ends.
        for (var i = 0; i < 3010; i++)
            Host.Frame(0.1f);
        Until(() => !worker.HasThread);
        worker.AddTask(new Job("again", this));
        // The stop comes straight after a task was added, yet the count of five below needs that
        // task to finish too.
        worker.StopThread();
        worker.AddTask(new Job("and again", this));
        Until(() => finished.Count == 5);
        Assert.Equal("and again", finished[^1].Name);
    }

    private sealed class Job(string name, AsyncTaskTests test) : AsyncTask.Task
    {
        /// <summary>
        /// Set while the test creates the job, so Execute can throw, and thereby be recorded as
        /// failed, if it runs on the test's own thread.
        /// </summary>
        private readonly int mainThread = Environment.CurrentManagedThreadId;

        public override void Execute()
        {
            if (name == "broken" || Environment.CurrentManagedThreadId == mainThread)
                throw new InvalidOperationException();
        }

        public override void OnFinish() => test.finished.Add((name, Time.Frame, exception is not null));
    }
}
