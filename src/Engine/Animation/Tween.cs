namespace Engine.Animation;

/// <summary>
/// A motion from where something is to where it shall be. It starts by itself when tweens are next run, in this frame or the next.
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
    private bool killed;
    private bool killTold;
    private Action? onStart;
    private Action? onComplete;
    private Action? onKill;
    private Action? onStep;
    private Action<float>? onUpdate;

    /// <summary>Seconds of one run, without the delay.</summary>
    public float Duration { get; protected internal set; }

    /// <summary>Its end kills the tween; null lives on its own.</summary>
    public GameObject? Target { get; protected internal set; }

    /// <summary>True once it finished or was killed: what a routine waits for.</summary>
    public bool IsOver => killed || IsComplete;

    /// <summary>True once it reached its end.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>True until it finishes or is killed.</summary>
    public bool IsActive => !IsOver;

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
        if (IsOver)
            return;
        if (loops < 0)
        {
            Kill();
            return;
        }
        // A second more than is left, whatever was rounded.
        Step(TotalTime - (float)elapsed + 1);
    }

    /// <summary>Reads the start values.</summary>
    protected abstract void Begin();

    /// <summary>Shows the motion at the eased share of its way.</summary>
    protected abstract void Apply(float share);

    /// <summary>Goes back to the start before a new loop.</summary>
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

    private void Step(float seconds)
    {
        var before = elapsed;
        elapsed += seconds;
        // Frame times are sums of floats; a motion of one second ends in the frame in which one second has passed.
        if (elapsed + 1e-4f >= TotalTime)
            elapsed = TotalTime;
        if (elapsed < delay)
            return;
        Start();
        if (killed)
            return;
        var loopBefore = Loop(before);
        var loop = Loop(elapsed);
        for (var i = loopBefore; i < loop && !killed; i++)
            Call(onStep);
        // A loop that is over shows its end before the next begins: a sequence then calls what lies there.
        if (loop != loopBefore && !backAndForth && elapsed < TotalTime)
        {
            Show(1);
            Rewind();
        }
        var done = elapsed >= TotalTime;
        Show(done ? EndShare : Share(loop));
        if (killed || !done)
            return;
        IsComplete = true;
        Call(onComplete);
        if (!keep)
            TellKilled();
    }

    // After an even number of ways back and forth, the end is where it began.
    private float EndShare => backAndForth && loops % 2 == 0 ? 0 : 1;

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
        // The parts of a sequence have eases of their own.
        var eased = this is Sequence ? share : Eases.At(ease, share);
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
        Call(onStart);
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
        Log.Error(Target?.PathInTree, error);
        Kill();
    }

    /// <summary>Used by a sequence: shows the tween at a time on its own clock, in either direction.</summary>
    internal void Seek(float time)
    {
        if (killed)
            return;
        if (Target is { IsDestroyed: true })
        {
            Kill();
            return;
        }
        if (time < delay && !begun)
            return;
        Start();
        if (killed)
            return;
        var wasAt = elapsed;
        elapsed = Math.Clamp(time, 0, TotalTime);
        var done = time >= TotalTime;
        if (elapsed < delay)
        {
            Show(0);
            return;
        }
        var loop = Loop(elapsed);
        for (var i = Loop(wasAt); i < loop && !killed; i++)
            Call(onStep);
        Show(done ? EndShare : Share(loop));
        if (done && wasAt < TotalTime)
            Call(onComplete);
    }

    private void TellKilled()
    {
        if (killTold)
            return;
        killTold = true;
        EndParts();
        Call(onKill);
    }

    /// <summary>A sequence ends its parts with itself.</summary>
    protected virtual void EndParts() { }

    /// <summary>Calls back; an exception stops only this callback.</summary>
    protected void Call(Action? action)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Log.Error(Target?.PathInTree, error);
            }
        }
    }
}
