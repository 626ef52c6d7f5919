namespace Game.Rooms.Decorating;

/// <summary>A round marker that <see cref="BubbleFDG"/> keeps apart from the others.</summary>
public interface IFDGNode
{
    int Id { get; }

    /// <summary>Its diameter.</summary>
    float Size { get; }

    /// <summary>It stays where it is and only pushes.</summary>
    bool IsPin { get; }

    Vector2 GetPosition();
}
