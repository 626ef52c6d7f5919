using Game.Common;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIListSlot<T>
{
    public Vector2 LocalPosition => GetPosition(Space.Self);
}
