using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Engine.UI;

namespace Game.Common.Variants;

/// <summary>Reads and applies a group of settings, member by member.</summary>
public static partial class VariantUtils
{
    /// <summary>The form of variants, and of the files that carry them: fields by their names, vectors as x, y, z.</summary>
    public static JsonSerializerOptions Json { get; } =
        new()
        {
            IncludeFields = true,
            PropertyNameCaseInsensitive = true,
            PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        };

    /// <summary>Switches on every member that the text names. A member whose value cannot be read keeps its old value.</summary>
    public static void Deserialize(ModuleVariant variant, JsonObject json)
    {
        foreach (var (name, kind, member) in variant.Members)
        {
            if (json[name] is not JsonObject entry)
                continue;
            member.use = true;
            try
            {
                member.value = Read(entry["value"], kind);
            }
            catch (Exception error) when (error is JsonException or OverflowException)
            {
                Log.Warning($"can not Deserialize {kind.Name} {entry["value"]}");
            }
            // Never null, because it will be applied. All kinds are structs, so each can be made empty.
            member.value ??= Activator.CreateInstance(kind);
        }
    }

    public static void Cover(ModuleVariant variant, Particles dest)
    {
        foreach (var (name, _, member) in variant.Members)
            if (member.use)
                ParticleSettings.Write(dest, Key(variant, name), member.value!);
    }

    // A number also serves as another kind of number, or as true or false.
    private static object? Read(JsonNode? value, Type kind) =>
        kind.IsPrimitive && value?.GetValueKind() == JsonValueKind.Number
            ? Convert.ChangeType(value.Deserialize<double>(), kind, CultureInfo.InvariantCulture)
            : value.Deserialize(kind, Json);

    private static string Key(ModuleVariant variant, string member) => $"{variant.GetType().Name}.{member}";
}
