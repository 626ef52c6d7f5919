namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class Character
{
    public CharacterType CType => this is Guest ? CharacterType.GUEST : CharacterType.EMPLOYEE;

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

    public bool IsPause => Floor.IsPause;

    public void CompleteAllDelayCallTweens() => Floor.Clock.CompleteAll(this);
}
