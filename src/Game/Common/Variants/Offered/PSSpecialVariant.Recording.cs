using Engine.UI;

namespace Game.Common.Variants;

// For partners who tune an effect and record what is different about it.
public sealed partial class PSSpecialVariant
{
    public void Variants(Particles source, Particles change)
    {
        use_bursts = !BurstsOf(source).SequenceEqual(BurstsOf(change));
        bursts = use_bursts ? BurstsOf(change) : [];
    }

    public bool HasChange() => use_bursts || use_shareMaterial || use_trailMaterial;

    private static List<PSBurst> BurstsOf(Particles particles)
    {
        // The list that a variant gave holds until somebody changes the particles' own number.
        if (ParticleSettings.Read(particles, Bursts) is List<PSBurst> given && CountPlain(given) == particles.Burst)
            return given;
        if (particles.Burst <= 0)
            return [];
        var count = MinMaxCurve.Of(new Vector2(particles.Burst));
        return [new PSBurst(time: 0, count, cycleCount: 1, repeatInterval: 0, probability: 1)];
    }
}
