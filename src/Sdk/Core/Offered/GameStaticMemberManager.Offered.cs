namespace Sdk.Core;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class GameStaticMemberManager
{
    /// <summary>Ids from the developer menu, for code that is added there; the game reads none.</summary>
    public string DebugFoodId { get; set; } = "";
}
