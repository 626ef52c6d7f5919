namespace Game.Cards.Rules;

/// <summary>What a player can buy within a level.</summary>
public enum CardAid
{
    Undo,
    WildCard,
    FiveCards,
}
