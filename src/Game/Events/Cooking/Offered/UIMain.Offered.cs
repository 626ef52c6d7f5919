using Engine;

namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIMain
{
    public GameObject GetMiddleGroup() => GetItem("Root/MiddleGroup");
}
