namespace Game.Hotel;

/// <summary>
/// The meaning of the value with which a world lesson is asked for: nothing, a hotel level, a map, or a place in a room.
/// </summary>
public enum HotelWorldCondition
{
    /// <summary>The lesson begins with any value; the one in its row is not compared.</summary>
    None = 0,

    ArrivedLevel = 1,
    PassMap = 2,
    UnlockDecoNode = 3,
}
