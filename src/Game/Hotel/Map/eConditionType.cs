namespace Game.Hotel;

/// <summary>The kinds of goals of a hotel level.</summary>
public enum eConditionType
{
    None,
    Money,
    Like,
    Satisfaction,
    MatchRoom,
}
