using Game.Config.BranchMap;

namespace Game.Events.BranchMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public partial class MapEctypeCtrl
{
    public MapEctypeConfig? GetCurEnterMapConfig() => curEnterMapConfig;
}
