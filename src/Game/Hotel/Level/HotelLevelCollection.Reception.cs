using static Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// The guests at the desks, and the room that a newcomer asks for.
public sealed partial class HotelLevelCollection
{
    /// <summary>
    /// For one kind of room: how many can be had now, how many now or soon, and how many guests for it are still expected.
    /// </summary>
    public sealed record RoomNumberInfo(int RoomType, int UseableNow, int TobeUseable, int RemainInTimeline);

    private const float GreetingDelay = 0.1f;
    private const float CheckOutGap = 0.3f;

    // In the order of their arrival, whichever desk they are at.
    private readonly List<Guest> receptionGuests = [];

    // The rooms that were tapped before the guest's check-in was done.
    private readonly Dictionary<Guest, RoomComponent> earlyRooms = [];

    /// <summary>One desk and one line serve both check-in and check-out.</summary>
    public bool IsCheckInReception { get; set; } = floor.Layout.HasKeyPoint(eScenePointType.ReceptionCheck);

    public HotelBaseComponent? CheckInDesk => floor.Reception ?? floor.GetComponentByName(HotelReceptionComponent.In);

    /// <summary>How often the receptionist is still to serve somebody at the check-in desk.</summary>
    public int CheckInErrands => CheckInDesk is { } desk ? floor.Receptionist.WorkContainer?.CountErrandsTo(desk) ?? 0 : 0;

    /// <summary>False for a moment after each check-out.</summary>
    public bool canCheckOut { get; set; } = true;

    /// <summary>The rooms that the guests still to come were planned for.</summary>
    public List<int> GuestRoomTypeList { get; set; } = [];

    public int CheckInQueueCount => receptionGuests.Count(ComesIn);

    public void OnGuestArrivedReception(Guest guest)
    {
        if (ComesIn(guest))
            ChangeRemainGuestCount(-1, TriggerChange: true);
        receptionGuests.Add(guest);
        SizeTimers();
        BeginWait(guest);
    }

    public void OnGuestLeaveReception(Guest guest)
    {
        if (floor.SelectGuest == guest)
            floor.HideRoomCanUse();
        if (!receptionGuests.Remove(guest))
            return;
        guest.UseMiniTimer = false;
        SizeTimers();
    }

    public eCanWorkReason CanCheckIn() => CanServe(receptionGuests.Find(ComesIn));

    public eCanWorkReason CanCheckOut() => CanServe(receptionGuests.Find(GoesOut));

    public eCanWorkReason CanCheckInOrOut() => CanServe(receptionGuests.FirstOrDefault());

    public void CheckIn()
    {
        if (receptionGuests.Find(ComesIn) is not { } newcomer)
            return;
        floor.ShowRoomCanUse(newcomer);
        newcomer.Pose("talk");
        floor.Receptionist.Gesture("talk");
        floor.Guide(HotelGGEventTypeEnum.Checkin, newcomer.ID);
        if (earlyRooms.Remove(newcomer, out var room) && room.CanBeBooked)
            room.OnBtnClick(doScale: false);
    }

    /// <summary>
    /// A quick player taps the desk and the room in one go. The rooms are for those whose turn she has ordered, in the order of the
    /// line; when each of them has one, the last is corrected.
    /// </summary>
    public void KeepEarlyRoom(RoomComponent room)
    {
        // Who still walks up to the desk may be there before the receptionist.
        var ordered = receptionGuests
            .Union(floor.AllGuestsInMap.Where(static guest => guest.Status == GoToCheckIn))
            .Where(guest => IsCheckInReception || ComesIn(guest))
            .Take(CheckInErrands)
            .Where(ComesIn)
            .ToList();
        if (ordered.Exists(guest => earlyRooms.GetValueOrDefault(guest) == room))
            return;
        if ((ordered.Find(guest => !earlyRooms.ContainsKey(guest)) ?? ordered.LastOrDefault()) is { } guest)
            earlyRooms[guest] = room;
    }

    public void ForgetEarlyRooms() => earlyRooms.Clear();

    public void CheckOut()
    {
        if (!canCheckOut || !receptionGuests.Exists(GoesOut))
            return;
        canCheckOut = false;
        floor.Clock.After(CheckOutGap, () => canCheckOut = true);
        if (receptionGuests.Find(static guest => guest.Status == WaitCheckOut) is not { } payer)
            return;
        floor.Receptionist.Gesture("talk");
        payer.DoService();
    }

    public void CheckInOrOut()
    {
        if (receptionGuests is [{ Status: WaitCheckOut }, ..])
            CheckOut();
        else if (receptionGuests is [{ Status: WaitCheckIn }, ..])
            CheckIn();
    }

    /// <summary>Changes a guest's wish to a kind of room that is free or will soon be.</summary>
    public int GetRecommendRoomType(int wanted)
    {
        if (IsUseTimelineConfig || GuestRoomTypeList.Count == 0)
            return wanted;
        // Shuffled, because the first of several equal ones is chosen.
        var kinds = floor.Dice.RandomSortList(CalculateRoomInfo().Values);
        var chosen = Most(static kind => kind.UseableNow)
            ?? Most(static kind => kind.TobeUseable)
            ?? Most(static kind => kind.RemainInTimeline)
            ?? wanted;
        GuestRoomTypeList.Remove(chosen);
        return chosen;

        int? Most(Func<RoomNumberInfo, int> count) => kinds.Where(kind => count(kind) > 0).MaxBy(count)?.RoomType;
    }

    public Dictionary<int, RoomNumberInfo> CalculateRoomInfo() =>
        floor
            .GetAllRooms()
            .Where(static room => room.IsUnlock)
            .GroupBy(static room => room.ToolId)
            .ToDictionary(static rooms => rooms.Key, CountRooms);

    // Not served yet. A guest who is moving up in the line shows its wish when it stands.
    private static void BeginWait(Guest guest) => guest.DelayedCall(GreetingDelay, () =>
        {
            if (guest.IsMoveing)
                BeginWait(guest);
            else
                guest.DoService();
        });

    private static bool ComesIn(Guest guest) => guest.Status is GoToCheckIn or WaitCheckIn;

    private static bool GoesOut(Guest guest) => !ComesIn(guest);

    private static eCanWorkReason CanServe(Guest? first) =>
        first is null ? eCanWorkReason.NoGuest
        : first.IsMoveing ? eCanWorkReason.GuestIsMoveing
        : eCanWorkReason.OK;

    private RoomNumberInfo CountRooms(IGrouping<int, RoomComponent> rooms)
    {
        var expected = GuestRoomTypeList.Count(type => type == rooms.Key);
        var ready = rooms.Count(static room => room.Status is eRoomStatus.Free or eRoomStatus.Dirty);
        var askedFor = receptionGuests.Count(guest => guest.Status == WaitCheckIn && guest.TimelineInfo?.RoomType == rooms.Key);
        var soonEmpty = rooms.Count(static room => room.SomeOne is { Status: InRoom, IsRemainServices: false });
        var now = ready - askedFor;
        var soon = now + soonEmpty;
        return new RoomNumberInfo(rooms.Key, Math.Clamp(now, 0, expected), Math.Clamp(soon, 0, expected), expected);
    }

    // Only the first guest of each line shows the wish.
    private void SizeTimers()
    {
        foreach (var guest in receptionGuests)
        {
            var first = receptionGuests.Find(other => IsCheckInReception || ComesIn(other) == ComesIn(guest));
            guest.UseMiniTimer = guest != first;
        }
    }
}
