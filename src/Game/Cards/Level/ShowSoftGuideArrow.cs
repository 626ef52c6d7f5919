namespace Game.Cards.Level;

/// <summary>Whether an arrow bobs over a card that shines.</summary>
public enum ShowSoftGuideArrow
{
    Show = 1,
    Hide,
}
