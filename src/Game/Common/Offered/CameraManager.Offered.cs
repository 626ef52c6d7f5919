using Engine;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class CameraManager
{
    public static Camera UICamera => Camera.Interface;
}
