using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>
/// Shows, tints and restyles several graphics together. Their material is the effect of a picture: "flash" or "add".
/// </summary>
public sealed class RendererWrapper(Graphic?[] renderers)
{
    /// <summary>The one property that the engine draws with.</summary>
    public const string Tint = "_Color";

    private readonly (Graphic Graphic, Color Color, string Effect)[] originals =
    [
        .. renderers.OfType<Graphic>().Select(static graphic => (graphic, graphic.Color, (graphic as Image)?.Effect ?? "")),
    ];

    private IEnumerable<(Graphic Graphic, Color Color, string Effect)> Living => originals.Where(static each => each.Graphic);

    public void SetVisible(bool visible)
    {
        foreach (var (graphic, _, _) in Living)
            graphic.Enabled = visible;
    }

    /// <summary>Only the property of the last call holds.</summary>
    public void SetMaterialProperty(string name, Color value)
    {
        foreach (var (graphic, own, _) in Living)
            graphic.Color = name == Tint ? value : own;
    }

    public void SetMaterial(string material) => Restyle(material);

    public void ResetMaterial() => Restyle(null);

    private void Restyle(string? effect)
    {
        foreach (var (graphic, _, own) in Living)
            if (graphic is Image image)
                image.Effect = effect ?? own;
    }
}
