namespace Game.Hotel;

/// <summary>A facility on a hotel's floor: it works, waits and answers taps.</summary>
public abstract partial class BaseComponent
{
    public int BaseAreaId { get; protected set; }

    /// <summary>While set, the work stands still.</summary>
    public virtual bool IsPause { get; set; }

    public abstract void Reset();

    public abstract bool IsWork();

    public abstract void Tick(float dt);

    /// <summary>
    /// True when the facility has used the tap. With <paramref name="doScale"/> it also shows the tap, as the game always wants.
    /// </summary>
    public virtual bool OnBtnClick(bool doScale = true)
    {
        if (doScale)
            ShowTap();
        return false;
    }

    /// <summary>Whether a partner's facility takes the tap even though it also hit a nearer one.</summary>
    public virtual bool Precheck_OnBtnClick() => false;

    public virtual bool Precheck_OnDoubleClick() => false;

    public virtual bool OnDoubleClick(bool doScale = true)
    {
        if (doScale)
            ShowTap();
        return false;
    }

    protected abstract void ShowTap();
}
