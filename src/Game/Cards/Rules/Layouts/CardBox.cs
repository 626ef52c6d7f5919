namespace Game.Cards.Rules;

/// <summary>A card's turned and scaled rectangle.</summary>
public readonly struct CardBox
{
    private readonly float x;
    private readonly float y;
    private readonly float cos;
    private readonly float sin;
    private readonly float halfWidth;
    private readonly float halfHeight;

    public CardBox(CardData card)
    {
        x = card.LocalPos.X;
        y = card.LocalPos.Y;
        (sin, cos) = MathF.SinCos(card.LocalEuler.Z * MathF.PI / 180);
        var scale = card.Kind.Scale;
        halfWidth = CardPassDefine.CardWidth / 2 * scale;
        halfHeight = CardPassDefine.CardHeight / 2 * scale;
    }

    /// <summary>Whether the boxes overlap by more than <paramref name="touch"/>: no side of either separates them.</summary>
    public bool Overlaps(in CardBox other, float touch)
    {
        var dx = other.x - x;
        var dy = other.y - y;
        var reach = halfWidth + halfHeight + other.halfWidth + other.halfHeight;
        return dx * dx + dy * dy < reach * reach
            && !Separates(cos, sin, dx, dy, halfWidth, other, touch)
            && !Separates(-sin, cos, dx, dy, halfHeight, other, touch)
            && !other.Separates(other.cos, other.sin, dx, dy, other.halfWidth, this, touch)
            && !other.Separates(-other.sin, other.cos, dx, dy, other.halfHeight, this, touch);
    }

    // Seen along one of this box's axes, the middles are further apart than both boxes reach.
    private bool Separates(float axisX, float axisY, float dx, float dy, float half, in CardBox other, float touch)
    {
        var otherHalf =
            other.halfWidth * MathF.Abs(axisX * other.cos + axisY * other.sin)
            + other.halfHeight * MathF.Abs(axisY * other.cos - axisX * other.sin);
        return MathF.Abs(dx * axisX + dy * axisY) > half + otherHalf - touch;
    }
}
