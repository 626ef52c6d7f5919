namespace Game.Homecoming;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class Whereabouts
{
    /// <summary>The world whose picture the loading screen may show.</summary>
    public int NextWorldId { get; } = 1;
}
