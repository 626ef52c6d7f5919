using Game.Config.Rooms;

namespace Game.Rooms.Decorating;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIDecorationNodeUnlockController
{
    /// <summary>The button then calls this, and it must close the window.</summary>
    public void SetBuyCallback(UIBubble bubble, TableRoom_Node nodeConfig, Action<UIBubble, TableRoom_Node>? onNodeBuy) =>
        BindClick("Root/Unlock", () => onNodeBuy?.Invoke(bubble, nodeConfig));
}
