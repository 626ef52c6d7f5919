namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class EventDispatcher
{
    /// <summary>Removes every listener.</summary>
    public void clearEvent()
    {
        lock (gate)
            listeners.Clear();
    }
}
