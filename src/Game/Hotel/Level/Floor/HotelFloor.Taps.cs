namespace Game.Hotel;

// Finds the facility for a tap.
public sealed partial class HotelFloor
{
    // The facility that was tapped last, for a double tap.
    private (HotelBaseComponent? Facility, double Time) lastTap;

    public bool AllowClickDesk { get; private set; } = true;

    public bool AllowDoubleClickDesk { get; private set; } = true;

    /// <summary>Set by a lesson: whether an area takes no taps.</summary>
    public Func<int, bool>? IsAreaIdInBlackList { get; set; }

    public void SetAllowClickDesk(bool value) => AllowClickDesk = value;

    public void SetAllowDoubleClickDesk(bool value) => AllowDoubleClickDesk = value;

    public void ResetByGame()
    {
        AllowClickDesk = true;
        AllowDoubleClickDesk = true;
        lastTap = default;
    }

    public bool Tap(HotelBaseComponent facility, bool force = false) => Tap([facility.BaseAreaId], force);

    /// <summary>
    /// Passes a tap on to one of the areas that it hit, the nearest first. <paramref name="force"/> is for taps on a lesson's
    /// mask. False when it hit none, or taps do not count now.
    /// </summary>
    public bool Tap(IEnumerable<int> areaIds, bool force = false)
    {
        if (!force && (IsPause || !AllowClickDesk))
            return false;
        var hits = areaIds
            .Where(id => IsAreaIdInBlackList is null || !IsAreaIdInBlackList(id))
            .Select(GetComponentByAreaID)
            .OfType<HotelBaseComponent>()
            .ToList();
        if (hits.Count == 0)
            return false;

        var mayBeDouble = AllowDoubleClickDesk && Clock.Now - lastTap.Time <= GameCommonConst.C_ClickDeltaTimeDuration;
        var tappedBefore = mayBeDouble ? lastTap.Facility : null;
        lastTap = default;
        var taker = PassOn(hits, tappedBefore);
        Guide(HotelGGEventTypeEnum.TouchArea, taker.BaseAreaId);
        return true;
    }

    // Of the game's own facilities the nearest takes the tap: that is the last case. A partner's may also claim a tap from behind
    // another, or a double one.
    private HotelBaseComponent PassOn(List<HotelBaseComponent> hits, HotelBaseComponent? tappedBefore)
    {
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
        var nearest = hits[0];
        lastTap = (nearest, Clock.Now);
        nearest.OnBtnClick();
        return nearest;
    }
}
