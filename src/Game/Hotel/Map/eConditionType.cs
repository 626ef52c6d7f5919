namespace Game.Hotel;

/// <summary>What a hotel level asks for.</summary>
public enum eConditionType
{
    None,
    Money,
    Like,
    Satisfaction,
    MatchRoom,
}
