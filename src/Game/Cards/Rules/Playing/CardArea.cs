namespace Game.Cards.Rules;

/// <summary>The part of the layout from one x to another.</summary>
internal readonly record struct CardArea(float Left, float Right)
{
    public bool Holds(Card card) => card.Data.LocalPos.X >= Left && card.Data.LocalPos.X <= Right;
}
