namespace Game.Hotel;

/// <summary>The state of a guest room; <see cref="None"/> while its guest enjoys an order.</summary>
public enum eRoomStatus
{
    None,
    Free,
    Used,
    Help,
    Dirty,
}
