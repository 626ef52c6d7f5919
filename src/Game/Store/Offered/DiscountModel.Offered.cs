namespace Game.Store;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class DiscountModel
{
    /// <summary>Kept for callers: there is nothing to prepare.</summary>
    public static void Init() { }
}
