using System.Collections;

namespace Engine;

/// <summary>A behaviour of a node. README.md tells when each hook is called.</summary>
public abstract class Component
{
    private bool enabled = true;
    private bool awake;
    private bool started;
    private List<Routine>? routines;

    /// <summary>The node that carries the component.</summary>
    public GameObject Node { get; internal set; } = null!;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (awake)
                RefreshEnabled();
            Root.Changed();
        }
    }

    /// <summary>True once the component or its node is gone.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>True while its hooks run: awake, enabled, and its node active in the tree.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Exists and is not destroyed.</summary>
    public static implicit operator bool([NotNullWhen(true)] Component? component) =>
        component is { IsDestroyed: false, Node.IsDestroyed: false };

    /// <summary>Once, inside <c>Add</c> or when a tree was loaded; parents first, inactive nodes too.</summary>
    protected virtual void Awake() { }

    /// <summary>Each time the component begins to run.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Once, before the first <see cref="Update"/> and the first picture.</summary>
    protected virtual void Start() { }

    /// <summary>Every frame, in order of creation.</summary>
    protected internal virtual void Update(float dt) { }

    /// <summary>Every frame, after clips and tweens.</summary>
    protected internal virtual void LateUpdate(float dt) { }

    /// <summary>Each time the component stops running.</summary>
    protected virtual void OnDisable() { }

    /// <summary>Once: at the end of the frame in which its node was destroyed, or at once when only the component was.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Nobody sees the window any more (true), or somebody does again.</summary>
    protected internal virtual void OnPause(bool paused) { }

    /// <summary>The window got or lost the keyboard.</summary>
    protected internal virtual void OnFocus(bool focused) { }

    /// <summary>The program ends.</summary>
    protected internal virtual void OnQuit() { }

    /// <summary>Adds a component to the same node.</summary>
    public T Add<T>()
        where T : Component, new() => Node.Add<T>();

    /// <summary>The first component of that type on the same node.</summary>
    public T? Get<T>()
        where T : class => Node.Get<T>();

    /// <summary>
    /// Starts a routine: it runs at once up to its first wait, and ends with the component or when its node goes inactive.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (!Node || IsDestroyed || !Node.ActiveInTree)
        {
            Log.Warning($"{GetType().Name} on '{Node.PathInTree}' is not active: its routine does not start");
            routine.Stop();
            return routine;
        }
        routines ??= [];
        routines.Add(routine);
        Routine.Run(routine);
        return routine;
    }

    /// <summary>Ends all routines of the component.</summary>
    public void StopRoutines()
    {
        if (routines is null)
            return;
        foreach (var routine in routines)
            routine.Stop();
        routines.Clear();
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    /// <summary>Takes the component off its node; acts at once, hooks included.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Node.Detach(this);
        Root.NoteRemoved();
        Bury();
    }

    internal void Wake()
    {
        if (Node.IsTemplate)
            return;
        AwakeOnce();
        RefreshEnabled();
    }

    internal void AwakeOnce()
    {
        if (awake || IsDestroyed || Node.IsDestroyed)
            return;
        awake = true;
        Root.Register(this);
        RunHook(static me => me.Awake());
    }

    internal void RefreshEnabled()
    {
        var now = awake && enabled && !IsDestroyed && Node is { ActiveInTree: true, IsDestroyed: false };
        // The routines of a component that is only disabled go on.
        if (!Node.ActiveInTree || IsDestroyed)
            StopRoutines();
        if (now == IsRunning)
            return;
        IsRunning = now;
        if (now)
        {
            RunHook(static me => me.OnEnable());
            if (!started)
                Root.Starting.Add(this);
        }
        else
        {
            RunHook(static me => me.OnDisable());
        }
    }

    /// <summary>Runs <see cref="Start"/> once; true when the component may take part in this step.</summary>
    internal bool MakeReady()
    {
        if (!IsRunning || Node.IsDestroyed)
            return false;
        if (started)
            return true;
        started = true;
        RunHook(static me => me.Start());
        return IsRunning;
    }

    internal void Bury()
    {
        if (IsDestroyed)
            return;
        StopRoutines();
        if (IsRunning)
        {
            IsRunning = false;
            RunHook(static me => me.OnDisable());
        }
        IsDestroyed = true;
        if (awake)
            RunHook(static me => me.OnDestroy());
    }

    /// <summary>An exception of a hook stops only that hook.</summary>
    internal void RunHook(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            Log.Error(this, error);
        }
    }
}
