namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class Character
{
    public CharacterType CType => this is Guest ? CharacterType.GUEST : CharacterType.EMPLOYEE;

    public bool IsPause => Floor.IsPause;

    public void CompleteAllDelayCallTweens() => Floor.Clock.CompleteAll(this);
}
