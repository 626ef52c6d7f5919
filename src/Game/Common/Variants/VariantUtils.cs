using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Engine.UI;

namespace Game.Common.Variants;

/// <summary>Records, writes, reads and applies a group of settings, member by member.</summary>
public static class VariantUtils
{
    /// <summary>The form of variants, and of the files that carry them: fields by their names, vectors as x, y, z.</summary>
    public static JsonSerializerOptions Json { get; } =
        new()
        {
            IncludeFields = true,
            PropertyNameCaseInsensitive = true,
            PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        };

    /// <summary>Takes into use what differs in <paramref name="change"/>.</summary>
    public static void Variants(ModuleVariant variant, Particles source, Particles change)
    {
        foreach (var (name, _, member) in variant.Members)
        {
            var before = ParticleSettings.Read(source, Key(variant, name));
            var value = ParticleSettings.Read(change, Key(variant, name));
            if (value is null || Text(value) == Text(before))
                continue;
            member.use = true;
            member.value = value;
        }
    }

    public static bool HasChange(ModuleVariant variant) => variant.Members.Exists(static each => each.Member.use);

    public static void Serialize(JsonObject json, ModuleVariant variant)
    {
        foreach (var (name, _, member) in variant.Members)
            if (member.use)
                json[name] = JsonSerializer.SerializeToNode(member, Json);
    }

    /// <summary>Every member that the text names is in use; one whose value cannot be read keeps that which it had.</summary>
    public static void Deserialize(ModuleVariant variant, JsonObject json)
    {
        foreach (var (name, kind, member) in variant.Members)
        {
            if (json[name] is not JsonObject entry)
                continue;
            member.use = true;
            try
            {
                member.value = entry["value"].Deserialize(kind, Json);
            }
            catch (JsonException)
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

    private static string Key(ModuleVariant variant, string member) => $"{variant.GetType().Name}.{member}";

    private static string Text(object? value) => JsonSerializer.Serialize(value, Json);
}
