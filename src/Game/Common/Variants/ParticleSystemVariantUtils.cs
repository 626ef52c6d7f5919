using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.UI;

namespace Game.Common.Variants;

/// <summary>Gives particles the differences that a text names, so that one effect serves many looks.</summary>
public static partial class ParticleSystemVariantUtils
{
    // The view files of the rooms name the classes below so, with this prefix: renaming one loses its settings there.
    private const string Prefix = "Home.Core.";
    private const string Special = Prefix + nameof(PSSpecialVariant);

    // Each text gets new modules, because they hold its values.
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

    /// <summary>Applies a text in its own order; what names no group of settings is passed over.</summary>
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
