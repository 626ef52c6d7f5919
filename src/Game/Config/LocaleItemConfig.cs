/*
 * Holds one key and text pair of a language, with the generated JSON metadata that lets a list of
 * such pairs be read without reflection.
 */
using System.Text.Json.Serialization;

namespace Game.Config;

/// <summary>One text of a language.</summary>
public sealed class LocaleItemConfig
{
    public string Key { get; set; } = "";
    public string Value { get; set; } = "";
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter)])]
[JsonSerializable(typeof(List<LocaleItemConfig>))]
internal sealed partial class LocaleRows : JsonSerializerContext;
