using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>
/// The table of a couple who stay for the whole level and ask for goods, a photograph or music. The one who came first is
/// served first, unless an employee brings what only the other one asks for.
/// </summary>
public sealed partial class LoverComponent(HotelFloor floor, HotelComponentData data)
    : HotelBaseComponent(floor, data),
        ITakesGuests
{
    private const float HeartsTime = 3;

    // The guest for whom the running work is: the other one may call meanwhile.
    private Guest? served;

    public List<Guest> Lovers { get; } = [];

    /// <summary>The guests by the waypoint of their seat.</summary>
    public Dictionary<int, Guest?> LoverSeatDic { get; } = [];

    /// <summary>Seconds for serving goods: as the table was when the hotel was entered. Upgrades do not change it until then.</summary>
    public float OriginalTimeCost { get; set; } = floor.GetService(data.toolCfg.Id)?.GetTimeCost() ?? 0;

    public HotelItemData? ItemOnTable { get; private set; }

    /// <summary>True for a while after each service: hearts rise over the table.</summary>
    public bool HasHearts { get; private set; }

    public Guest? CurServiceGuest => Lovers.Find(IsCalling);

    public bool IsNeedServiceNow => CurServiceGuest is not null;

    public override HotelItemData? CurNeedItem => CurServiceGuest?.NeedServiceItem;

    public override HotelServiceData? CurNeedTool => CurServiceGuest?.NeedServiceTool;

    public bool IsNeedPhotographNow => Asks(CurServiceGuest, SpecialServiceType.Photograph);

    public bool IsNeedMusicianNow => Asks(CurServiceGuest, SpecialServiceType.MusicalShow);

    /// <summary>Who waits for the musician, whatever the other one asks for.</summary>
    public Guest? ForMusic => Lovers.Find(static lover => Asks(lover, SpecialServiceType.MusicalShow));

    public override EmployeeType WorkerType => IsNeedPhotographNow ? EmployeeType.RECEPTIONIST : EmployeeType.WAITER;

    /// <summary>Leads the guest to a free seat; where there is none, the guest stays standing. False when no way leads there.</summary>
    public bool TryAddGuest(Guest guest)
    {
        var point = LoverSeatDic.FirstOrDefault(static seat => seat.Value is null).Key;
        if (point > 0)
        {
            var hasWay = guest.MoveTo(point, () =>
            {
                guest.TurnTo(Middle);
                guest.SitDown();
            });
            if (!hasWay)
                return false;
            LoverSeatDic[point] = guest;
        }
        Lovers.Add(guest);
        return true;
    }

    public bool RemoveGuest(Guest guest)
    {
        foreach (var seat in LoverSeatDic.Where(seat => seat.Value == guest).ToList())
            LoverSeatDic[seat.Key] = null;
        return Lovers.Remove(guest);
    }

    public void SetItemOnTable(HotelItemData item) => ItemOnTable = item;

    public void OnCalledMusician() => ForMusic?.DoService();

    /// <summary>Makes both happy for a moment; then the guest may order again.</summary>
    public void OnDoneService(Guest guest)
    {
        foreach (var lover in Lovers)
            lover.Gesture(lover.GetHappyAniName());
        if (Lovers.Contains(guest))
            guest.DelayedCall(Character.GestureTime, guest.SitDown);
        PlayServiceDoneEffect();
    }

    /// <summary>Hearts rise over the table and both guests for a while.</summary>
    public void PlayServiceDoneEffect()
    {
        HasHearts = true;
        // They keep their time however fast the game runs.
        var seconds = HeartsTime * Time.Scale;
        Floor.Clock.After(seconds, () => HasHearts = false);
        foreach (var lover in Lovers)
        {
            lover.SetLoverEffect(true);
            lover.DelayedCall(seconds, () => lover.SetLoverEffect(false));
        }
    }

    public override void Reset()
    {
        base.Reset();
        InitDataAndComponent();
    }

    public override eCanWorkReason WorkFor(Employee? worker)
    {
        if (FindServed(worker) is not null)
            return eCanWorkReason.OK;
        var reason = WorkForAnyone(worker);
        var isForOther = reason is eCanWorkReason.OK or eCanWorkReason.NotEnoughMaterial && worker?.EType != WorkerType;
        return isForOther ? eCanWorkReason.NoWork : reason;
    }

    /// <summary>Whether there is work here for what the employee carries, whoever it is.</summary>
    internal eCanWorkReason WorkForAnyone(Employee? worker)
    {
        if (Lovers.Count == 0)
            return eCanWorkReason.NoGuest;
        if (!IsNeedServiceNow || worker is null)
            return eCanWorkReason.NoWork;
        if (IsNeedMusicianNow)
            return eCanWorkReason.InviteMusician;
        // Of all services only the photograph is taken at the table.
        var isElsewhere = CurNeedTool is not null && !IsNeedPhotographNow;
        return isElsewhere ? eCanWorkReason.NoWork : CheckGoods(worker);
    }

    public override void PlayEmployeeWork(Employee? worker)
    {
        if (Asks(served, SpecialServiceType.Photograph))
            PlayPhotograph(worker ?? Worker);
        else
            base.PlayEmployeeWork(worker);
    }

    protected override void OnUpgrade() => InitDataAndComponent();

    protected override void WorkStart(Employee? worker)
    {
        base.WorkStart(worker);
        served = FindServed(worker) ?? CurServiceGuest;
        SetWorkTime(served);
        if (served?.NeedServiceItem is { } item)
            worker?.UseItem(item.Id);
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        if (IsCalling(served))
            served.DoService();
    }

    // Whom this employee can serve now, whatever the other one asks for: with the goods in his hands, or with her camera.
    private Guest? FindServed(Employee? worker) =>
        Lovers.Find(lover =>
            worker?.EType == EmployeeType.RECEPTIONIST
                ? Asks(lover, SpecialServiceType.Photograph)
                : IsCalling(lover) && lover.NeedServiceItem is { } item && worker?.HaveItem(item.Id) == true
        );

    // A photograph has a time of its own.
    private void SetWorkTime(Guest? guest) =>
        TimeCost = Asks(guest, SpecialServiceType.Photograph) ? guest.NeedServiceTool!.GetTimeCost() : OriginalTimeCost;

    private void InitDataAndComponent()
    {
        Lovers.Clear();
        served = null;
        ItemOnTable = null;
        HasHearts = false;
        foreach (var seat in new[] { eScenePointType.LoverPoint1, eScenePointType.LoverPoint2 }.Where(Floor.Layout.HasKeyPoint))
            LoverSeatDic[Floor.Layout.GetKeyPoint(seat)] = null;
    }

    private static bool IsCalling([NotNullWhen(true)] Guest? guest) => guest?.Status == GuestServiceState.CallLoverZoneService;

    private static bool Asks([NotNullWhen(true)] Guest? guest, SpecialServiceType service) =>
        IsCalling(guest) && guest.NeedServiceTool?.ServiceType == service;
}
