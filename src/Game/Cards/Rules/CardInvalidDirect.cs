namespace Game.Cards.Rules;

/// <summary>The side on which a padlock mask hides cards.</summary>
public enum CardInvalidDirect
{
    Left = 0,
    Right = 1,
}
