using System.Collections;
using Engine.Animation;

namespace Engine;

/// <summary>A method that runs over several frames and belongs to a component.</summary>
public sealed class Routine
{
    private static readonly List<Routine> Running = [], AtFrameEnd = [];

    private readonly Stack<IEnumerator> steps = new();
    private readonly Component owner;
    private object? waitsFor;
    private bool inside;

    internal Routine(Component owner, IEnumerator first)
    {
        this.owner = owner;
        steps.Push(first);
    }

    /// <summary>True while somebody waits for a file, a thread or the network.</summary>
    internal static bool IsAnyWaitingForTask
    {
        get
        {
            foreach (var routine in Running)
                if (routine.waitsFor is Task { IsCompleted: false }) return true;
            return false;
        }
    }

    /// <summary>True once it ran to its end or was stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Ends it; when called from within, it still runs to its next wait.</summary>
    public void Stop() => IsDone = true;

    internal static void Run(Routine routine)
    {
        routine.Advance();
        if (!routine.IsDone) (routine.waitsFor == Wait.EndOfFrame ? AtFrameEnd : Running).Add(routine);
    }

    internal static void RunAll() => RunList(Running, AtFrameEnd, atEnd: false);

    internal static void RunFrameEnd() => RunList(AtFrameEnd, Running, atEnd: true);

    private static void RunList(List<Routine> list, List<Routine> other, bool atEnd)
    {
        var count = list.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var routine = list[i];
            if (!routine.IsDone && routine.IsWaitOver()) routine.Advance();
            if (routine.IsDone) { routine.owner.Forget(routine); continue; }
            if (routine.waitsFor == Wait.EndOfFrame == atEnd) list[kept++] = routine;
            else other.Add(routine);
        }
        if (kept < count) list.RemoveRange(kept, count - kept);
    }

    internal static void Reset()
    {
        Running.Clear();
        AtFrameEnd.Clear();
    }

    private bool IsWaitOver()
    {
        try
        {
            return waitsFor switch
            {
                null => true,
                Wait wait => wait.IsOver,
                Tween tween => tween.IsOver,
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
        if (inside) return;
        inside = true;
        try
        {
            while (steps.Count > 0)
            {
                if (!steps.Peek().MoveNext()) { steps.Pop(); if (IsDone) break; continue; }
                waitsFor = steps.Peek().Current;
                if (IsDone) break;
                if (waitsFor is IEnumerator inner) { steps.Push(inner); continue; }
                if (waitsFor is Wait wait) { wait.Begin(); return; }
                if (waitsFor is Routine { IsDone: true } or Tween { IsOver: true } or Task { IsCompleted: true }) continue;
                return;
            }
            IsDone = true;
        }
        catch (Exception error)
        {
            Fail(error);
        }
        finally
        {
            inside = false;
        }
    }

    private void Fail(Exception error)
    {
        IsDone = true;
        Log.Error(owner, error);
    }
}
