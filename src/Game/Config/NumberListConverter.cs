/*
 * Reads a JSON array of whole numbers as a list and writes it back.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Config;

/// <summary>Reads null as the empty list.</summary>
internal sealed class NumberListConverter : JsonConverter<List<int>>
{
    /// <summary>
    /// Without this the serializer would set the member to null itself and never call Read.
    /// </summary>
    public override bool HandleNull => true;

    public override List<int> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var list = new List<int>();
        if (reader.TokenType == JsonTokenType.Null)
            return list;
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException();
        // One bad element fails the whole list: [1, 2.5], ["3"] and a number beyond the int range
        // throw. The loop ends on the closing bracket, where a converter must leave the reader.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out var number) ? number : throw new JsonException());
        return list;
    }

    public override void Write(Utf8JsonWriter writer, List<int> value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        value.ForEach(writer.WriteNumberValue);
        writer.WriteEndArray();
    }
}
