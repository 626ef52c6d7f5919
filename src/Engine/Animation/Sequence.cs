namespace Engine.Animation;

/// <summary>Several tweens and callbacks on one clock. Endless tweens have no place in it.</summary>
public sealed class Sequence : Tween
{
    // Before the start, so that calls at 0 are still to come.
    private const float BeforeAll = -1;

    private readonly List<(float Start, Tween? Tween, Action? Call)> parts = [];
    private float lastStart;

    // The time that was shown last.
    private float at = BeforeAll;

    /// <summary>Runs evenly: its parts have eases of their own.</summary>
    public Sequence() => SetEase(Ease.Linear);

    /// <summary>Puts a tween behind everything there is.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Starts a tween together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    /// <summary>Starts a tween at a time of the sequence.</summary>
    public Sequence Insert(float time, Tween tween)
    {
        if (float.IsInfinity(tween.TotalTime))
            throw new ArgumentException("An endless tween cannot be a part of a sequence", nameof(tween));
        tween.IsInSequence = true;
        return Add(time, tween.TotalTime, tween, null);
    }

    /// <summary>Adds a pause at the end.</summary>
    public Sequence AppendDelay(float seconds)
    {
        lastStart = Duration;
        Duration += seconds;
        return this;
    }

    /// <summary>Calls back when everything before it is done.</summary>
    public Sequence AppendCall(Action action) => InsertCall(Duration, action);

    /// <summary>Calls back at a time of the sequence.</summary>
    public Sequence InsertCall(float time, Action action) => Add(time, 0, null, action);

    /// <summary>
    /// Keeps the parts in the order of their starts: a jump to the end calls back in the same order as playing.
    /// </summary>
    private Sequence Add(float time, float length, Tween? tween, Action? call)
    {
        var place = parts.Count;
        while (place > 0 && parts[place - 1].Start > time)
            place--;
        parts.Insert(place, (time, tween, call));
        lastStart = time;
        Duration = Math.Max(Duration, time + length);
        return this;
    }

    /// <inheritdoc/>
    protected override void Begin() { }

    /// <inheritdoc/>
    protected override void Apply(float share)
    {
        var time = share * Duration;
        if (time < at)
            Backward(time);
        else
            Forward(time);
        at = time;
    }

    /// <inheritdoc/>
    protected override void Rewind()
    {
        Backward(BeforeAll);
        at = BeforeAll;
    }

    /// <inheritdoc/>
    protected override void EndParts()
    {
        foreach (var (_, tween, _) in parts)
            tween?.Kill();
    }

    internal override bool Moves(GameObject node)
    {
        if (!IsActive)
            return false;
        if (base.Moves(node))
            return true;
        foreach (var (_, tween, _) in parts)
            if (tween?.Moves(node) == true)
                return true;
        return false;
    }

    internal override void EndFor(GameObject node, bool complete, bool below)
    {
        base.EndFor(node, complete, below);
        foreach (var (_, tween, _) in parts)
            tween?.EndFor(node, complete, below);
    }

    private void Forward(float time)
    {
        for (var i = 0; i < parts.Count; i++)
        {
            var (start, tween, call) = parts[i];
            tween?.Seek(time - start);
            if (start > at && start <= time)
                call.Run(Target);
        }
    }

    private void Backward(float time)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i].Tween?.Seek(time - parts[i].Start);
    }
}
