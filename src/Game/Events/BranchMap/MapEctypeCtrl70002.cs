/*
 * Fixes MapEctypeCtrl to the Reef branch, as a type that Of can look up.
 */
namespace Game.Events.BranchMap;

public sealed class MapEctypeCtrl70002() : MapEctypeCtrl(BranchInstance.Reef);
