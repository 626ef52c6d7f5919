using System.Globalization;
using System.Reflection;

namespace Engine.Animation;

/// <summary>Plays the clips of a node's tree as named states.</summary>
public sealed partial class Animator : Component, IClips
{
    private static readonly List<Animator> Running = [];
    private static readonly List<(Component Owner, Action Callback)> Ended = [];
    private readonly Dictionary<Clip, ClipTarget[]> targets = [];
    private readonly Dictionary<ClipEvent, Action> calls = [];
    private readonly HashSet<string> missing = [];
    private IReadOnlyList<Clip> clips = [];
    private Clip? clip;
    private Action? onEnd;
    private float stateSpeed;

    // Counts the calls of Play, so that a step notices when one of its callbacks has started another state.
    private int plays;
    private bool isListed;

    IReadOnlyList<Clip> IClips.Clips
    {
        get => clips;
        set => clips = value;
    }

    /// <summary>The state played last, finished or not.</summary>
    public string Current { get; private set; } = "";

    /// <summary>True while a clip runs.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the current state.</summary>
    public float Position { get; private set; }

    /// <summary>Speed of all states; 0 holds the pose.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True when there is a clip of that name.</summary>
    public bool Has(string state) => Clip.Find(clips, state) is not null;

    /// <summary>Takes the clips of another tree in place of its own: one set of motions for many trees of one shape.</summary>
    public void UseClipsOf(Animator other) => clips = other.clips;

    /// <summary>Length of a state in seconds; 0 when missing.</summary>
    public float Length(string state) => Clip.Find(clips, state)?.Length ?? 0;

    /// <summary>
    /// Shows the state's first pose at once and plays on, backwards with a negative speed.
    /// The end callback runs at its end, not when another state cuts in; a missing state ends in this or the next frame.
    /// </summary>
    public void Play(string state, Action? onEnd = null, float from = 0, float speed = 1)
    {
        if (Clip.Find(clips, state) is not { } found)
        {
            if (missing.Add(state))
                Log.Warning($"'{Node.PathInTree}' has no state '{state}'");
            // Called later, because an owner that plays the state again in its callback would never return.
            if (onEnd is not null)
                EndSoon(this, onEnd);
            return;
        }
        plays++;
        clip = found;
        Current = state;
        IsPlaying = true;
        this.onEnd = onEnd;
        stateSpeed = speed;
        Position = speed < 0 && from <= 0 ? found.Length : from;
        Show();
        if (isListed)
            return;
        isListed = true;
        Running.Add(this);
    }

    /// <summary>Plays the state of that name, if there is one.</summary>
    public void Trigger(string name)
    {
        if (Has(name))
            Play(name);
    }

    /// <summary>Stops where it is; the end callback does not run.</summary>
    public void Stop()
    {
        IsPlaying = false;
        onEnd = null;
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        // The last one, because a window's own clips come after those of its pieces.
        for (var i = clips.Count - 1; i >= 0; i--)
            if (clips[i].Auto)
            {
                Play(clips[i].Name);
                return;
            }
    }

    /// <summary>Calls back in the next step of the clips, for something that lasts 0 s.</summary>
    internal static void EndSoon(Component owner, Action callback) => Ended.Add((owner, callback));

    internal static void RunAll()
    {
        var ended = Ended.Count;
        for (var i = 0; i < ended; i++)
            if (Ended[i].Owner)
                Ended[i].Callback.Run(Ended[i].Owner);
        Ended.RemoveRange(0, ended);
        Steps.Run(Running, static animator => animator.Step());
        Character.RunAll();
    }

    internal static void Reset()
    {
        Running.Clear();
        Ended.Clear();
        Character.Reset();
    }

    /// <summary>Plays on; false when it no longer has to be listed.</summary>
    private bool Step()
    {
        if (this && IsRunning && IsPlaying)
            Run();
        isListed = this && IsPlaying;
        return isListed;
    }

    private void Run()
    {
        var playing = clip!;
        // Nobody waits for the end of a loop.
        if (playing.Loop && Camera.IsUnseen(Node))
            return;
        var play = plays;
        var step = (playing.Real ? Time.RealDelta : Time.Delta) * stateSpeed * Speed;
        if (step == 0 && playing.Length > 0)
            return;
        var before = Position;
        var after = before + step;
        var isOver = step >= 0 ? after >= playing.Length : after <= 0;
        var isAgain = isOver && playing.Loop;
        Position =
            isAgain ? AgainFrom(after, playing.Length)
            : isOver ? (step >= 0 ? playing.Length : 0)
            : after;
        Show();

        foreach (var item in playing.Events)
        {
            if (IsPassed(item.At))
                CallOf(item).Run(this);
            if (plays != play || !IsPlaying)
                return;
        }
        if (!isOver || isAgain)
            return;

        var callback = onEnd;
        IsPlaying = false;
        onEnd = null;
        callback.Run(this);
        if (plays == play && playing.Next.Length > 0 && this)
            Play(playing.Next);

        bool IsPassed(float at)
        {
            // The first step also passes what lies at the very start.
            var isAtStart = at == 0 && before == 0 && step > 0;
            // A loop that has started again has passed all that lies before its present place.
            return isAtStart || at > before && at <= after || isAgain && at <= Position;
        }
    }

    // Where a loop goes on that has run beyond one of its ends. Backwards, the remainder is below 0, so one length is added.
    private static float AgainFrom(float place, float length) => length > 0 ? (place % length + length) % length : 0;

    private void Show()
    {
        if (!targets.TryGetValue(clip!, out var found))
        {
            found = Array.ConvertAll(clip!.Tracks, track => new ClipTarget(track, Node, clip.Name));
            targets[clip] = found;
        }
        var time = clip!.PoseAt(Position);
        for (var i = 0; i < found.Length; i++)
            found[i].Write(time);
    }

    /// <summary>The method an event names, on this node or above it; looked up once.</summary>
    private Action CallOf(ClipEvent item)
    {
        if (!calls.TryGetValue(item, out var call))
        {
            call = FindCall(item);
            calls[item] = call;
        }
        return call;
    }

    private Action FindCall(ClipEvent item)
    {
        for (var node = Node; node is not null; node = node.Parent)
            foreach (var component in node.Components)
                if (Bind(component, item) is { } found)
                    return found;
        Log.Warning($"'{Node.PathInTree}' calls '{item.Call}', which is no [ClipCall] of a component on it or above it");
        return static () => { };
    }

    private static Action? Bind(Component component, ClipEvent item)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var method in component.GetType().GetMethods(Any))
        {
            if (method.Name != item.Call || method.ReturnType != typeof(void) || !method.IsDefined(typeof(ClipCallAttribute)))
                continue;
            var parameters = method.GetParameters();
            if (parameters.Length == 0)
                return method.CreateDelegate<Action>(component);
            if (parameters.Length > 1 || item.Value is not { } text)
                continue;
            var type = parameters[0].ParameterType;
            if (type == typeof(string))
            {
                var tell = method.CreateDelegate<Action<string>>(component);
                return () => tell(text);
            }
            if (!float.TryParse(text, CultureInfo.InvariantCulture, out var number))
                continue;
            if (type == typeof(int))
            {
                var tell = method.CreateDelegate<Action<int>>(component);
                return () => tell((int)number);
            }
            if (type == typeof(float))
            {
                var tell = method.CreateDelegate<Action<float>>(component);
                return () => tell(number);
            }
        }
        return null;
    }
}
