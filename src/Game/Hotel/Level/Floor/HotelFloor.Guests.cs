using Game.Config.Hotel;

namespace Game.Hotel;

// The guests in the hotel.
public sealed partial class HotelFloor
{
    /// <summary>The kinds of special guest.</summary>
    public const int SofaGuestType = 0;
    public const int LoverGuestType = 1;

    /// <summary>The group of guests whose looks the slot players have, whatever group their level names.</summary>
    public const int SlotPlayersGroup = 502;

    /// <summary>In the order of their arrival.</summary>
    public List<Guest> AllGuestsInMap { get; } = [];

    /// <summary>The guest whom the next tap on a free room sends there.</summary>
    public Guest? SelectGuest { get; private set; }

    public Guest? GetGuestByID(int id) => AllGuestsInMap.Find(guest => guest.ID == id);

    public Guest CreateGuest(int id, HotelTimelineConfig timeline, bool IsDrive = false)
    {
        var looks =
            timeline.SlotCount > 0 && Tables.GetGuestGroupConfigById(SlotPlayersGroup) is not null
                ? SlotPlayersGroup
                : timeline.GroupId;
        var guest = Admit(new Guest(this, timeline, IsDrive && CarStop is { IsUnlock: true }), id, looks);
        if (timeline.IsVip)
            LevelCollection.VipGuestAppearCount++;
        // A lesson's guest may begin in a room.
        if (GetComponentByAreaID(timeline.BornType) is RoomComponent { SomeOne: null } room)
            room.GuestIn(guest, isSetIn: true);
        else
            guest.EnterHotel();
        return guest;
    }

    public Guest CreateGuest(int id, SpecialTimelineConfig specialTimeline)
    {
        var guest = Admit(new Guest(this, specialTimeline), id, specialTimeline.GroupId);
        guest.SetPoint(Layout.GetKeyPoint(eScenePointType.GuestEnter));
        // A guest of any other kind stays at the entrance.
        if (specialTimeline.GuestType == LoverGuestType)
            guest.EnterToLoverZone();
        else if (specialTimeline.GuestType == SofaGuestType)
            guest.EnterToRestZone();
        return guest;
    }

    public void TriggerGuestLeaveRoom(int guestId) => GetGuestByID(guestId)?.TriggerLeaveRoom();

    public void TriggerGuestCallService(int guestId) => GetGuestByID(guestId)?.TriggerCallService();

    /// <summary>Makes room: the first guest who wants nothing more checks out. False when there is none.</summary>
    public bool OneNoServiceGuestLeaveRoom()
    {
        var idle = AllGuestsInMap.Find(static guest => guest is { Status: GuestServiceState.InRoom, IsRemainServices: false });
        idle?.TriggerLeaveRoom();
        return idle is not null;
    }

    public bool HasNeedResetPatience() => AllGuestsInMap.Exists(static guest => guest.IsTimeStart);

    public void ResetPatienceAndSmile() => AllGuestsInMap.ForEach(static guest => guest.ResetTimeAndSmile());

    public void AllGuestsForceToExit()
    {
        while (AllGuestsInMap is [.., var last])
            last.Exit();
    }

    /// <summary>Marks the rooms where the guest may go. If rooms were marked already, the free ones also jump.</summary>
    public void ShowRoomCanUse(Guest guest)
    {
        SelectGuest = guest;
        rooms.ForEach(static room => room.ShowCanUse());
    }

    public void HideRoomCanUse()
    {
        SelectGuest = null;
        rooms.ForEach(static room => room.HideCanUse());
    }

    internal void GuestExit(Guest guest)
    {
        AllGuestsInMap.Remove(guest);
        if (SelectGuest == guest)
            HideRoomCanUse();
        LevelCollection.OnGuestExit(guest);
    }

    private Guest Admit(Guest guest, int id, int looks)
    {
        while (GetGuestByID(id) is not null)
            id = LevelCollection.TakeGuestId();
        guest.ID = id;
        guest.AvatarName = GuestManager.GetGuestAvatar(looks, removeDuplicate: true);
        AllGuestsInMap.Add(guest);
        LevelCollection.OnGuestEnter(guest);
        return guest;
    }
}
