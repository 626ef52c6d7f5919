using System.Reflection;

namespace Engine;

/// <summary>The one tree of the game, from start to end, and the calls of its components' hooks.</summary>
public static class Root
{
    private static readonly Dictionary<Type, Hooks> HooksOf = [];
    private static readonly List<Component> Updating = [];
    private static readonly List<Component> LateUpdating = [];
    private static readonly List<Component> Listening = [];
    private static bool hasRemoved;

    [Flags]
    private enum Hooks
    {
        None = 0,
        Update = 1,
        LateUpdate = 2,
        Window = 4,
    }

    /// <summary>The top of the tree; its rectangle is the canvas.</summary>
    public static GameObject Node { get; private set; } = new("Root", null, inTree: true);

    /// <summary>True when something visible changed since the last picture.</summary>
    public static bool IsChanged { get; internal set; } = true;

    /// <summary>Grows with every <see cref="Changed"/>.</summary>
    internal static long Version { get; private set; }

    /// <summary>The trees that were destroyed in this frame; their last hooks are still to run.</summary>
    internal static List<GameObject> Destroyed { get; } = [];

    internal static List<Component> Starting { get; } = [];

    /// <summary>
    /// Something was moved, switched, added or taken away: asks for a new picture, and for the order of drawing anew. When a
    /// graphic only looks different, <see cref="UI.Graphic.Redraw()"/> is enough.
    /// </summary>
    public static void Changed()
    {
        IsChanged = true;
        Version++;
    }

    /// <summary>Finds a node from the top of the tree; a missing one gives null and one log line.</summary>
    public static GameObject? Find(string path) => Node.Find(path);

    /// <summary>Finds a node from the top of the tree, silently.</summary>
    public static GameObject? TryFind(string path) => Node.TryFind(path);

    internal static void Reset()
    {
        foreach (var child in Node.Children)
            child.Destroy();
        BuryDestroyed();
        // What sits on the top node itself ends with it.
        Node.Bury();
        Updating.Clear();
        LateUpdating.Clear();
        Listening.Clear();
        Starting.Clear();
        Node = new GameObject("Root", null, inTree: true);
        Screen.Apply();
    }

    internal static void Register(Component component)
    {
        var type = component.GetType();
        if (!HooksOf.TryGetValue(type, out var hooks))
        {
            hooks = FindHooks(type);
            HooksOf[type] = hooks;
        }
        if ((hooks & Hooks.Update) != 0)
            Updating.Add(component);
        if ((hooks & Hooks.LateUpdate) != 0)
            LateUpdating.Add(component);
        if ((hooks & Hooks.Window) != 0)
            Listening.Add(component);
    }

    private static Hooks FindHooks(Type type)
    {
        bool Has(string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType
            != typeof(Component);
        var hearsWindow = Has("OnPause") || Has("OnFocus") || Has("OnQuit");
        return (Has("Update") ? Hooks.Update : 0) | (Has("LateUpdate") ? Hooks.LateUpdate : 0) | (hearsWindow ? Hooks.Window : 0);
    }

    /// <summary>Runs the pending Start hooks, and those that are added meanwhile.</summary>
    internal static void RunStarts()
    {
        for (var i = 0; i < Starting.Count; i++)
            Starting[i].MakeReady();
        Starting.Clear();
    }

    internal static void RunUpdates()
    {
        RunStarts();
        Run(Updating, static component => component.Update(Time.Delta));
    }

    internal static void RunLateUpdates()
    {
        Run(LateUpdating, static component => component.LateUpdate(Time.Delta));
        RunStarts();
    }

    /// <summary>Calls a hook of all that are there now; components that are added meanwhile wait for the next frame.</summary>
    private static void Run(List<Component> components, Action<Component> hook)
    {
        var count = components.Count;
        for (var i = 0; i < count; i++)
            if (components[i].MakeReady())
                components[i].RunHook(hook);
    }

    /// <summary>Calls every component that listens to the window: minimised, focused, closing.</summary>
    internal static void Tell(Action<Component> message)
    {
        foreach (var component in Listening.ToArray())
            if (component)
                component.RunHook(message);
    }

    internal static void BuryDestroyed()
    {
        for (var i = 0; i < Destroyed.Count; i++)
        {
            Destroyed[i].Bury();
            NoteRemoved();
        }
        Destroyed.Clear();
        if (!hasRemoved)
            return;
        hasRemoved = false;
        Updating.RemoveAll(static component => component.IsDestroyed);
        LateUpdating.RemoveAll(static component => component.IsDestroyed);
        Listening.RemoveAll(static component => component.IsDestroyed);
    }

    /// <summary>A component in the lists was destroyed; it is taken out at the end of the frame.</summary>
    internal static void NoteRemoved() => hasRemoved = true;
}
