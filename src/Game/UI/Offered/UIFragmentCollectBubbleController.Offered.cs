namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIFragmentCollectBubbleController
{
    /// <summary>Puts it beside what was tapped; in world units.</summary>
    public void SetRootPosition(Vector2 position) => GetItem("Root").WorldPosition = position;
}
