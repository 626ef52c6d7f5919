namespace Engine.Animation;

/// <summary>
/// A motion from where something is to where it should be. It starts by itself when tweens are next run, in this frame or the
/// next.
/// </summary>
public abstract partial class Tween
{
    private Ease ease = Ease.OutQuad;
    private float delay;

    // More exact than a float, because an endless tween of an idle screen counts for days.
    private double elapsed;
    private int loops = 1;
    private bool backAndForth;
    private bool real;
    private bool keep;
    private bool begun;
    private Phase phase;
    private bool killed;
    private bool killTold;
    private Action? onStart;
    private Action? onComplete;
    private Action? onKill;
    private Action? onStep;
    private Action<float>? onUpdate;

    private enum Phase
    {
        Ahead,
        Running,
        Over,
    }

    /// <summary>Seconds of one run, without the delay.</summary>
    public float Duration { get; protected internal set; }

    /// <summary>Its end kills the tween; null lives on its own.</summary>
    public GameObject? Target { get; protected internal set; }

    /// <summary>True once it reached its end.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>True until it finishes or is killed; a routine waits for that.</summary>
    public bool IsActive => !killed && !IsComplete;

    /// <summary>Stops the clock of the tween while true.</summary>
    public bool Paused { get; set; }

    /// <summary>Belongs to a sequence, which drives it.</summary>
    internal bool IsInSequence { get; set; }

    internal float TotalTime => loops < 0 ? float.PositiveInfinity : delay + Duration * loops;

    /// <summary>Chooses the curve; <see cref="Ease.OutQuad"/> unless said.</summary>
    public Tween SetEase(Ease value)
    {
        ease = value;
        return this;
    }

    /// <summary>Waits before the motion begins; start values are read after the wait.</summary>
    public Tween SetDelay(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Runs several times; -1 for ever.</summary>
    public Tween SetLoops(int count, bool backAndForth = false)
    {
        loops = count;
        this.backAndForth = backAndForth;
        return this;
    }

    /// <summary>Uses clock time instead of game time.</summary>
    public Tween SetReal()
    {
        real = true;
        return this;
    }

    /// <summary>Ties the tween's life to a node.</summary>
    public Tween SetTarget(GameObject? node)
    {
        Target = node;
        return this;
    }

    /// <summary>A finished tween stays: only a later kill runs <see cref="OnKill"/>.</summary>
    public Tween Keep()
    {
        keep = true;
        return this;
    }

    /// <summary>Runs when the motion begins.</summary>
    public Tween OnStart(Action action)
    {
        onStart += action;
        return this;
    }

    /// <summary>Runs after each step with the share of the way.</summary>
    public Tween OnUpdate(Action<float> action)
    {
        onUpdate += action;
        return this;
    }

    /// <summary>Runs when the end is reached, not when killed.</summary>
    public Tween OnComplete(Action action)
    {
        onComplete += action;
        return this;
    }

    /// <summary>Runs once, however the tween ends.</summary>
    public Tween OnKill(Action action)
    {
        onKill += action;
        return this;
    }

    /// <summary>Stops it where it is.</summary>
    public void Kill()
    {
        killed = true;
        TellKilled();
    }

    /// <summary>Jumps to the end and calls what waits for it. An endless tween only stops.</summary>
    public void Complete()
    {
        if (!IsActive)
            return;
        if (loops < 0)
        {
            Kill();
            return;
        }
        // One second more than is left, so that rounding cannot stop it short of the end.
        Step(TotalTime - (float)elapsed + 1);
    }

    /// <summary>Reads the start values.</summary>
    protected abstract void Begin();

    /// <summary>Shows the motion at the eased share of its way.</summary>
    protected abstract void Apply(float share);

    /// <summary>Makes everything ready to be played again from the start.</summary>
    protected virtual void Rewind() { }

    /// <summary>True while it moves the node.</summary>
    internal virtual bool Moves(GameObject node) => IsActive && Target == node;

    /// <summary>Ends the tween if it moves the node, or with <paramref name="below"/> anything below it.</summary>
    internal virtual void EndFor(GameObject node, bool complete, bool below)
    {
        var isMeant = Target == node || below && Target?.IsBelow(node) == true;
        if (!isMeant)
            return;
        if (complete)
            Complete();
        Kill();
    }

    /// <summary>Advances the clock; true while the tween has to be kept in the list.</summary>
    internal bool Tick()
    {
        if (killed)
            return false;
        if (Target is { IsDestroyed: true })
        {
            Kill();
            return false;
        }
        if (IsComplete)
            return keep;
        if (!Paused)
            Step(real ? Time.RealDelta : Time.Delta);
        return !killed && (!IsComplete || keep);
    }

    /// <summary>Goes on by its own clock.</summary>
    private void Step(float seconds)
    {
        GoTo(elapsed + seconds);
        if (IsComplete && !keep)
            TellKilled();
    }

    /// <summary>Goes to a time on a sequence's clock, which can also run back.</summary>
    internal void Seek(float time)
    {
        if (Target is { IsDestroyed: true })
            Kill();
        if (!killed)
            GoTo(time);
    }

    /// <summary>Shows the motion as it is at a time, and calls back for all that it has passed since the last one.</summary>
    private void GoTo(double time)
    {
        var before = elapsed;
        var now = PhaseAt(time);
        elapsed = now == Phase.Over ? TotalTime : time;
        // Before its start and after its end it leaves the value to others.
        if (now == phase && now != Phase.Running)
            return;
        phase = now;
        if (now == Phase.Ahead)
        {
            Show(0);
            Rewind();
            return;
        }
        Start();
        if (killed)
            return;
        PassLoops(before);
        // A callback may have completed it: then its end is shown already.
        if (phase != now)
            return;
        if (now == Phase.Running)
            Show(Share(Loop(elapsed)));
        else
            End();
    }

    private Phase PhaseAt(double time)
    {
        // Frame times are sums of floats; a motion of one second ends in the frame in which one second has passed.
        if (time + 1e-4f >= TotalTime)
            return Phase.Over;
        return time < delay ? Phase.Ahead : Phase.Running;
    }

    private void End()
    {
        // After an even number of ways back and forth, the end is where it began.
        Show(backAndForth && loops % 2 == 0 ? 0 : 1);
        if (killed)
            return;
        // A part of a sequence can be played again.
        IsComplete = !IsInSequence;
        onComplete.Run(Target);
    }

    /// <summary>Ends the loops that have passed since a time.</summary>
    private void PassLoops(double before)
    {
        var first = Loop(before);
        var now = Loop(elapsed);
        for (var i = first; i < now && !killed; i++)
            onStep.Run(Target);
        // Each loop begins anew, after the end of the last one was shown: a sequence calls what lies there.
        if (now > first && !backAndForth && phase != Phase.Over)
        {
            Show(1);
            Rewind();
        }
    }

    private int Loop(double at) => Duration <= 0 ? 0 : (int)Math.Max(0, Math.Floor((at - delay) / Duration));

    private float Share(int loop)
    {
        var share = Duration <= 0 ? 1 : (float)((elapsed - delay) / Duration - loop);
        return backAndForth && loop % 2 == 1 ? 1 - share : share;
    }

    private void Show(float share)
    {
        if (Target is { IsDestroyed: true })
        {
            Kill();
            return;
        }
        var eased = Eases.At(ease, share);
        try
        {
            Apply(eased);
            onUpdate?.Invoke(eased);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    private void Start()
    {
        if (begun)
            return;
        begun = true;
        onStart.Run(Target);
        if (killed)
            return;
        try
        {
            Begin();
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    /// <summary>Logs the error and ends the tween, which would otherwise fail again in every frame.</summary>
    private void Fail(Exception error)
    {
        Log.Error(Target, error);
        Kill();
    }

    private void TellKilled()
    {
        if (killTold)
            return;
        killTold = true;
        EndParts();
        onKill.Run(Target);
    }

    /// <summary>A sequence ends its parts with itself.</summary>
    protected virtual void EndParts() { }
}
