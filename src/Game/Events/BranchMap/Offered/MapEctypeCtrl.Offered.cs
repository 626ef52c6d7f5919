/*
 * Lets other code read the map config that the controller holds, null included.
 */
using Game.Config.BranchMap;

namespace Game.Events.BranchMap;

public partial class MapEctypeCtrl
{
    public MapEctypeConfig? GetCurEnterMapConfig() => curEnterMapConfig;
}
