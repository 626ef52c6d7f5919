namespace Game.Cards.Rules;

/// <summary>The helps that a player can buy within a level.</summary>
public enum CardAid
{
    Undo,
    WildCard,
    FiveCards,
}
