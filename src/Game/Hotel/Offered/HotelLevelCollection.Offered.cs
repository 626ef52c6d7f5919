using System.Diagnostics;
using Engine.Drawing;
using static Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelLevelCollection
{
    /// <summary>Each reading takes a number.</summary>
    // Hidden from the debugger, which would use a number up by reading.
    [DebuggerBrowsable(DebuggerBrowsableState.Never)]
    public int UseNewGuestId => TakeGuestId();

    public int CurNewGuestId => nextGuestId;

    public void ReSetNewGuestId() => nextGuestId = FirstGuestId;

    public List<Guest> CurrentSpecialGuests => CurrentGuestList.FindAll(static guest => guest.IsSpecialGuest);

    public IReadOnlyList<Guest> GetSpecialServiceGuestList(int toolId) => specialServiceLists.GetValueOrDefault(toolId) ?? [];

    public Sprite? GetMainObjectiveSprite() => HotelUtils.GetMainObjectiveSprite(CompleteCondition);

    public void SetGuestRoomTypeList(List<int> guestRoomTypeList)
    {
        int[] types = [.. guestRoomTypeList];
        GuestRoomTypeList.Clear();
        GuestRoomTypeList.AddRange(types);
    }

    /// <summary>Tells the statistics of the level as it stands. The game itself does so once, at its end.</summary>
    public void SendLevelInfoBI() => (Host as HotelLevelHost)?.SendLevelInfoBI(this);

    /// <summary>Kept for callers: its host listens for it, and lets go when the hotel is left.</summary>
    public void Dispose() { }

    public void OnGuestArrivedReception(Guest guest, GuestServiceState guestServiceState)
    {
        if (guestServiceState is GoToCheckIn or LeaveRoom)
            OnGuestArrivedReception(guest);
    }

    public void OnGuestLeaveReception(int guestId, GuestServiceState guestServiceState)
    {
        if (floor.GetGuestByID(guestId) is not { } guest)
            return;
        if (guestServiceState is DoneCheckIn or DoneCheckOut)
            OnGuestLeaveReception(guest);
        else if (floor.SelectGuest == guest)
            floor.HideRoomCanUse();
    }

    public void OnGuestArrivedFountain(Guest guest) => floor.Fountain?.TryAddGuest(guest);

    public void OnGuestExitFountain(Guest guest) => floor.Fountain?.RemoveGuest(guest);

    public void OnGuestArrivedStage(Guest guest) => floor.Stage?.TryAddGuest(guest);

    public void OnGuestExitStage(Guest guest) => floor.Stage?.RemoveGuest(guest);

    // Kept for callers: nothing follows from these three.

    public void OnGuestArrivedVending(Guest guest) { }

    public void OnGuestExitVending(Guest guest) { }

    public void FinishService(int level) { }

    public void AddSpecialServiceGuestList(int toolId, Guest guest)
    {
        specialServiceLists.TryAdd(toolId, []);
        specialServiceLists[toolId].Add(guest);
    }

    public void DelSpecialServiceGuestList(int toolId, Guest guest) =>
        specialServiceLists.GetValueOrDefault(toolId)?.Remove(guest);

    // The same counts as the game's own, for callers who name the guest always or never.

    public void AddVipCheck(Guest guest) => AddVipCheck();

    public void AddGoldOrderNum(Guest guest) => AddGoldOrderNum();

    public void AddEasterEggCnt() => EasterEggCount++;

    public void AddSakuraCoin() => SakuraCoinCount++;
}
