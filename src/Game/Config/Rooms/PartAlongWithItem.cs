using System.Globalization;

namespace Game.Config.Rooms;

/// <summary>A part of a piece of furniture that is shown along with another node's item.</summary>
public record struct PartAlongWithItem(long along_node, string part_relative_path, string node_item)
{
    /// <summary>
    /// Reads the column ShowAlongWithNodeItem: "item,part" pairs, separated by bars. Anything else is left out.
    /// </summary>
    public static List<PartAlongWithItem> Parse(string text)
    {
        var parts = new List<PartAlongWithItem>();
        foreach (var entry in text.Replace('\\', '/').Split('|', StringSplitOptions.RemoveEmptyEntries))
            if (
                entry.Split(',') is [var item, var part, ..]
                && long.TryParse(item.Split('_')[0], CultureInfo.InvariantCulture, out var node)
            )
                parts.Add(new(node, part, item));
        return parts;
    }

    /// <summary>
    /// Reads the columns PartShowByOtherNode and PartHideByOtherNode: the node on which each named part depends.
    /// </summary>
    public static Dictionary<string, int> ParseNodes(string text)
    {
        var nodes = new Dictionary<string, int>();
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split('#') is [var part, var id] && int.TryParse(id, CultureInfo.InvariantCulture, out var node))
                nodes[part] = node;
        return nodes;
    }
}
