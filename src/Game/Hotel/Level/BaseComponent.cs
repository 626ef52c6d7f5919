using Engine;
using Game.UI;

namespace Game.Hotel;

/// <summary>A facility on a hotel's floor: it works, waits and answers taps.</summary>
public abstract class BaseComponent : Component
{
    public int BaseAreaId { get; set; }

    public abstract void StartWork();

    public abstract void Reset();

    public abstract bool IsIdle();

    public abstract void Pause();

    public abstract void Resume();

    public abstract bool IsWork();

    public abstract void Tick(float dt);

    /// <summary>Where its goods fly from.</summary>
    public abstract GameObject? GetFlyTransform();

    public abstract GameObject? GetAnchorNode();

    public virtual void RecoverDropFood(int foodId) { }

    /// <summary>True when the facility has used the tap.</summary>
    public virtual bool OnBtnClick(bool doScale = true) => Swell(doScale);

    public virtual bool OnDoubleClick(bool doScale = true) => Swell(doScale);

    /// <summary>Whether a tap would do something now.</summary>
    public virtual bool Precheck_OnBtnClick() => false;

    public virtual bool Precheck_OnDoubleClick() => false;

    private bool Swell(bool doScale)
    {
        if (doScale) CommonUtils.DoScale(Node, checkTag: true);
        return false;
    }
}
