using Engine.Input;

namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class GameplayInfoManager
{
    /// <summary>The same for the node that a click at this pixel would reach.</summary>
    public GameplayInfo? QueryByRaycast(Vector2 pixel, int queryDeep) => QueryByTransform(Pointer.NodeAt(pixel), queryDeep);
}
