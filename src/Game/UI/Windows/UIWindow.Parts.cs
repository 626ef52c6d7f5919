using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;

namespace Game.UI;

// What a window's class works with: its arguments, the event bus, its nodes and buttons.
public abstract partial class UIWindow
{
    // Seconds after which she has seen what she has won, even while she drums.
    private const float SeenAfter = 2.5f;

    private readonly List<Button> covers = [];
    private Tween? unseen;

    // How many arguments the window has read. Further ones are ignored, which is logged.
    private int asked;

    /// <summary>
    /// Reads the first arguments. When one is missing or of another type, that is logged, and the answer is false.
    /// </summary>
    protected bool Read<T>(object[] objs, out T value) => Given.Read(Asking(1), objs, out value);

    protected bool Read<T1, T2>(object[] objs, out T1 value1, out T2 value2) =>
        Given.Read(Asking(2), objs, out value1, out value2);

    protected bool Read<T1, T2, T3>(object[] objs, out T1 value1, out T2 value2, out T3 value3) =>
        Given.Read(Asking(3), objs, out value1, out value2, out value3);

    /// <summary>An argument that not every caller gives, by its index from 0. One of another type is logged.</summary>
    protected T? Optional<T>(object[] objs, int at) => Optional<T?>(objs, at, default);

    protected T Optional<T>(object[] objs, int at, T or) => Given.Optional(Asking(at + 1), objs, at, or);

    // Notes that the window has read this many arguments, and gives its name for the log.
    private string Asking(int count)
    {
        asked = Math.Max(asked, count);
        return $"Window {GetType().Name}";
    }

    /// <summary>Listens on the event bus until the window is destroyed.</summary>
    protected void AddEvent(string name, Action<BaseEvent> listener) => events.Add(name, listener);

    /// <summary>Calls the same action at each of these events.</summary>
    protected void AddEvent(ReadOnlySpan<string> names, Action answer) => events.Add(names, answer);

    /// <summary>Adds a listener for the event's values by type; an event with other values is logged.</summary>
    protected void AddEvent<T>(string name, Action<T> listener) => events.Add(name, listener);

    protected void AddEvent<T1, T2>(string name, Action<T1, T2> listener) => events.Add(name, listener);

    protected void AddEvent<T1, T2, T3>(string name, Action<T1, T2, T3> listener) => events.Add(name, listener);

    /// <summary>The node at a path. A missing one is logged, and a hidden stand-in lets the window go on.</summary>
    protected GameObject GetItem(string key, GameObject? parent = null)
    {
        parent ??= Node;
        return parent.Find(key) ?? new GameObject(key[(key.LastIndexOf('/') + 1)..], parent) { Active = false };
    }

    /// <summary>The component on the node at a path, added when the node has none.</summary>
    protected T GetItem<T>(string key, GameObject? parent = null)
        where T : Component, new() => GetItem(key, parent).GetOrAdd<T>();

    /// <summary>
    /// Makes the node at a path a button with this one action. If no sound is given, the button keeps the sound of its tree.
    /// </summary>
    protected Button BindClick(string target, Action action, string? sound = null, GameObject? parent = null)
    {
        var node = GetItem(target, parent);
        if (node.Get<Button>() is null && node.Get<Graphic>() is null)
            node.Add<HitArea>();
        var button = node.GetOrAdd<Button>();
        button.OnClick(action);
        if (sound is not null)
            button.Sound = sound;
        return button;
    }

    /// <summary>
    /// Makes the node at a path a cover that any tap closes. It lies over the button that has opened it: who drums there must not
    /// close it again.
    /// </summary>
    protected Button BindCover(string target, Action close, string sound, GameObject? parent = null)
    {
        var cover = BindClick(target, close, sound, parent);
        cover.Careful = true;
        covers.Add(cover);
        return cover;
    }

    /// <summary>
    /// For what she has won, as soon as it is in view. Who drums on a cover must see it; who still drums after a while has, and a tap
    /// costs her nothing.
    /// </summary>
    protected void HoldBackDrumming()
    {
        covers.ForEach(static cover => cover.Careful = true);
        unseen?.Kill();
        unseen = Tweens.Delay(SeenAfter, () => covers.ForEach(static cover => cover.Careful = false), Node);
    }
}
