using Engine;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class GameObjectFactory
{
    public static void Destroy(GameObject? go) => go?.Destroy();
}
