using Engine;
using static Game.Hotel.eScenePointType;

namespace Game.Hotel;

// Walking from waypoint to waypoint. A new destination replaces the old one.
public abstract partial class Character
{
    private const float TurnTime = 0.05f;

    // A shorter way than this, in map units, is not worth a step.
    private const float Slack = 1;

    private IReadOnlyList<PointNode>? way;

    // The index of the next waypoint.
    private int next;
    private float stopShort;
    private float turning;
    private Action? arrived;

    // Null at a waypoint. Between two of them it is the one that was not reached yet, and the other is the current point.
    private PointNode? heading;

    /// <summary>The waypoint that was reached last.</summary>
    public int CurrentPoint { get; private set; }

    public bool IsMoveing => way is not null;

    /// <summary>On the way from one waypoint to the next. False for someone who was stopped there.</summary>
    public bool IsBetweenTwoPoints { get; private set; }

    public bool IsOnEscalator { get; private set; }

    public float InitialSpeed { get; private set; }

    public float NormalSpeed { get; protected set; }

    public float TempSpeed { get; private set; }

    /// <summary>Map units a second.</summary>
    public float CurrentSpeed { get; private set; }

    private bool IsLastStretch => next == way!.Count - 1;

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

    /// <summary>Goes on at one of the speeds. Another value for the temporary one is not remembered.</summary>
    public void UseSpeed(SpeedType type, float newTempSpeed = -1) =>
        CurrentSpeed = type switch
        {
            SpeedType.InitialSpeed => InitialSpeed,
            SpeedType.NormalSpeed => NormalSpeed,
            _ => newTempSpeed >= 0 ? newTempSpeed : TempSpeed,
        };

    /// <summary>Notes whether an escalator leads from one waypoint to the other, and answers so.</summary>
    public bool SetIsOnEscalator(int currentPointId, int nextPointId)
    {
        IsOnEscalator = Leads(ElevatorUpEnter, ElevatorUpExit) || Leads(ElevatorDownEnter, ElevatorDownExit);
        return IsOnEscalator;

        bool Leads(eScenePointType from, eScenePointType to) =>
            Floor.Layout.GetKeyPoint(from) == currentPointId && Floor.Layout.GetKeyPoint(to) == nextPointId;
    }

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

    /// <summary>Moves there. When no way leads there, that is logged, and the character goes on as if it had arrived.</summary>
    public void GoTo(eScenePointType keyPoint, Action arrived, bool ignoreQueue = false)
    {
        if (!MoveTo(keyPoint, arrived, ignoreQueue))
            arrived();
    }

    /// <inheritdoc cref="GoTo(eScenePointType, Action, bool)"/>
    public void GoTo(int pointId, Action arrived, MapPointQueueType line = MapPointQueueType.None)
    {
        if (!MoveTo(pointId, arrived, line))
            arrived();
    }

    public virtual void Move(float dt)
    {
        if (way is null || IsHeld)
            return;
        turning -= dt;
        if (turning > 0 || IsStandingUp)
            return;
        while (way is not null && dt > 0)
        {
            var node = way[next];
            if (!IsBetweenTwoPoints)
            {
                var hasTurnedOff = TryJoinLine(node.id);
                if (hasTurnedOff)
                    continue;
                BeginStretch(node);
            }
            var isThere = StepTo(node, ref dt);
            if (!isThere)
                return;
            EndStretch(node);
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
        var isNearEnough = shortOf > 0 && Vector2.Distance(Position, way[^1].Position) <= shortOf + Slack;
        if (next == way.Count || isNearEnough)
            Arrive();
        else
        {
            TurnTo(way[next].Position);
            PlayWalk();
        }
        return true;
    }

    /// <summary>
    /// Called before each stretch. True when the line that a guest wants to join begins there: the guest then has a place in it,
    /// and walks to that instead.
    /// </summary>
    protected virtual bool TryJoinLine(int nextPoint) => false;

    protected virtual void PlayWalk() => ChangeAnimation("run", timeScale: MoveTimeScale);

    protected void StopWalking()
    {
        way = null;
        arrived = null;
        IsBetweenTwoPoints = false;
    }

    // The way, and the index in it of the first waypoint to walk to.
    private (IReadOnlyList<PointNode> Path, int First)? Plan(int target)
    {
        var isThere = heading is null && CurrentPoint == target;
        if (isThere || Flies)
            return Floor.Layout.GetPointNodeById(target) is { } goal ? ([goal], isThere ? 1 : 0) : null;
        if (Floor.GetPath(CurrentPoint, target) is not { } back)
            return null;
        // The way begins with the waypoint on which the character stands.
        if (heading is null)
            return (back, 1);
        // Between two waypoints it first goes to one of them, because a straight line to a third could cross a wall.
        if (Floor.GetPath(heading.id, target) is not { } on)
            return (back, 0);
        var keepsOn = IsOnEscalator || HotelFloor.Length(Position, on) <= HotelFloor.Length(Position, back);
        return (keepsOn ? on : back, 0);
    }

    // Walks on for this many seconds. What is left of them on arrival is used for the next stretch.
    private bool StepTo(PointNode node, ref float dt)
    {
        var distance = Vector2.Distance(Position, node.Position);
        var left = Math.Max(distance - (IsLastStretch ? stopShort : 0), 0);
        var step = Math.Min(CurrentSpeed * dt, left);
        if (step > 0)
            Approach(node, step / distance);
        dt -= step / CurrentSpeed;
        return step == left;
    }

    private void EndStretch(PointNode node)
    {
        var stopsBeside = IsLastStretch && stopShort > 0;
        if (!stopsBeside)
            SetPoint(node.id);
        // A flying character lands there.
        else if (Flies)
            Place(Position, node.orderInLayer + LayerOffset);

        if (IsLastStretch)
            Arrive();
        else
            next++;
    }

    private void Approach(PointNode node, float share)
    {
        var layer = Flies ? Floor.MaxLayerInPath + LayerOffset : float.Lerp(Layer, node.orderInLayer + LayerOffset, share);
        Place(Vector2.Lerp(Position, node.Position, share), layer);
    }

    private void BeginStretch(PointNode node)
    {
        var wasOnEscalator = IsOnEscalator;
        if (SetIsOnEscalator(CurrentPoint, node.id))
            UseSpeed(SpeedType.TempSpeed, NormalSpeed * EscalatorFactor);
        else if (wasOnEscalator)
            UseSpeed(SpeedType.NormalSpeed);
        // A character that walks back stays between the same two waypoints; a flying one can come from anywhere.
        if (node.id != CurrentPoint || Flies)
            heading = node;
        IsBetweenTwoPoints = true;
        TurnTo(node.Position);
        PlayWalk();
    }

    private void Arrive()
    {
        var callback = arrived;
        StopWalking();
        ChangeAnimation("idle");
        callback?.Invoke();
    }
}
