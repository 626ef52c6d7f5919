using System.Text.Json.Serialization;

namespace Game.Cards.Rules;

/// <summary>Generated readers: hundreds of layouts are read while the game starts.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
[JsonSerializable(typeof(CardPassEditData))]
internal sealed partial class LayoutJson : JsonSerializerContext;
