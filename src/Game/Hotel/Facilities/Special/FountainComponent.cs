namespace Game.Hotel;

/// <summary>
/// Cools the hot guests on its rim, for a while after each start. It earns nothing, but these guests check in only after it.
/// </summary>
public sealed class FountainComponent(HotelFloor floor, HotelComponentData data)
    : TimedGatheringComponent(floor, data, GuestServiceState.NeedFountainCooling)
{
    public eFountainStatus Status => (eFountainStatus)Phase;

    public float ServiceTime => TimeLast;

    public float RemainServiceTime => RemainRunTime;

    protected override void Entertain(Guest guest, float dt) => guest.Cooling(dt);
}
