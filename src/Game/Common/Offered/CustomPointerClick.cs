using Engine;
using Engine.Input;

namespace Game.Common;

/// <summary>
/// Passes presses, clicks and the like on its node to plain callbacks, which get the node. All callbacks can be removed at once,
/// for nodes that go back to a pool.
/// </summary>
public sealed class CustomPointerClick : Component
{
    public delegate void VoidDelegate(GameObject go);

    public VoidDelegate? onDown { get; set; }

    public VoidDelegate? onUp { get; set; }

    public VoidDelegate? onClick { get; set; }

    public VoidDelegate? onEnter { get; set; }

    public VoidDelegate? onExit { get; set; }

    /// <summary>The relay of a node, added when missing.</summary>
    public static CustomPointerClick Get(GameObject go) => go.GetOrAdd<CustomPointerClick>();

    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.Down, _ => onDown?.Invoke(Node))
            .On(PointerKind.Up, _ => onUp?.Invoke(Node))
            .On(PointerKind.Click, _ => onClick?.Invoke(Node))
            .On(PointerKind.Enter, _ => onEnter?.Invoke(Node))
            .On(PointerKind.Exit, _ => onExit?.Invoke(Node));

    public void ClearAllLister() => onDown = onUp = onClick = onEnter = onExit = null;
}
