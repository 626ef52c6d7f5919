namespace Game.Hotel;

// For the facilities of partners, which may want a tap that also hit a nearer one, or a double tap. Every tap on the floor asks here
// first; the game's own facilities leave it to the nearest.
public sealed partial class HotelFloor
{
    // The facility that was tapped last, for a double tap.
    private (HotelBaseComponent? Facility, double Time) lastTap;

    public bool AllowDoubleClickDesk { get; private set; } = true;

    public void SetAllowDoubleClickDesk(bool value) => AllowDoubleClickDesk = value;

    /// <summary>Gives the tap to a facility that wants it, and names that; null when none does.</summary>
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
