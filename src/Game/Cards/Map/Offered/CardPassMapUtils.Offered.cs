using Engine;
using Game.Config;
using Game.Config.General;

namespace Game.Cards.Map;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassMapUtils
{
    /// <summary>Where an item flies to that is won in a level; the middle of the screen for none.</summary>
    public Vector2 GetFlyItemDestPos(HotelItemConfig? item) =>
        item is null ? Vector2.Zero : GetFlyItemDestPos((CardItemType)item.ItemType, CardPassFlyGoldDestType.BoxGold);
}
