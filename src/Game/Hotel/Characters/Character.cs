namespace Game.Hotel;

/// <summary>A person on a hotel's floor: where they are, how they look now, and what they wait for.</summary>
public abstract partial class Character(HotelFloor floor)
{
    /// <summary>Seconds that the rules allow for a clip that plays once.</summary>
    public const float GestureTime = 1.2f;

    private HotelClock.Call? clipEnd;

    public HotelFloor Floor { get; } = floor;

    public int ID { get; set; }

    public string AvatarName { get; set; } = "";

    /// <summary>The feet, in map units.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Higher is in front. Between two waypoints it is between theirs.</summary>
    public float Layer { get; private set; }

    public bool IsFacingRight { get; private set; }

    public bool IsShown { get; private set; } = true;

    /// <summary>Stands still, though the level goes on: only partners hold somebody.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>The vehicle in which the character sits or stands.</summary>
    public HotelVehicle? Ride { get; internal set; }

    public HotelCar? CarDriveNow => Ride as HotelCar;

    public string CAnimationName { get; private set; } = "idle";

    public bool IsAnimationLoop { get; private set; } = true;

    public float AnimationSpeed { get; private set; } = 1;

    /// <summary>Counts the clips begun, so that a view sees the same one begin again.</summary>
    public int AnimationCount { get; private set; }

    protected HotelLevelCollection LevelCollection => Floor.LevelCollection;

    public void Show() => IsShown = true;

    public void Hide() => IsShown = false;

    public void Turn(bool needTurnRight) => IsFacingRight = needTurnRight;

    public void TurnTo(Vector2 place)
    {
        if (Math.Abs(place.X - Position.X) >= 1)
            Turn(place.X > Position.X);
    }

    /// <summary>Turns the character towards the thing at its place.</summary>
    public virtual void ReviseOrientation() { }

    /// <summary>Puts the character at a place without a waypoint: in a vehicle, on a seat.</summary>
    public void Place(Vector2 position, float layer)
    {
        Position = position;
        Layer = layer;
    }

    public virtual string GetRunAniName() => "walk";

    public virtual string GetIdleAniName() => "idle";

    public virtual string GetWorkAniName() => "work";

    public virtual string GetHappyAniName() => CAnimationName == "sit" ? "sit_happy" : "happy";

    public virtual string GetAngryAniName() => "angry";

    /// <summary>
    /// "idle" and "run" stand for the character's own way to stand and to walk. The callback is dropped when another clip comes
    /// first.
    /// </summary>
    public virtual void ChangeAnimation(string animationName, bool loop = true, Action? callback = null, float timeScale = 1) =>
        PlayAnimation(OwnWay(animationName), loop, callback, timeScale);

    /// <summary>Plays a clip once, then the character stands again. Does nothing while it walks.</summary>
    public void Gesture(string animationName, Action? then = null, float timeScale = 1)
    {
        if (IsMoveing)
            return;
        ChangeAnimation(
            animationName,
            loop: false,
            () =>
            {
                ChangeAnimation("idle");
                then?.Invoke();
            },
            timeScale
        );
    }

    /// <summary>A looping clip, unless they walk.</summary>
    public void Pose(string animationName)
    {
        if (!IsMoveing)
            ChangeAnimation(animationName);
    }

    public HotelClock.Call DelayedCall(float delay, Action callback) => Floor.Clock.After(delay, callback, this);

    public void KillAllDelayCallTweens() => Floor.Clock.CancelAll(this);

    /// <summary>Stops the character where it is, and drops its callbacks.</summary>
    public virtual void StopAllAsynAction()
    {
        StopWalking();
        KillAllDelayCallTweens();
        IsHeld = false;
        ChangeAnimation("idle");
    }

    public virtual void ReSetGameInfo(bool resetLocalPosition)
    {
        StopAllAsynAction();
        if (resetLocalPosition)
            SetPoint(CurrentPoint);
        InitSpeed(InitialSpeed);
    }

    protected string OwnWay(string animationName) =>
        animationName switch
        {
            "idle" => GetIdleAniName(),
            "run" => GetRunAniName(),
            _ => animationName,
        };

    protected void PlayAnimation(string animationName, bool loop, Action? callback, float timeScale, float lasts = GestureTime)
    {
        Floor.Clock.Cancel(clipEnd);
        clipEnd = callback is null ? null : DelayedCall(lasts / timeScale, callback);
        var goesOn = loop && IsAnimationLoop && animationName == CAnimationName;
        if (!goesOn)
            AnimationCount++;
        CAnimationName = animationName;
        IsAnimationLoop = loop;
        AnimationSpeed = timeScale;
    }
}
