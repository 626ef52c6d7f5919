using Engine;
using static Game.Hotel.eScenePointType;

namespace Game.Hotel;

// Walking from waypoint to waypoint. A new destination replaces the old one.
public abstract partial class Character
{
    private const float TurnTime = 0.05f;

    private IReadOnlyList<PointNode>? way;
    private int next;
    private float stopShort;
    private float turning;
    private Action? arrived;

    // The other end of the stretch between two waypoints on which the character is, also after stopping there.
    private PointNode? heading;

    /// <summary>The waypoint that was reached last.</summary>
    public int CurrentPoint { get; private set; }

    public bool IsMoveing => way is not null;

    public bool IsBetweenTwoPoints { get; private set; }

    public bool IsOnEscalator { get; private set; }

    public float InitialSpeed { get; private set; }

    public float NormalSpeed { get; private set; }

    public float TempSpeed { get; private set; }

    /// <summary>Map units a second.</summary>
    public float CurrentSpeed { get; private set; }

    /// <summary>How fast the walking clip has to play for the feet to keep up.</summary>
    public virtual float MoveTimeScale => CurrentSpeed / HotelConst.MoveStandardRate;

    protected abstract float EscalatorFactor { get; }

    /// <summary>True while the character is getting up from a seat.</summary>
    protected virtual bool IsStandingUp => false;

    /// <summary>True for a character that flies straight to the goal, over everything.</summary>
    protected virtual bool Flies => false;

    /// <summary>Added to a waypoint's layer.</summary>
    protected virtual float LayerOffset => 0;

    public void InitSpeed(float speed)
    {
        InitialSpeed = speed;
        NormalSpeed = speed;
        TempSpeed = speed;
        CurrentSpeed = speed;
    }

    public void SetAndUseSpeed(SpeedType type, float speed)
    {
        if (type == SpeedType.InitialSpeed)
            InitialSpeed = speed;
        else if (type == SpeedType.NormalSpeed)
            NormalSpeed = speed;
        else
            TempSpeed = speed;
        CurrentSpeed = speed;
    }

    public void UseSpeed(SpeedType type, float newTempSpeed = -1) =>
        CurrentSpeed = type switch
        {
            SpeedType.InitialSpeed => InitialSpeed,
            SpeedType.NormalSpeed => NormalSpeed,
            _ => newTempSpeed >= 0 ? newTempSpeed : TempSpeed,
        };

    public PointNode? SetPoint(int point)
    {
        var node = Floor.Layout.GetPointNodeById(point);
        CurrentPoint = point;
        heading = null;
        IsBetweenTwoPoints = false;
        if (node is not null)
            Place(node.Position, node.orderInLayer + LayerOffset);
        return node;
    }

    public bool MoveTo(eScenePointType keyPointType, Action? callback, bool ignoreQueue = false) =>
        MoveTo(
            Floor.Layout.GetKeyPoint(keyPointType),
            callback,
            ignoreQueue ? MapPointQueueType.None : Floor.Queues.GetQueueTypeByKeyPoint(keyPointType)
        );

    public virtual bool MoveTo(HotelBaseComponent hbc, Action? callback) => MoveTo(hbc.PointNodeID, callback);

    /// <summary>
    /// False when no way leads there. A character that is there already arrives at once. Only guests join a line.
    /// </summary>
    public virtual bool MoveTo(int pointID, Action? callback, MapPointQueueType inQueueType = MapPointQueueType.None) =>
        Walk(pointID, callback);

    public virtual void Move(float dt)
    {
        if (way is null)
            return;
        turning -= dt;
        if (turning > 0 || IsStandingUp)
            return;
        while (way is not null && dt > 0)
        {
            var node = way[next];
            if (!IsBetweenTwoPoints && !BeginStretch(node))
                continue;
            var isLast = next == way.Count - 1;
            var distance = Vector2.Distance(Position, node.Position);
            var left = Math.Max(distance - (isLast ? stopShort : 0), 0);
            var step = Math.Min(CurrentSpeed * dt, left);
            if (step > 0)
            {
                var layer = Flies
                    ? Floor.MaxLayerInPath + LayerOffset
                    : float.Lerp(Layer, node.orderInLayer + LayerOffset, step / distance);
                Place(Vector2.Lerp(Position, node.Position, step / distance), layer);
            }
            if (step < left)
                return;
            dt -= step / CurrentSpeed;
            if (!isLast || stopShort == 0)
                SetPoint(node.id);
            else if (Flies)
                Place(Position, node.orderInLayer + LayerOffset);
            if (isLast)
                Arrive();
            else
                next++;
        }
    }

    protected bool Walk(int target, Action? callback, float shortOf = 0)
    {
        var wasMoving = IsMoveing;
        StopWalking();
        if (Plan(target) is not { } plan)
        {
            Log.Error($"No way leads from waypoint {CurrentPoint} to {target} on map {Floor.Tables.Map.MapId}.");
            ChangeAnimation("idle");
            return false;
        }
        way = plan.Path;
        next = plan.First;
        stopShort = shortOf;
        arrived = callback;
        turning = wasMoving ? 0 : TurnTime;
        if (next == way.Count || shortOf > 0 && Vector2.Distance(Position, way[^1].Position) <= shortOf + 1)
            Arrive();
        else
        {
            TurnTo(way[next].Position);
            PlayWalk();
        }
        return true;
    }

    /// <summary>Asked before each stretch; true when the character has left for another place.</summary>
    protected virtual bool TurnsOff(int nextPoint) => false;

    protected virtual void PlayWalk() => ChangeAnimation("run", timeScale: MoveTimeScale);

    protected void StopWalking()
    {
        way = null;
        arrived = null;
        IsBetweenTwoPoints = false;
    }

    // A character between two waypoints first goes to one of them, because a straight line to a third could cross a wall.
    private (IReadOnlyList<PointNode> Path, int First)? Plan(int target)
    {
        if (Flies && (heading is not null || CurrentPoint != target))
            return Floor.Layout.GetPointNodeById(target) is { } goal ? ([goal], 0) : null;
        if (Floor.GetPath(CurrentPoint, target) is not { } back)
            return null;
        if (heading is null)
            return (back, 1);
        if (Floor.GetPath(heading.id, target) is not { } on)
            return (back, 0);
        var keepsOn = IsOnEscalator || HotelFloor.Length(Position, on) <= HotelFloor.Length(Position, back);
        return (keepsOn ? on : back, 0);
    }

    private bool BeginStretch(PointNode node)
    {
        if (TurnsOff(node.id))
            return false;
        var wasOnEscalator = IsOnEscalator;
        IsOnEscalator = Is(ElevatorUpEnter, ElevatorUpExit) || Is(ElevatorDownEnter, ElevatorDownExit);
        if (IsOnEscalator)
            UseSpeed(SpeedType.TempSpeed, NormalSpeed * EscalatorFactor);
        else if (wasOnEscalator)
            UseSpeed(SpeedType.NormalSpeed);
        if (node.id != CurrentPoint || Flies)
            heading = node;
        IsBetweenTwoPoints = true;
        TurnTo(node.Position);
        PlayWalk();
        return true;

        bool Is(eScenePointType from, eScenePointType to) =>
            Floor.Layout.GetKeyPoint(from) == CurrentPoint && Floor.Layout.GetKeyPoint(to) == node.id;
    }

    private void Arrive()
    {
        var callback = arrived;
        StopWalking();
        ChangeAnimation("idle");
        callback?.Invoke();
    }
}
