using Engine;
using Game.Common;

namespace Game.Rooms.Decorating;

/// <summary>Something beside the bubbles that they must not cover.</summary>
public sealed class UIBubbleIcon(int id, GameObject node) : UIGameObjectWrapper(node), IFDGNode
{
    private readonly GameObject node = node;

    public int Id => id;

    public float Size => node.Size.Y;

    public bool IsPin => true;

    public Vector2 GetPosition() => node.Position;
}
