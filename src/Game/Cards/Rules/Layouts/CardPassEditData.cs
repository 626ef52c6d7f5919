using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Cards.Rules;

/// <summary>A layout file: the cards on the table and, unless the level table gives a number, those in the hand.</summary>
public sealed class CardPassEditData
{
    public int Id { get; set; }
    public string Name { get; set; } = "";

    [JsonPropertyName("BgName")]
    public string BgName { get; set; } = "";

    /// <summary>2: the layout is wider than the screen and scrolls.</summary>
    public int IsLongPass { get; set; }
    public List<CardData> CardDataList { get; set; } = [];
    public List<CardData> HandCardList { get; set; } = [];

    /// <summary>Reads a layout file; a damaged one throws a <see cref="JsonException"/> that names line and column.</summary>
    public static CardPassEditData Read(string json)
    {
        var data = JsonSerializer.Deserialize(json, LayoutJson.Default.CardPassEditData) ?? new();
        // A file may say null.
        data.CardDataList ??= [];
        data.HandCardList ??= [];
        return data;
    }

    public string Write() => JsonSerializer.Serialize(this, LayoutJson.Default.CardPassEditData);
}
