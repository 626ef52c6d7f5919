namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class BaseComponent
{
    public bool IsIdle() => !IsWork();

    public virtual void RecoverDropFood(int foodId) { }

    /// <summary>Whether this facility takes the tap even though it also hit a nearer one.</summary>
    public virtual bool Precheck_OnBtnClick() => false;

    public virtual bool Precheck_OnDoubleClick() => false;

    public virtual bool OnDoubleClick(bool doScale = true)
    {
        if (doScale)
            ShowTap();
        return false;
    }
}
