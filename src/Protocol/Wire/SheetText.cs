using System.Text.Json;
using System.Text.Json.Nodes;

namespace Protocol;

/// <summary>The <c>config</c> of an event: one JSON object of named sheets.</summary>
public static class SheetText
{
    private static readonly JsonDocumentOptions AsTyped = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>Joins the sheets of all texts; of two with the same name the later one is kept.</summary>
    /// <exception cref="JsonException">A text is no object.</exception>
    public static string Join(IEnumerable<string?> texts)
    {
        var all = new JsonObject();
        foreach (var text in texts.OfType<string>())
        {
            if (JsonNode.Parse(text, null, AsTyped) is not JsonObject sheets)
                throw new JsonException("The sheets do not stand in an object.");
            foreach (var (name, rows) in sheets)
                all[name] = rows?.DeepClone();
        }
        return all.ToJsonString();
    }
}
