namespace Game.Cards.Rules;

/// <summary>A card's turned and scaled rectangle.</summary>
public readonly struct CardBox
{
    private readonly float halfWidth;
    private readonly float halfHeight;

    public CardBox(CardData card)
    {
        Middle = new Vector2(card.LocalPos.X, card.LocalPos.Y);
        var (sin, cos) = MathF.SinCos(card.LocalEuler.Z * MathF.PI / 180);
        Across = new Vector2(cos, sin);
        Up = new Vector2(-sin, cos);
        var scale = card.Kind.Scale;
        halfWidth = CardPassDefine.CardWidth / 2 * scale;
        halfHeight = CardPassDefine.CardHeight / 2 * scale;
    }

    public Vector2 Middle { get; }

    /// <summary>The direction of its upper edge, to the right.</summary>
    public Vector2 Across { get; }

    /// <summary>The direction of its left edge, upwards.</summary>
    public Vector2 Up { get; }

    /// <summary>How far it reaches from its middle in a direction.</summary>
    public float Reach(Vector2 direction) =>
        halfWidth * MathF.Abs(Vector2.Dot(direction, Across)) + halfHeight * MathF.Abs(Vector2.Dot(direction, Up));

    /// <summary>Whether a point lies on it.</summary>
    public bool Holds(Vector2 point) =>
        MathF.Abs(Vector2.Dot(point - Middle, Across)) < halfWidth && MathF.Abs(Vector2.Dot(point - Middle, Up)) < halfHeight;

    /// <summary>Whether the boxes overlap by more than <paramref name="touch"/>: no side of either separates them.</summary>
    public bool Overlaps(in CardBox other, float touch)
    {
        var way = other.Middle - Middle;
        var reach = halfWidth + halfHeight + other.halfWidth + other.halfHeight;
        return way.LengthSquared() < reach * reach
            && !Separates(Across, way, other, touch)
            && !Separates(Up, way, other, touch)
            && !Separates(other.Across, way, other, touch)
            && !Separates(other.Up, way, other, touch);
    }

    // Seen in this direction, the middles are further apart than both boxes reach.
    private bool Separates(Vector2 direction, Vector2 way, in CardBox other, float touch) =>
        MathF.Abs(Vector2.Dot(way, direction)) > Reach(direction) + other.Reach(direction) - touch;
}
