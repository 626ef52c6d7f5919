using Engine;
using Engine.Input;

namespace Game.UI;

/// <summary>Tells partners of clicks on a node. The game itself listens with <c>node.Listen()</c>.</summary>
public sealed class UIClickListener : Component
{
    public delegate void VoidDelegate(GameObject go);

    public VoidDelegate? onClick { get; set; }

    public static UIClickListener Get(GameObject go) => go.GetOrAdd<UIClickListener>();

    protected override void Awake() => Node.Listen().On(PointerKind.Click, _ => onClick?.Invoke(Node));

    protected override void OnDestroy() => onClick = null;
}
