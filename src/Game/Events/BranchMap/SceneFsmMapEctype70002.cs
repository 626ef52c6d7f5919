/*
 * Ties the branch map scene to the Reef instance through a constructor without arguments.
 */
namespace Game.Events.BranchMap;

public sealed class SceneFsmMapEctype70002() : SceneFsmMapEctype(BranchInstance.Reef);
