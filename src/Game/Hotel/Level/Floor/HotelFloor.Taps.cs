namespace Game.Hotel;

// Finds the facility for a tap.
public sealed partial class HotelFloor
{
    public bool AllowClickDesk { get; private set; } = true;

    /// <summary>Set by a lesson: whether an area takes no taps.</summary>
    public Func<int, bool>? IsAreaIdInBlackList { get; set; }

    public void SetAllowClickDesk(bool value) => AllowClickDesk = value;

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
        // The nearest takes it, unless a partner's facility claims it.
        var taker = Claim(hits);
        if (taker is null)
        {
            taker = hits[0];
            taker.OnBtnClick();
        }
        Guide(HotelGGEventTypeEnum.TouchArea, taker.BaseAreaId);
        return true;
    }
}
