namespace Game.Hotel;

/// <summary>
/// Cools the hot guests on its rim, for a while after each start. It earns nothing, but these guests check in only after it.
/// </summary>
public sealed class FountainComponent(HotelFloor floor, HotelComponentData data)
    : TimedGatheringComponent(floor, data, GuestServiceState.NeedFountainCooling)
{
    private float? serviceTime;

    public eFountainStatus Status => (eFountainStatus)Phase;

    /// <summary>As it was when the map was opened: an upgrade since then lengthens it the next time.</summary>
    public float ServiceTime => serviceTime ?? TimeLast;

    public float RemainServiceTime => RemainRunTime;

    protected override float RunTime => ServiceTime;

    public override bool TryAddGuest(Guest? guest)
    {
        if (!base.TryAddGuest(guest))
            return false;
        // Drawn behind those who walk past.
        guest!.Place(guest.Position, guest.Layer - 1);
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        serviceTime ??= TimeLast;
    }

    protected override void Entertain(Guest guest, float dt) => guest.Cooling(dt);
}
