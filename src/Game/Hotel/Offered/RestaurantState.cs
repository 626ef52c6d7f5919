namespace Game.Hotel;

/// <summary>How far a hotel of the world map has come.</summary>
public enum RestaurantState
{
    Locked = 0,
    Unlocked = 1,
    HasNewUnlockItem = 2,
    All3Star = 3,
}
