using System.Collections;
using System.Diagnostics;
using Engine.Drawing;
using Game.Frame;
using static Game.Hotel.GuestServiceState;
using Lesson = Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Hotel;

public sealed partial class HotelLevelCollection
{
    /// <summary>Each reading takes a number.</summary>
    // Hidden from the debugger, which would use a number up by reading.
    [DebuggerBrowsable(DebuggerBrowsableState.Never)]
    public int UseNewGuestId => TakeGuestId();

    public void ReSetNewGuestId() => CurNewGuestId = FirstGuestId;

    public List<Guest> CurrentSpecialGuests => CurrentGuestList.FindAll(static guest => guest.IsSpecialGuest);

    public List<Guest> GetSpecialServiceGuestList(int toolId) => specialServiceLists.GetValueOrDefault(toolId) ?? [];

    public Sprite? GetMainObjectiveSprite() => HotelUtils.GetMainObjectiveSprite(CompleteCondition);

    public void SetGuestRoomTypeList(List<int> guestRoomTypeList)
    {
        int[] types = [.. guestRoomTypeList];
        GuestRoomTypeList.Clear();
        GuestRoomTypeList.AddRange(types);
    }

    /// <summary>Tells the statistics of the level as it stands. The game itself does so once, at its end.</summary>
    public void SendLevelInfoBI() => (Host as HotelLevelHost)?.SendLevelInfoBI(this);

    /// <summary>Adds a listener that goes with the level's own. A level without the running game around it hears nothing.</summary>
    public void AddEvent(string key, Action<BaseEvent> callback) => (Host as HotelLevelHost)?.Events.Add(key, callback);

    /// <summary>From now on the level hears nothing. Its host does the same when the hotel is left.</summary>
    public void RemoveEvents() => (Host as HotelLevelHost)?.Events.RemoveAll();

    public void Dispose() => RemoveEvents();

    // The guests whose order of each kind came last, and whether the lessons have heard of the kind in this level.

    public Guest? GoldOrderGuest
    {
        get => LastCall(Lesson.GoldOrder);
        set => lastCalls[Lesson.GoldOrder] = value;
    }

    public Guest? LevelRushOrderGuest
    {
        get => LastCall(Lesson.LevelRushOrder);
        set => lastCalls[Lesson.LevelRushOrder] = value;
    }

    public Guest? CurCallVipGuest
    {
        get => LastCall(Lesson.VIPGusetArrivedCheckin);
        set => lastCalls[Lesson.VIPGusetArrivedCheckin] = value;
    }

    public Guest? CallSlotGuest
    {
        get => LastCall(Lesson.CallSlotService);
        set => lastCalls[Lesson.CallSlotService] = value;
    }

    public bool SentGoldOrderGuideEvent
    {
        get => toldCalls.Contains(Lesson.GoldOrder);
        set => SetTold(Lesson.GoldOrder, value);
    }

    public bool SentVipCheckGuideEvent
    {
        get => toldCalls.Contains(Lesson.VIPGusetArrivedCheckin);
        set => SetTold(Lesson.VIPGusetArrivedCheckin, value);
    }

    public bool SentMoreCoinGuideEvent
    {
        get => toldCalls.Contains(Lesson.MoreCoinOrderShow);
        set => SetTold(Lesson.MoreCoinOrderShow, value);
    }

    public bool SentLevelRushOrderGuideEvent
    {
        get => toldCalls.Contains(Lesson.LevelRushOrder);
        set => SetTold(Lesson.LevelRushOrder, value);
    }

    public bool SentVendingOrderGuideEvent
    {
        get => toldCalls.Contains(Lesson.CallVendorService);
        set => SetTold(Lesson.CallVendorService, value);
    }

    public bool SentLoverOrderGuideEvent
    {
        get => toldCalls.Contains(Lesson.LoverCallService);
        set => SetTold(Lesson.LoverCallService, value);
    }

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

    /// <summary>A routine: after a moment, and once the guest stands, it shows its wish.</summary>
    public IEnumerator DoReceptionService(Guest guest)
    {
        BeginWait(guest);
        yield break;
    }

    public void ChangeIdle() => floor.Receptionist.ChangeAnimation("idle");

    /// <summary>A routine: the staff cheer, or hang their heads.</summary>
    public IEnumerator EmployeePlayEndAnimation(bool isLevelPass)
    {
        AllowTaps(false);
        floor.Waiter.PlayEnd(isLevelPass);
        floor.Receptionist.PlayEnd(isLevelPass);
        yield break;
    }

    public void OnGuestArrivedFountain(Guest guest) => floor.Fountain?.TryAddGuest(guest);

    public void OnGuestExitFountain(Guest guest) => floor.Fountain?.RemoveGuest(guest);

    public void OnGuestArrivedStage(Guest guest) => floor.Stage?.TryAddGuest(guest);

    public void OnGuestExitStage(Guest guest) => floor.Stage?.RemoveGuest(guest);

    // Nothing follows from these.

    public void OnGuestEnter(BaseEvent evt) { }

    public void OnGuestArrivedRestZone(BaseEvent evt) { }

    public void OnGuestCallSpecialService(BaseEvent evt) { }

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

    private void SetTold(Lesson kind, bool told)
    {
        if (told)
            toldCalls.Add(kind);
        else
            toldCalls.Remove(kind);
    }
}
