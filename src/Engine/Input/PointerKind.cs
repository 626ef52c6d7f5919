namespace Engine.Input;

/// <summary>Kinds of pointer events.</summary>
public enum PointerKind
{
    /// <summary>A press began.</summary>
    Down,

    /// <summary>A press ended, wherever the pointer is by then, or became the drag of another node.</summary>
    Up,

    /// <summary>Pressed and released over the same node, without a drag or long press that a node has handled.</summary>
    Click,

    /// <summary>The pointer came over the node.</summary>
    Enter,

    /// <summary>The pointer left the node.</summary>
    Exit,

    /// <summary>Held still for half a second.</summary>
    LongPress,

    /// <summary>The pressed pointer moved far enough to drag.</summary>
    BeginDrag,

    /// <summary>The pointer moved on during a drag.</summary>
    Drag,

    /// <summary>The drag ended.</summary>
    EndDrag,

    /// <summary>The wheel turned.</summary>
    Wheel,
}
