namespace Game.Hotel;

/// <summary>A facility that serves all its guests at once. It takes guests in the state <paramref name="admits"/>.</summary>
public abstract class GatheringComponent(HotelFloor floor, HotelComponentData data, GuestServiceState admits)
    : HotelBaseComponent(floor, data),
        ITakesGuests
{
    public List<Guest> GuestsList { get; } = [];

    public virtual bool TryAddGuest(Guest? guest)
    {
        if (guest?.Status != admits)
            return false;
        GuestsList.Add(guest);
        return true;
    }

    public bool RemoveGuest(Guest? guest) => guest is not null && GuestsList.Remove(guest);

    public override void Reset()
    {
        base.Reset();
        GuestsList.Clear();
    }
}
