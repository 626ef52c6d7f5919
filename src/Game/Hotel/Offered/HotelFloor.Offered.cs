namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelFloor
{
    // The facility that was tapped last, for a double tap.
    private (HotelBaseComponent? Facility, double Time) lastTap;

    public bool AllowDoubleClickDesk { get; private set; } = true;

    public StageComponent? Stage => Last<StageComponent>();

    public void ResetPatience() => AllGuestsInMap.ForEach(static guest => guest.ResetTime());

    public void SetAllowDoubleClickDesk(bool value) => AllowDoubleClickDesk = value;

    // Gives the tap to a facility that wants it from behind a nearer one, or as a double tap. None of the game's own does: null
    // leaves it to the nearest.
    private HotelBaseComponent? Claim(List<HotelBaseComponent> hits)
    {
        var mayBeDouble = AllowDoubleClickDesk && Clock.Now - lastTap.Time <= GameCommonConst.C_ClickDeltaTimeDuration;
        var tappedBefore = mayBeDouble ? lastTap.Facility : null;
        lastTap = default;
        if (hits.Find(static hit => hit.Precheck_OnBtnClick()) is { } taker)
        {
            taker.OnBtnClick();
            return taker;
        }
        if (hits.Find(hit => hit == tappedBefore && hit.Precheck_OnDoubleClick()) is { } twiceHit)
        {
            twiceHit.OnDoubleClick();
            return twiceHit;
        }
        lastTap = (hits[0], Clock.Now);
        return null;
    }
}
