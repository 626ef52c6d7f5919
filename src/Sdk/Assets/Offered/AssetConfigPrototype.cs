using System.Text.RegularExpressions;

namespace Sdk.Assets;

/// <summary>
/// Groups of bundles whose paths are patterns: "sprites/icon\d+" looks into one folder, and a pattern with "\/" at every depth.
/// </summary>
public sealed class AssetConfigPrototype : SettingsFile<AssetConfigPrototype>
{
    private const string Deeper = @"\/";

    public BundleGroup[] Groups { get; init; } = [];

    private static IEnumerable<BundleState> Expand(BundleState pattern)
    {
        var top = FilePathTools.GetAssetEditorPath("");
        var parent = top + FilePathTools.GetDirectoryPath(pattern.Path.Replace(Deeper, "", StringComparison.Ordinal));
        var folders =
            pattern.Path.IndexOf(Deeper, StringComparison.Ordinal) > 0
                ? FilePathTools.GetDirectoriesEx(parent, $"^{Regex.Escape(top)}{pattern.Path}$", SearchOption.AllDirectories)
                : FilePathTools.GetDirectories(
                    parent,
                    $"^{FilePathTools.GetFileName(pattern.Path)}$",
                    SearchOption.TopDirectoryOnly
                );
        return from folder in folders
            where FilePathTools.GetFiles(folder, "^[^.]", SearchOption.TopDirectoryOnly).Length > 0
            select pattern with
            {
                Path = folder[top.Length..],
                PathOutside = pattern.PathOutside.Replace(
                    "{0}",
                    folder[parent.Length..].ToLowerInvariant(),
                    StringComparison.Ordinal
                ),
            };
    }

    /// <summary>Fills the groups of the settings, place by place, with the resource folders that fit the patterns.</summary>
    /// <param name="includeOutside">Without it the bundles of shared libraries stay as the settings have them.</param>
    public void Modify(AssetConfigController assetConfigController, bool includeOutside)
    {
        var groups = assetConfigController.Groups;
        foreach (var (place, group) in Groups.Take(groups.Length).Index())
        {
            var states = new SortedDictionary<string, BundleState>(StringComparer.InvariantCulture);
            if (!includeOutside)
                groups[place].GetOutsideBundles().ForEach(kept => states[kept.Path] = kept);
            // Of two patterns for one folder, the one that ships it with the program comes last and is used.
            var patterns = group.Paths.Where(each => includeOutside || !each.FromOutside);
            foreach (var state in patterns.OrderBy(static each => each.InInitialPacket).SelectMany(Expand))
                if (!assetConfigController.ActivityResPaths.Contains(state.Path))
                    states[state.Path] = state;
            groups[place] = group with { Paths = [.. states.Values] };
        }
    }
}
