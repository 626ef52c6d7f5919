using Point = Game.Hotel.eScenePointType;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// The guests' pastimes: a souvenir, a show, a game at the slot machines, a bath.
public sealed partial class Guest
{
    private const float RequestTime = 1;
    private const float UsualWatchTime = 1;

    /// <summary>The picture of the act that the guest calls for just now; null for none.</summary>
    public string? StageRequest { get; private set; }

    public float RemainPlaySlotTime { get; private set; }

    /// <summary>True from leaving the room for the spring until the guest is back in it.</summary>
    public bool IsInHotSpring { get; private set; }

    public void CallVendingService()
    {
        Status = State.CallVendingService;
        if (Visited is not VendingMachineComponent machine)
            return;
        SetSpecialOrderState();
        var itemId = machine.GetRandomItem();
        NeedServiceItem = itemId == 0 ? null : Floor.GetItem(itemId);
        var wish = NeedServiceItem is null ? new GuestWish(Tool: Floor.GetService(machine.ID)) : new GuestWish(NeedServiceItem);
        StartTime(wish, machine.Patience);
        LevelCollection.OnCallVendingOrder(machine.ID, this);
    }

    public void HintStageRequest(string stageSprite)
    {
        StageRequest = stageSprite;
        DelayedCall(RequestTime, () => StageRequest = null);
    }

    /// <summary>The guest watches for a time of its own, even if the show ends sooner.</summary>
    public void WatchingShow()
    {
        Status = State.WatchingShow;
        var watches = GroupConfig.WatchDuration is [var least, var most, ..] ? Floor.Dice.Between(least, most) : UsualWatchTime;
        DelayedCall(watches, () =>
        {
            Pay(VisitPrices(this)?.FirstOrDefault() ?? 0);
            Gesture("happy");
            DelayedCall(GestureTime, () =>
            {
                Status = State.WatchedSow;
                AfterSpecialService();
            });
        });
    }

    public void PlaySlot(float dt)
    {
        if (RemainPlaySlotTime == 0)
            return;
        RemainPlaySlotTime = Math.Max(RemainPlaySlotTime - dt, 0);
        if (RemainPlaySlotTime == 0)
            PlaySlotTimeOut();
    }

    internal void GoToSlot(SlotComponent machine)
    {
        Visited = machine;
        GoTo(machine.PointNodeID, CallSlotService);
    }

    private bool CheckAndCallVendingService(ServiceTriggerType triggerType)
    {
        if (TimelineInfo is not { VendingTools: not 0 } row)
            return false;
        if (Floor.GetComponentByToolID(row.VendingTools) is not VendingMachineComponent { IsUnlock: true } machine)
            return false;
        if (machine.VendingTriggerType != triggerType)
            return false;
        row.VendingTools = 0;
        Status = State.None;
        Visited = machine;
        CurSpecialServiceTriggerType = triggerType;
        GoTo(machine.PointNodeID, () => machine.TryAddGuest(this), MapPointQueueType.SouvenirQueue);
        return true;
    }

    private void DoCallVendingService()
    {
        FinishService();
        AfterSpecialService();
    }

    private void ToStagePoint(StageComponent stage)
    {
        Status = State.ToWatchShow;
        GoTo(Point.StageQueue1, () =>
        {
            ReviseOrientation();
            var isFirst = CurrentPoint == Floor.Layout.GetKeyPoint(Point.StageQueue1);
            if (isFirst && stage.Status != eStageStatus.InShowTime)
                HintStageRequest(stage.GetCurShowSprite());
            stage.TryAddGuest(this);
        });
    }

    private bool ToSlotPoint(ServiceTriggerType point)
    {
        if (point != ServiceTriggerType.BeforeCheckOut || RemainSlotCount < 1)
            return false;
        if (!Floor.HotelComponents.Exists(static facility => facility is SlotComponent { IsUnlock: true }))
            return false;
        CurSpecialServiceTriggerType = point;
        GoTo(Point.SlotQueue1, () =>
        {
            ReviseOrientation();
            LevelCollection.OnGuestArrivedSlotQueue(this);
        });
        return true;
    }

    private void CallSlotService()
    {
        Status = State.CallSlotService;
        TurnTo(Visited!.Middle);
        SetSpecialOrderState();
        StartTime(new GuestWish(Tool: Floor.GetService(Visited.ID)), Visited.Patience);
        Gesture("signal");
        LevelCollection.OnCallSlotService(this);
        Floor.Guide(HotelGGEventTypeEnum.CallSlotService);
    }

    private void DoCallSlotService()
    {
        FinishService();
        RemainSlotCount--;
        // Not 0, because a game without length would never end.
        RemainPlaySlotTime = Math.Max(Visited!.TimeLast, float.Epsilon);
        ChangeAnimation("b_sit");
    }

    private void PlaySlotTimeOut()
    {
        if (RemainSlotCount < 1)
        {
            // On the way to the desk again: the guest stands up, and only then is the machine free.
            Status = State.LeaveRoom;
            ChangeAnimation("idle");
            DelayedCall(SettlesIn, AfterSpecialService);
        }
        else
        {
            ((SlotComponent)Visited!).OnCallAgain();
            CallSlotService();
        }
    }

    // Where the room has a hot spring, the guest only leaves the suitcase in the room, and stays in the spring.
    private void ReachedRoom()
    {
        if (Room!.TheHotSpring is not { IsUnlock: true } spring)
            InRoom();
        else
        {
            IsInHotSpring = true;
            spring.SetGuest(this);
            GoTo(spring.UserPoint, InRoom);
        }
    }
}
