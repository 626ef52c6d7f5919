using Game.Common;
using Line = Game.Hotel.MapPointQueueType;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// How a guest walks, stands and joins a line.
public sealed partial class Guest
{
    // Seconds to sit down or to stand up.
    private const float SeatTime = 0.833f;

    private bool sits;
    private double settledAt;

    // The line that the guest is heading for, until it has a place there.
    private Line joining;

    // Called when the guest has reached its place in the line.
    private Action? inLine;

    public Line InQueueTypeNow { get; internal set; }

    /// <summary>
    /// On a sofa, at a table, on the fountain's rim, at a slot machine, in a spring, in the cable car or at the wheel.
    /// </summary>
    public bool IsSeated =>
        !IsMoveing && (Rules.Seated || CarDriveNow is not null || RemainCoolingTime > 0 || RemainPlaySlotTime > 0 || IsBathing);

    public override float MoveTimeScale => CurrentSpeed / HotelConst.GuestMoveStandardRate;

    protected override float EscalatorFactor => 1.2f;

    protected override bool IsStandingUp => !sits && SettlesIn > 0;

    // A guest who leaves the spring is out of the water, and only fetches the suitcase from the room.
    private bool IsBathing => IsInHotSpring && Status != State.LeaveRoom;

    private float SettlesIn => (float)Math.Max(settledAt - Floor.Clock.Now, 0);

    public override string GetRunAniName() =>
        CarDriveNow is not null ? "sit"
        : IsHot ? "walk_hot"
        : IsAngry ? "walk_angry"
        : "walk";

    public override string GetIdleAniName()
    {
        if (IsSeated)
            return SpecialTimeline is { GuestAction: not "" } row ? row.GuestAction : "sit";
        return IsAngry ? "upset1" : "idle";
    }

    public override string GetHappyAniName() => IsSeated ? "sit_happy" : "happy";

    /// <summary>Between standing and sitting comes the way down or up, once; what was asked for follows it.</summary>
    public override void ChangeAnimation(string animationName, bool loop = true, Action? callback = null, float timeScale = 1)
    {
        var name = OwnWay(animationName);
        var willSit = name.Contains("sit", StringComparison.Ordinal) || name == "eat" && IsSeated;
        if (willSit != sits)
        {
            sits = willSit;
            settledAt = Floor.Clock.Now + SeatTime;
        }
        if (SettlesIn == 0)
            PlayAnimation(name, loop, callback, timeScale);
        else
            PlayAnimation(
                sits ? "sitdown" : "standup",
                loop: false,
                () => PlayAnimation(name, loop, callback, timeScale),
                timeScale: 1,
                SettlesIn
            );
    }

    /// <summary>With a line, the guest goes to its end and not to the point.</summary>
    public override bool MoveTo(int pointID, Action? callback, Line inQueueType = Line.None)
    {
        joining = Line.None;
        inLine = null;
        Floor.Queues.RemoveGuestFromAllQueue(this);
        if (Floor.Queues.GetPointQueue(inQueueType) is not [var head, ..])
            return Walk(pointID, callback);
        joining = inQueueType;
        inLine = callback ?? ReviseOrientation;
        // A guest who stands among the line's places already goes straight to its own.
        if (TryJoinLine(CurrentPoint))
            return true;
        if (Walk(head.PointId, null))
            return true;
        joining = Line.None;
        inLine = null;
        return false;
    }

    public override void Move(float dt)
    {
        base.Move(dt);
        // A guest with a place further back that gets there sooner waits for those ahead.
        if (inLine is not null && !IsMoveing && !IsBehindNewcomer())
            Once.Run(ref inLine);
    }

    public override void ReviseOrientation()
    {
        if (!IsMoveing && InQueueTypeNow != Line.None)
            Turn(Floor.Queues.IsNeedTurn(InQueueTypeNow, CurrentPoint));
    }

    public override void StopAllAsynAction()
    {
        joining = Line.None;
        inLine = null;
        IsSulking = false;
        StageRequest = null;
        base.StopAllAsynAction();
    }

    internal void StepUp(int pointId) => Walk(pointId, ReviseOrientation);

    protected override bool TryJoinLine(int nextPoint)
    {
        var queues = Floor.Queues;
        if (joining == Line.None || !queues.IsPointInQueue(joining, nextPoint))
            return false;
        var takesAnyPlace = joining is Line.FountainQueue or Line.StageQueue;
        var place = takesAnyPlace ? queues.GetUseablePointFromQueueHead(joining) : queues.GetUseablePointFromQueueTail(joining);
        queues.SetGuestInQueue(joining, place!.PointId, this);
        joining = Line.None;
        StepUp(place.PointId);
        return true;
    }

    protected override void PlayWalk()
    {
        if (IsOnEscalator)
            ChangeAnimation("idle");
        else
            base.PlayWalk();
    }

    private bool IsBehindNewcomer() =>
        HotelQueuePointManager.IsWantMoveInQueue(InQueueTypeNow)
        && Floor
            .Queues.GetAllGuestInQueue(InQueueTypeNow)
            .TakeWhile(guest => guest != this)
            .Any(static guest => guest.inLine is not null);
}
