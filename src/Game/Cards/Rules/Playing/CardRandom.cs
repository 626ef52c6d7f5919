namespace Game.Cards.Rules;

/// <summary>The card game's own random source: the same seed gives the same level on every machine and version.</summary>
public sealed class CardRandom(int seed)
{
    private ulong state = (uint)seed;

    public void Restart(int newSeed) => state = (uint)newSeed;

    /// <summary>A whole number from <paramref name="min"/> up to, not including, <paramref name="max"/>.</summary>
    public int Range(int min, int max) => min + (int)(((Next() >> 32) * (ulong)(max - min)) >> 32);

    /// <summary>A number from 0 to 1, both possible.</summary>
    public float Unit() => (Next() >> 40) / (float)0xFFFFFF;

    private ulong Next()
    {
        // SplitMix64: one multiplication chain, no warm-up, fine for any seed.
        state += 0x9E3779B97F4A7C15;
        var z = state;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
