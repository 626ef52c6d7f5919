namespace Game.Config.Hotel;

// Nothing in the game itself uses it: it is for tables, scripts and partners.

/// <summary>Rivals that start together.</summary>
public sealed class RaceAIPut
{
    public int InputID;
    public List<int> InputGroup = [];
}
