namespace Engine.Animation;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class Tween
{
    /// <summary>Runs at the end of each loop.</summary>
    public Tween OnStep(Action action)
    {
        onStep += action;
        return this;
    }
}
