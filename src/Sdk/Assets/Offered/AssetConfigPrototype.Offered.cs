namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class AssetConfigPrototype
{
    /// <summary>Fills the groups of the settings, place by place, with the resource folders that fit the patterns.</summary>
    /// <param name="includeOutside">Without it the bundles of shared libraries stay as the settings have them.</param>
    public void Modify(AssetConfigController assetConfigController, bool includeOutside)
    {
        var groups = assetConfigController.Groups;
        foreach (var (place, group) in Groups.Take(groups.Length).Index())
        {
            var states = new SortedDictionary<string, BundleState>(StringComparer.InvariantCulture);
            foreach (var kept in includeOutside ? [] : groups[place].GetOutsideBundles())
                states[kept.Path] = kept;
            // Of two patterns for one folder, the one that ships it with the program is used.
            var patterns = group.Paths.Where(each => includeOutside || !each.FromOutside);
            foreach (var state in patterns.OrderBy(static each => each.InInitialPacket).SelectMany(Expand))
                if (!assetConfigController.ActivityResPaths.Contains(state.Path))
                    states[state.Path] = state;
            groups[place] = group with { Paths = [.. states.Values] };
        }
    }
}
