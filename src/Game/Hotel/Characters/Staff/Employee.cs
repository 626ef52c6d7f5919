using Game.Common;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>One of the staff: runs to facilities, and says in a bubble why the work cannot be done.</summary>
public abstract class Employee(HotelFloor floor) : Character(floor)
{
    /// <summary>The contents of the bubble.</summary>
    public sealed record Thinking(ThinkType Type, HotelItemData? Item, HotelServiceData? Tool);

    private const float BesideGuest = 60;

    private HotelClock.Call? thoughtTimer;
    private Action? afterThought;

    public abstract EmployeeType EType { get; }

    /// <summary>The errands; the musician has none.</summary>
    public WorkContainer? WorkContainer { get; protected init; }

    public Thinking? Thought { get; private set; }

    /// <summary>True while the employee drives a guest's car and starts no errands.</summary>
    public bool IsInService { get; set; }

    public bool IsUseSpeedBooster { get; set; }

    public override float MoveTimeScale => CurrentSpeed / HotelConst.EmployeeMoveStandardRate;

    protected override float EscalatorFactor => 1.5f;

    // Draws the employee in front of a guest at the same place.
    protected override float LayerOffset => 1;

    public override string GetRunAniName() => "run";

    public bool HaveItem(int itemId) => GetItem(itemId) is not null;

    public virtual HotelItemData? GetItem(int itemId) => null;

    public virtual bool UseItem(int itemId) => false;

    public override bool MoveTo(HotelBaseComponent hbc, Action? callback) =>
        Walk(
            hbc.PointNodeID,
            () =>
            {
                callback?.Invoke();
                if (EType == EmployeeType.WAITER)
                    Floor.Guide(HotelGGEventTypeEnum.WaiterArrival, hbc.BaseAreaId);
            },
            hbc.IsServedFromAside ? BesideGuest : 0
        );

    /// <summary>
    /// The callback runs once: after the shrug, or when the bubble disappears. With a negative time the bubble stays.
    /// </summary>
    public void ShowThink(
        ThinkType thinkType,
        HotelItemData? item = null,
        float showTime = 1,
        Action? callback = null,
        HotelServiceData? tool = null
    )
    {
        HideThink();
        Thought = new Thinking(thinkType, item, tool);
        afterThought = callback;
        Floor.PlaySound("sfx_Level_NoItem");
        ShowDoubt(() => Once.Run(ref afterThought));
        if (showTime >= 0)
            thoughtTimer = DelayedCall(showTime, HideThink);
    }

    public void HideThink()
    {
        Floor.Clock.Cancel(thoughtTimer);
        Thought = null;
        Once.Run(ref afterThought);
    }

    public void UseSpeedBooster(float factor)
    {
        IsUseSpeedBooster = true;
        NormalSpeed = InitialSpeed * factor;
        UseSpeed(SpeedType.NormalSpeed);
        RefreshAnimation();
    }

    public override void StopAllAsynAction()
    {
        HideThink();
        base.StopAllAsynAction();
    }

    public override void ReSetGameInfo(bool resetLocalPosition)
    {
        CarDriveNow?.Parked();
        IsInService = false;
        IsUseSpeedBooster = false;
        WorkContainer?.Reset();
        base.ReSetGameInfo(resetLocalPosition);
        // The valet's way back ended with the reset. In the car park nobody would see him.
        if (CurrentPoint == Floor.Layout.GetKeyPoint(eScenePointType.BackDoorIn))
            SetPoint(Floor.Layout.GetKeyPoint(eScenePointType.BackDoorOut));
    }

    /// <summary>Jumps for joy after a win, or hangs the head.</summary>
    public virtual void PlayEnd(bool isLevelPass) => ReSetGameInfo(false);

    protected virtual void ShowDoubt(Action callback) { }

    /// <summary>Called when load or speed have changed. Work is not interrupted.</summary>
    protected void RefreshAnimation()
    {
        if (IsMoveing)
            PlayWalk();
        else if (WorkContainer is not { IsAtWork: true })
            ChangeAnimation("idle");
    }
}
