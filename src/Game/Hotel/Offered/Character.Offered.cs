using static Game.Hotel.eScenePointType;

namespace Game.Hotel;

public abstract partial class Character
{
    public CharacterType CType => this is Guest ? CharacterType.GUEST : CharacterType.EMPLOYEE;

    /// <summary>Higher is in front, as <see cref="Layer"/>.</summary>
    public int SortingOrder
    {
        get => (int)Layer;
        set => Place(Position, value);
    }

    /// <summary>True at the end of an escalator.</summary>
    public bool IsOnEscalatorExitPoint =>
        CurrentPoint == Floor.Layout.GetKeyPoint(ElevatorUpExit) || CurrentPoint == Floor.Layout.GetKeyPoint(ElevatorDownExit);

    /// <summary>Without <paramref name="resetLocalPosition"/> the character belongs to the waypoint, but stays where it is.</summary>
    public PointNode? SetPoint(int point, bool resetLocalPosition)
    {
        var stood = Position;
        var node = SetPoint(point);
        if (!resetLocalPosition)
            Place(stood, Layer);
        return node;
    }

    /// <summary>With <paramref name="ignoreTimeScale"/> it takes so many seconds however fast the game runs.</summary>
    public HotelClock.Call DelayedCall(float delay, Action callback, bool ignoreTimeScale) =>
        DelayedCall(ignoreTimeScale ? delay * Engine.Time.Scale : delay, callback);

    /// <summary>With a duration the callback comes after so many seconds, whatever the clip does.</summary>
    public void ChangeAnimation(string animationName, bool loop, Action? callback, float duration, float timeScale)
    {
        ChangeAnimation(animationName, loop, duration > 0 ? null : callback, timeScale);
        if (duration > 0 && callback is not null)
            DelayedCall(duration, callback, ignoreTimeScale: true);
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

    /// <summary>Holds this character alone, with its way and its delayed calls. Also true while the level is paused.</summary>
    public bool IsPause
    {
        get => IsHeld || Floor.IsPause;
        set
        {
            IsHeld = value;
            if (value)
                Floor.Clock.Hold(this);
            else
                Floor.Clock.GoOn(this);
        }
    }

    public void CompleteAllDelayCallTweens() => Floor.Clock.CompleteAll(this);
}
