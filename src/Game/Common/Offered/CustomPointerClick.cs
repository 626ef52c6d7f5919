using Engine;
using Engine.Input;

namespace Game.Common;

/// <summary>
/// Passes presses, clicks and the like on its node to plain callbacks, which get the node. All callbacks can be removed at once,
/// for nodes that go back to a pool.
/// </summary>
public sealed class CustomPointerClick : Component
{
    public Action<GameObject>? onDown { get; set; }

    public Action<GameObject>? onUp { get; set; }

    public Action<GameObject>? onClick { get; set; }

    public Action<GameObject>? onEnter { get; set; }

    public Action<GameObject>? onExit { get; set; }

    /// <summary>The relay of a node, added when missing.</summary>
    public static CustomPointerClick Get(GameObject go) => go.GetOrAdd<CustomPointerClick>();

    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.Down, _ => onDown.Run(Node))
            .On(PointerKind.Up, _ => onUp.Run(Node))
            .On(PointerKind.Click, _ => onClick.Run(Node))
            .On(PointerKind.Enter, _ => onEnter.Run(Node))
            .On(PointerKind.Exit, _ => onExit.Run(Node));

    public void ClearAllLister() => onDown = onUp = onClick = onEnter = onExit = null;
}
