using System.Collections;
using System.Collections.Concurrent;
using Engine;
using Sdk.Core;

namespace Sdk.AsyncTask;

/// <summary>
/// Runs tasks one after another on a thread of its own, and finishes one in a frame. The thread ends after a long time without
/// tasks.
/// </summary>
public sealed class AsyncTaskManager : Manager<AsyncTaskManager>
{
    private const float IdleSeconds = 300;

    private readonly Queue<Task> tasks = new();
    private readonly ConcurrentQueue<Task> finishs = new();
    private bool terminate = true;
    private bool isStarting;
    private int unfinished;
    private float idleTime;

    /// <summary>True until the thread has really ended.</summary>
    public bool HasThread { get; private set; }

    public void AddTask(Task item)
    {
        unfinished++;
        lock (tasks)
        {
            tasks.Enqueue(item);
            Monitor.Pulse(tasks);
        }
        if (!terminate || isStarting)
            return;
        isStarting = true;
        StartRoutine(StartThread());
    }

    /// <summary>Starts the thread in the next frame, or when one that was told to stop has ended: there are never two.</summary>
    public IEnumerator StartThread()
    {
        yield return null;
        while (HasThread)
            yield return null;
        isStarting = false;
        terminate = false;
        HasThread = true;
        new Thread(Work)
        {
            IsBackground = true,
            Name = nameof(AsyncTaskManager),
            Priority = ThreadPriority.AboveNormal,
        }.Start();
        Log.Info("StartThread");
    }

    /// <summary>Ends the thread after the running task. The tasks behind it wait for the next start.</summary>
    public void StopThread()
    {
        lock (tasks)
        {
            terminate = true;
            Monitor.Pulse(tasks);
        }
        Log.Info("StopThread");
    }

    protected override void InitImmediately() => Node.Name = " AsyncTaskManager(Singleton)";

    protected override void Update(float dt)
    {
        if (!terminate)
        {
            idleTime = unfinished > 0 ? 0 : idleTime + dt;
            if (idleTime >= IdleSeconds)
                StopThread();
        }
        if (!finishs.TryDequeue(out var done))
            return;
        unfinished--;
        Calls.Run(done.OnFinish);
    }

    protected override void OnDestroy() => StopThread();

    private void Work()
    {
        while (Next() is { } task)
        {
            try
            {
                task.Execute();
            }
            catch (Exception error)
            {
                task.exception = error;
            }
            finishs.Enqueue(task);
        }
    }

    private Task? Next()
    {
        lock (tasks)
        {
            while (!terminate && tasks.Count == 0)
                Monitor.Wait(tasks);
            if (!terminate)
                return tasks.Dequeue();
            // The last step: from here on the frame may start another thread.
            HasThread = false;
            return null;
        }
    }
}
