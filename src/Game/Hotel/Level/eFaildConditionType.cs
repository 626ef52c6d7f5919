namespace Game.Hotel;

/// <summary>What can lose a level at once: goods thrown away, an order missed, a guest who left without a room.</summary>
public enum eFaildConditionType
{
    None,
    Drop,
    MissOrder,
    MissGuest,
}
