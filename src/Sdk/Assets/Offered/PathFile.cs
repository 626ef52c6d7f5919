using System.Text.Json;
using System.Text.Json.Serialization;

namespace Sdk.Assets;

/// <summary>Names the file of each resource that is downloaded only when it is needed. Names are in small letters.</summary>
public sealed class PathFile
{
    /// <summary>The table of this run.</summary>
    public static PathFile g_pathFile { get; } = new();

    public Dictionary<string, ResProp> DicPathFile { get; } = [];

    /// <summary>Room for a partner's own names; the game neither fills nor reads it.</summary>
    public Dictionary<string, string> DicPathFileOther { get; } = [];

    /// <summary>Adds the entries of a table written as JSON; one that is already there is replaced.</summary>
    public void Merge(string json)
    {
        foreach (var (name, file) in JsonSerializer.Deserialize<Dictionary<string, ResProp?>>(json) ?? [])
            if (file is not null)
                DicPathFile[name] = file;
    }

    /// <summary>The group that a file belongs to, and its path below <see cref="PathManager.dynSubPath"/>.</summary>
    public sealed record ResProp(
        [property: JsonPropertyName("BatchName")] string BatchName,
        [property: JsonPropertyName("path")] string path
    );
}
