namespace Engine.Input;

/// <summary>Lets a node catch pointer events of the kinds it has listeners for. Use <c>node.Listen()</c>.</summary>
public sealed class PointerListener : Component
{
    private readonly Action<PointerEvent>?[] handlers = new Action<PointerEvent>?[Enum.GetValues<PointerKind>().Length];

    /// <summary>Adds a listener for one kind.</summary>
    public PointerListener On(PointerKind kind, Action<PointerEvent> handler)
    {
        handlers[(int)kind] += handler;
        IsListening = true;
        return this;
    }

    /// <summary>Removes a listener.</summary>
    public void Off(PointerKind kind, Action<PointerEvent> handler)
    {
        handlers[(int)kind] -= handler;
        IsListening = Array.Exists(handlers, static left => left is not null);
    }

    internal bool IsListening { get; private set; }

    internal Action<PointerEvent>? For(PointerKind kind) => handlers[(int)kind];

    /// <summary>Whoever hears of one part of a drag takes it whole; the same holds for coming and leaving.</summary>
    internal bool Handles(PointerKind kind) => kind switch
    {
        PointerKind.BeginDrag => For(kind) is not null || For(PointerKind.Drag) is not null || For(PointerKind.EndDrag) is not null,
        PointerKind.Enter => For(kind) is not null || For(PointerKind.Exit) is not null,
        _ => For(kind) is not null,
    };
}
