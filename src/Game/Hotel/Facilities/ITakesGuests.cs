namespace Game.Hotel;

/// <summary>A facility that keeps a list of the guests at it.</summary>
public interface ITakesGuests
{
    bool TryAddGuest(Guest guest);

    bool RemoveGuest(Guest guest);
}
