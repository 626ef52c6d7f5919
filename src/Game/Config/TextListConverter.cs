/*
 * Converts between a JSON array of strings and a list, refusing other shapes with a JsonException.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Config;

/// <summary>Reads null as the empty list.</summary>
internal sealed class TextListConverter : JsonConverter<List<string>>
{
    /// <summary>
    /// Without this the serializer would store null itself and not call Read.
    /// </summary>
    public override bool HandleNull => true;

    public override List<string> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var list = new List<string>();
        if (reader.TokenType == JsonTokenType.Null)
            return list;
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException();
        // Stops on the closing bracket, where a converter must leave the reader. A null inside
        // throws, so ["a", null] is refused whole.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(reader.TokenType == JsonTokenType.String ? reader.GetString()! : throw new JsonException());
        return list;
    }

    public override void Write(Utf8JsonWriter writer, List<string> value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        value.ForEach(writer.WriteStringValue);
        writer.WriteEndArray();
    }
}
