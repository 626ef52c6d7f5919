using Engine;
using Game.Frame;

namespace Game.Hotel;

/// <summary>A guest room: booked by a tap, served when its guest calls, dirty when the guest has left.</summary>
public sealed partial class RoomComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public eRoomStatus Status { get; set; } = eRoomStatus.Free;

    public Guest? SomeOne { get; set; }

    public HotSpringComponent? TheHotSpring { get; set; }

    /// <summary>From the booking until the guest calls or leaves.</summary>
    public bool IsDoorClosed => Status == eRoomStatus.Used;

    /// <summary>
    /// Whether the room is marked for the selected guest: true as free, false as taken. Null without a mark, as when its state has
    /// changed since.
    /// </summary>
    public bool? CanUse { get; private set; }

    /// <summary>Free, and open already.</summary>
    public bool CanBeBooked => IsUnlock && IsFree();

    /// <summary>The selected guest asked for a room of this kind, or the kind does not count yet.</summary>
    public bool IsAskedFor =>
        !LevelCollection.IsEnableMatchRoom || Floor.SelectGuest?.TimelineInfo is not { } wishes || wishes.RoomType == ToolId;

    public override HotelItemData? CurNeedItem =>
        Status switch
        {
            eRoomStatus.Help => SomeOne?.NeedServiceItem,
            eRoomStatus.Dirty => ItemNeed.FirstOrDefault(),
            // For scripts: the game serves a bather at the spring.
            _ => TheHotSpring?.CurNeedItem,
        };

    public override bool IsServedFromAside => Status == eRoomStatus.Help;

    public bool IsFree() => Status == eRoomStatus.Free;

    public void SetStatus(eRoomStatus status)
    {
        Status = status;
        HideCanUse();
    }

    /// <summary>Marks the room as free or taken. If it was marked as free already, it also jumps.</summary>
    public void ShowCanUse()
    {
        if (CanUse == true)
            PlayHint();
        CanUse = IsUnlock ? IsFree() : null;
    }

    public void HideCanUse() => CanUse = null;

    public void SetHotSpring(HotSpringComponent hotSpring) => TheHotSpring = hotSpring;

    public override void Reset()
    {
        base.Reset();
        SomeOne = null;
        SetStatus(eRoomStatus.Free);
    }

    /// <summary>The guest walks here or, with <paramref name="isSetIn"/>, is in the room at once.</summary>
    public void GuestIn(Guest guest, bool isSetIn)
    {
        SomeOne = guest;
        SetStatus(eRoomStatus.Used);
        if (isSetIn)
            guest.SetInRoom(this);
        else
            guest.GoToRoom(this);
    }

    public void LeaveRoom()
    {
        SomeOne = null;
        SetStatus(eRoomStatus.Dirty);
        IsResting = false;
    }

    /// <summary>The room is free at once; its stars may come later.</summary>
    public void CleanOver(float asyncChangeShowTime = 0)
    {
        SetStatus(eRoomStatus.Free);
        if (Floor.SelectGuest is not null)
            ShowCanUse();
        Floor.Tell(new(HappeningKind.Cleaned, Where: this, Delay: asyncChangeShowTime));
    }

    public override bool OnBtnClick(bool doScale = true)
    {
        base.OnBtnClick(doScale);
        if (!CanBeBooked)
            return true;
        if (Floor.SelectGuest is not { } guest)
        {
            LevelCollection.KeepEarlyRoom(this);
            return true;
        }
        Floor.HideRoomCanUse();
        GuestIn(guest, isSetIn: false);
        Floor.Raise(EventEnum.ROOM_USE, this);
        Floor.Guide(HotelGGEventTypeEnum.ChooseRoom, BaseAreaId);
        return true;
    }

    protected override void OnUpgrade() => SetStatus(eRoomStatus.Free);

    public override eCanWorkReason WorkFor(Employee? worker) =>
        Status is eRoomStatus.Help or eRoomStatus.Dirty ? CheckGoods(worker) : eCanWorkReason.NoWork;

    protected override void WorkStart(Employee? worker)
    {
        if (Status == eRoomStatus.Help)
        {
            HandOver(SomeOne, worker);
            return;
        }
        if (Status != eRoomStatus.Dirty)
            return;
        // A better broom cleans faster.
        if (CurNeedItem is { } need && worker?.GetItem(need.Id)?.upgradeCfg is { } broom)
            TimeCost = broom.TimeClean;
        else
            Log.Error($"Nobody brought a broom to room {BaseAreaId}");
        base.WorkStart(worker);
    }

    protected override void WorkDone()
    {
        if (Status == eRoomStatus.Dirty)
        {
            LevelCollection.AddFinishWorkCnt("room_clean");
            CleanOver();
        }
        base.WorkDone();
    }
}
