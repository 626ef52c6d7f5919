namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class BaseComponent
{
    public bool IsIdle() => !IsWork();

    public virtual void RecoverDropFood(int foodId) { }
}
