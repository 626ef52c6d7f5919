namespace Engine.Input;

/// <summary>Lets a node catch pointer events of the kinds it has listeners for. Use <c>node.Listen()</c>.</summary>
public sealed class PointerListener : Component
{
    private readonly Action<PointerEvent>?[] handlers = new Action<PointerEvent>?[Enum.GetValues<PointerKind>().Length];

    /// <summary>Adds a listener for one kind.</summary>
    public PointerListener On(PointerKind kind, Action<PointerEvent> handler) { handlers[(int)kind] += handler; return this; }

    /// <summary>Removes a listener.</summary>
    public void Off(PointerKind kind, Action<PointerEvent> handler) => handlers[(int)kind] -= handler;

    internal Action<PointerEvent>? For(PointerKind kind) => handlers[(int)kind];
}
