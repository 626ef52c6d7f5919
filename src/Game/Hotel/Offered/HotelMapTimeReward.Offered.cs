namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelMapTimeReward
{
    /// <summary>Does nothing: the wait runs to its end.</summary>
    public void DebugClearCD() { }

    /// <summary>Kept for callers: it holds nothing that must be let go.</summary>
    public void Dispose() { }
}
