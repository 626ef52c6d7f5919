namespace Game.Hotel;

/// <summary>A facility on a hotel's floor: it works, waits and answers taps.</summary>
public abstract partial class BaseComponent
{
    public int BaseAreaId { get; protected init; }

    public abstract void Reset();

    public abstract bool IsWork();

    public abstract void Tick(float dt);

    /// <summary>
    /// True when the facility has used the tap. With <paramref name="doScale"/> it also shows the tap, as the game always wants.
    /// </summary>
    public virtual bool OnBtnClick(bool doScale = true) => OnlyShow(doScale);

    public virtual bool OnDoubleClick(bool doScale = true) => OnlyShow(doScale);

    /// <summary>
    /// Whether this facility takes the tap even though it also hit a nearer one. No facility of this game does, and none knows a
    /// double tap.
    /// </summary>
    public virtual bool Precheck_OnBtnClick() => false;

    public virtual bool Precheck_OnDoubleClick() => false;

    protected abstract void ShowTap();

    // Shows that the tap has arrived, and has no use for it.
    private bool OnlyShow(bool doScale)
    {
        if (doScale)
            ShowTap();
        return false;
    }
}
