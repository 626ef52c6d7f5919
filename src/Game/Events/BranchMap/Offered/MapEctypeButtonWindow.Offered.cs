namespace Game.Events.BranchMap;

public sealed partial class MapEctypeButtonWindow
{
    /// <summary>Gives the lesson about this button if it is due.</summary>
    public void StartCheckMapEctypeEnterGuide() => BranchMapFeature.TeachIfDue(branch);
}
