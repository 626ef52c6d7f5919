/*
 * Puts the marked bursts, trail material and shared material onto particles, leaving alone what
 * has no use flag. Settings go through ParticleSettings.Write, while sprites and light are lent
 * directly from a loaded tree.
 */
using Engine;
using Engine.UI;

namespace Game.Common.Variants;

/// <summary>
/// The bursts and the material of particles. A material is a tree whose particles lend their sprites and their light.
/// </summary>
public sealed partial class PSSpecialVariant
{
    private const string Materials = "RoomRes/Materials/";
    private const string Bursts = ParticleSettings.Bursts;
    private const string Trail = "trailMaterial";

    public bool use_bursts;
    public List<PSBurst> bursts = [];
    public bool use_shareMaterial;
    public string shareMaterial = "";
    public bool use_trailMaterial;
    public string trailMaterial = "";

    public void Cover(Particles dest)
    {
        if (use_bursts)
        {
            ParticleSettings.Write(dest, Bursts, bursts);
            // ParticleSettings.Due skips plain bursts in the first round, so their number must
            // arrive here or they would be lost.
            dest.Burst = CountPlain(bursts);
        }
        if (use_trailMaterial)
            ParticleSettings.Write(dest, Trail, trailMaterial);
        if (!use_shareMaterial)
            return;
        // An empty name or a tree that isn't found clears the sprites and turns the light off.
        var material = shareMaterial.Length == 0 ? null : Resources.Load<GameObject>(Materials + shareMaterial)?.Get<Particles>();
        dest.Sprites = [.. material?.Sprites ?? []];
        dest.Light = material?.Light ?? false;
    }

    /// <summary>
    /// Takes the upper end of each count and drops any fraction of the sum.
    /// </summary>
    private static int CountPlain(List<PSBurst> bursts) =>
        (int)bursts.Where(static burst => burst.IsPlain()).Sum(static burst => burst.count.ToRange().Y);
}
