namespace Game.Rooms.Decorating;

/// <summary>A round marker that <see cref="BubbleFDG"/> keeps apart from the others.</summary>
public interface IFDGNode
{
    int Id { get; }

    /// <summary>Its diameter.</summary>
    float Size { get; }

    /// <summary>True when it stays in its place and only pushes the others.</summary>
    bool IsPin { get; }

    Vector2 GetPosition();
}
