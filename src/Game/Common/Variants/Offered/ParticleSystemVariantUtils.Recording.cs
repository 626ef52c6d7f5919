using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.UI;

namespace Game.Common.Variants;

// For partners who tune an effect and record what is different about it.
public static partial class ParticleSystemVariantUtils
{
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
}
