namespace Game.Hotel;

/// <summary>A hand of the waiter.</summary>
public enum HandType
{
    LeftHand,
    RithtHand,
    AnyOne,
}
