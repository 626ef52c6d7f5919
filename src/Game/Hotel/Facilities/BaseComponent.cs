namespace Game.Hotel;

/// <summary>A facility on a hotel's floor: it works, waits and answers taps.</summary>
public abstract class BaseComponent
{
    public int BaseAreaId { get; protected init; }

    public abstract void Reset();

    public abstract bool IsWork();

    public bool IsIdle() => !IsWork();

    public abstract void Tick(float dt);

    public virtual void RecoverDropFood(int foodId) { }

    /// <summary>True when the facility has used the tap.</summary>
    public virtual bool OnBtnClick(bool doScale = true) => Swell(doScale);

    public virtual bool OnDoubleClick(bool doScale = true) => Swell(doScale);

    /// <summary>Whether this facility takes the tap even though it also hit a nearer one.</summary>
    public virtual bool Precheck_OnBtnClick() => false;

    public virtual bool Precheck_OnDoubleClick() => false;

    protected abstract void ShowTap();

    private bool Swell(bool doScale)
    {
        if (doScale)
            ShowTap();
        return false;
    }
}
