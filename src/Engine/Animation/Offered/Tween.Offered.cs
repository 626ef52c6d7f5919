namespace Engine.Animation;

public abstract partial class Tween
{
    /// <summary>Runs at the end of each loop.</summary>
    public Tween OnStep(Action action)
    {
        onStep += action;
        return this;
    }
}
