using System.Text.Json;

namespace Server.Content;

/// <summary>A configuration that differs by group of players.</summary>
internal sealed class Segment
{
    public uint Version { get; init; } = 1;

    /// <summary>The document of each group. Players are spread evenly over the groups.</summary>
    public SortedDictionary<uint, JsonElement> Groups { get; } = [];
}
