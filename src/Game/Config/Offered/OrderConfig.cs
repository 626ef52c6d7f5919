namespace Game.Config.Hotel;

// Nothing in the game itself uses it: it is for tables, scripts and partners.

/// <summary>A window's place in the order of windows that want to open at the same time.</summary>
public sealed class OrderConfig
{
    public int OrderId;
    public string DialogName = "";
    public List<string> Friends = [];
}
