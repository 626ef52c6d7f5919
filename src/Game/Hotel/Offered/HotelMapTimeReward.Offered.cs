namespace Game.Hotel;

public sealed partial class HotelMapTimeReward
{
    /// <summary>Does nothing: the wait runs to its end.</summary>
    public void DebugClearCD() { }

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Dispose() { }
}
