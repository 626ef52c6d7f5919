/*
 * Builds the JSON of a layout by hand around serialized cards, so that each card has its own line.
 * Make compares this text with the file on disk to decide whether a level keeps its hand, so a
 * change of format here makes levels be tuned anew.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Cards.Rules;

namespace Levels;

/// <summary>Writes layout files: a card a line, without what is 0, so that a change is seen at a glance.</summary>
public static class LayoutFiles
{
    /// <summary>
    /// Null and false are left out as well as 0, so a reader must take a missing property as its
    /// default.
    /// </summary>
    private static readonly JsonSerializerOptions Card = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    public static string Write(CardPassEditData layout)
    {
        var text = new StringBuilder();
        text.Append("{\"id\":")
            .Append(layout.Id)
            .Append(",\"name\":")
            .Append(JsonSerializer.Serialize(layout.Name))
            .Append(",\"isLongPass\":")
            .Append(layout.IsLongPass);
        Write(text, "cardDataList", layout.CardDataList);
        // Without this key the hand is not fixed by the layout.
        if (layout.HandCardList.Count > 0)
            Write(text, "handCardList", layout.HandCardList);
        return text.Append('}').ToString();
    }

    private static void Write(StringBuilder text, string key, List<CardData> cards) =>
        text.Append(",\n\"")
            .Append(key)
            .Append("\":[\n")
            .AppendJoin(",\n", cards.Select(card => JsonSerializer.Serialize(card, Card)))
            .Append(']');
}
