using System.Text.Json;

namespace Server.Content;

/// <summary>A mail that every player gets once in each run.</summary>
internal sealed class Letter : Scheduled<Mail>
{
    /// <summary>Holds the letter back until the uploaded save shows at least these numbers: "StorageGame.maxLevel": 8.</summary>
    public Dictionary<string, double> SaveShows { get; } = [];

    public bool IsDue(JsonElement save) => SaveShows.All(need => NumberAt(save, need.Key) >= need.Value);

    private static double? NumberAt(JsonElement value, string path)
    {
        foreach (var key in path.Split('.'))
            if (value.ValueKind != JsonValueKind.Object || !value.TryGetProperty(key, out value))
                return null;
        return value.ValueKind == JsonValueKind.Number && value.TryGetDouble(out var number) ? number : null;
    }
}
