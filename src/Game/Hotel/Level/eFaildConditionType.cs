namespace Game.Hotel;

/// <summary>
/// The mishaps that can lose a level at once: goods thrown away, an order missed, a guest who left without a room.
/// </summary>
public enum eFaildConditionType
{
    None,
    Drop,
    MissOrder,
    MissGuest,
}
