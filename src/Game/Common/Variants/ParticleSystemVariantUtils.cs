using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.UI;

namespace Game.Common.Variants;

/// <summary>The difference between two sets of particles as a text, so that one effect serves many looks.</summary>
public static class ParticleSystemVariantUtils
{
    // The view files of the rooms name the classes below so, with this prefix: renaming one loses its settings there.
    private const string Prefix = "Home.Core.";
    private const string Special = Prefix + nameof(PSSpecialVariant);

    // New ones for each text, because they hold its values.
    private static ModuleVariant[] NewModules() =>
        [
            new PSCommonVariant(),
            new PSMainVariant(),
            new PSEmissionVariant(),
            new PSShapeVariant(),
            new PSVelocityOverLifetimeVariant(),
            new PSLimitVelocityOverLifetimeVariant(),
            new PSForceOverLifetimeVariant(),
            new PSColorOverLifetimeVariant(),
            new PSSizeOverLifetimeVariant(),
            new PSSizeBySpeedVariant(),
            new PSRotationOverLifetimeVariant(),
            new PSTextureSheetAnimationVariant(),
            new PSRendererVariant(),
        ];

    /// <summary>The text that turns <paramref name="source"/> into <paramref name="change"/>.</summary>
    public static string Serialize(Particles source, Particles change)
    {
        var json = new JsonObject();
        var special = new PSSpecialVariant();
        special.Variants(source, change);
        if (special.HasChange())
            json[Special] = JsonSerializer.Serialize(special, VariantUtils.Json);
        foreach (var module in NewModules())
        {
            VariantUtils.Variants(module, source, change);
            // A seed means nothing where chance picks its own.
            if (module is PSCommonVariant && ParticleSettings.Read(change, "PSCommonVariant.useAutoRandomSeed") is not false)
                module.Members.Find(static each => each.Name == "randomSeed").Member.use = false;
            if (!VariantUtils.HasChange(module))
                continue;
            var group = new JsonObject();
            json[Prefix + module.GetType().Name] = group;
            VariantUtils.Serialize(group, module);
        }
        return json.ToJsonString();
    }

    /// <summary>Applies such a text in its own order; what names no group of settings is passed over.</summary>
    /// <exception cref="JsonException">It is no JSON.</exception>
    public static void Deserialize(Particles dest, string json)
    {
        foreach (var (key, value) in JsonNode.Parse(json) as JsonObject ?? [])
        {
            if (key == Special)
                JsonSerializer.Deserialize<PSSpecialVariant>($"{value}", VariantUtils.Json)?.Cover(dest);
            var variant = Array.Find(NewModules(), module => Prefix + module.GetType().Name == key);
            if (variant is null || value is not JsonObject members)
                continue;
            VariantUtils.Deserialize(variant, members);
            VariantUtils.Cover(variant, dest);
        }
    }
}
