/*
 * Finds the settings in which two effects differ and writes them as JSON. Variants marks members
 * as used, HasChange looks for such marks and Serialize writes only marked members, so Variants
 * has to run first.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.UI;

namespace Game.Common.Variants;

// For partners who tune an effect and record what is different about it.
public static partial class VariantUtils
{
    /// <summary>Takes into use what differs in <paramref name="change"/>.</summary>
    public static void Variants(ModuleVariant variant, Particles source, Particles change)
    {
        foreach (var (name, _, member) in variant.Members)
        {
            var before = ParticleSettings.Read(source, Key(variant, name));
            var value = ParticleSettings.Read(change, Key(variant, name));
            // Comparing JSON text finds lists with equal contents equal. A setting that only the
            // changed effect has differs from "null" and is recorded.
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

    private static string Text(object? value) => JsonSerializer.Serialize(value, Json);
}
