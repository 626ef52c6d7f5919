/*
 * Turns a bundle entry whose path is a pattern into one entry for each matching folder that
 * directly holds files; the other settings are copied from the pattern.
 */
using System.Text.RegularExpressions;

namespace Sdk.Assets;

/// <summary>
/// Groups of bundles whose paths are patterns: "sprites/icon\d+" looks into one folder, and a pattern with "\/" at every depth.
/// </summary>
public sealed partial class AssetConfigPrototype : SettingsFile<AssetConfigPrototype>
{
    private const string Deeper = @"\/";

    public BundleGroup[] Groups { get; init; } = [];

    private static IEnumerable<BundleState> Expand(BundleState pattern)
    {
        var top = FilePathTools.GetAssetEditorPath("");
        // The search starts above the last plain slash: "map/area\/x" becomes "map/areax", whose
        // parent is "map".
        var parent = top + FilePathTools.GetDirectoryPath(pattern.Path.Replace(Deeper, "", StringComparison.Ordinal));
        // The deep search matches the whole path, so top is escaped to count literally.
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
                // Both cuts go by length, so folder must begin with top and parent exactly as
                // built above.
                Path = folder[top.Length..],
                PathOutside = pattern.PathOutside.Replace(
                    "{0}",
                    folder[parent.Length..].ToLowerInvariant(),
                    StringComparison.Ordinal
                ),
            };
    }
}
