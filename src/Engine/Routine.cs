using System.Collections;
using Engine.Animation;

namespace Engine;

/// <summary>A method that runs over several frames and belongs to a component.</summary>
public sealed class Routine
{
    private static readonly List<Routine> Running = [];

    // Counts the runs of all routines. A frame has two, so that Wait.EndOfFrame can end in the frame in which it began. Every Wait
    // ends in a later run at the earliest, and null in a later frame.
    private static long turn;

    private readonly Stack<IEnumerator> steps = new();
    private readonly Component owner;
    private object? waitsFor;
    private long waitsSinceFrame;
    private long waitsSinceTurn;

    // Called when it has run to its end: routines that wait for this one go on at once. After a Stop they notice it in the next
    // run.
    private Action? ended;

    internal Routine(Component owner, IEnumerator first)
    {
        this.owner = owner;
        steps.Push(first);
    }

    /// <summary>How many are running.</summary>
    public static int Count => Running.Count;

    /// <summary>True while a routine waits for a file, a thread or the network.</summary>
    internal static bool IsAnyWaitingForTask
    {
        get
        {
            foreach (var routine in Running)
                if (routine.waitsFor is Task { IsCompleted: false })
                    return true;
            return false;
        }
    }

    /// <summary>True once it ran to its end or was stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Ends it. When it is called by the routine itself, that still runs to its next wait.</summary>
    public void Stop() => IsDone = true;

    internal static void Run(Routine routine)
    {
        routine.Advance();
        if (routine.IsDone)
            routine.owner.Forget(routine);
        else
            Running.Add(routine);
    }

    internal static void RunAll()
    {
        turn++;
        Steps.Run(Running, static routine => routine.Step(atEnd: false));
    }

    internal static void RunFrameEnd()
    {
        turn++;
        Steps.Run(Running, static routine => routine.Step(atEnd: true));
    }

    /// <summary>Goes on if its wait is over; false when it has ended.</summary>
    private bool Step(bool atEnd)
    {
        if (!owner)
            Stop();
        var waitsForEnd = waitsFor == Wait.EndOfFrame;
        if (!IsDone && waitsForEnd == atEnd && IsWaitOver())
            Advance();
        if (IsDone)
            owner.Forget(this);
        return !IsDone;
    }

    internal static void Reset() => Running.Clear();

    private bool IsWaitOver()
    {
        try
        {
            return waitsFor switch
            {
                null => Time.Frame > waitsSinceFrame,
                Wait wait => waitsSinceTurn < turn && wait.IsOver,
                Tween tween => !tween.IsActive,
                Routine routine => routine.IsDone,
                Task task => task.IsCompleted,
                _ => true,
            };
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    private void Advance()
    {
        try
        {
            while (!IsDone && steps.Count > 0)
            {
                var step = steps.Peek();
                if (!step.MoveNext())
                    steps.Pop();
                else if (!IsDone && BeginsWait(step.Current))
                    return;
            }
            IsDone = true;
        }
        catch (Exception error)
        {
            Fail(error);
        }
        ended?.Invoke();
    }

    /// <summary>Takes what the routine has yielded; false when it can go on at once.</summary>
    private bool BeginsWait(object? what)
    {
        waitsFor = what;
        waitsSinceFrame = Time.Frame;
        waitsSinceTurn = turn;
        switch (what)
        {
            case IEnumerator inner:
                steps.Push(inner);
                return false;
            case Routine { IsDone: true } or Tween { IsActive: false } or Task { IsCompleted: true }:
                return false;
            case Routine other:
                other.ended += GoOn;
                return true;
            case Wait wait:
                wait.Begin();
                return true;
            default:
                return true;
        }
    }

    private void GoOn()
    {
        if (!IsDone && owner && waitsFor is Routine { IsDone: true })
            Advance();
    }

    private void Fail(Exception error)
    {
        IsDone = true;
        Log.Error(owner, error);
    }
}
