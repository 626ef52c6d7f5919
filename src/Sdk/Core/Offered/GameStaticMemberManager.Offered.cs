namespace Sdk.Core;

public sealed partial class GameStaticMemberManager
{
    /// <summary>Ids from the developer menu, for code that is added there; the game reads none.</summary>
    public string DebugFoodId { get; set; } = "";
}
