using Engine;

namespace Game.Hotel;

public abstract partial class BaseComponent
{
    public virtual bool IsIdle() => !IsWork();

    /// <summary>Holds the work of this facility alone.</summary>
    public virtual void Pause() => IsPause = true;

    public virtual void Resume() => IsPause = false;

    public virtual void RecoverDropFood(int foodId) { }

    // Partners' facilities may answer these. Those of the game cannot: they begin work by BeginWork and have no nodes.

    public virtual void StartWork() => throw new NotImplementedException();

    public virtual GameObject GetFlyTransform() => throw new NotImplementedException();

    public virtual GameObject GetAnchorNode() => throw new NotImplementedException();
}
