namespace Game.Hotel;

/// <summary>A floor's random source: the same seed and the same taps give the same level.</summary>
public sealed class Dice(int seed)
{
    private readonly Random random = new(seed);

    /// <summary>A random number from 0 to one less than the count.</summary>
    public int Below(int count) => random.Next(count);

    public float Between(float least, float most) => least + random.NextSingle() * (most - least);

    public T Pick<T>(IReadOnlyList<T> list) => list[Below(list.Count)];

    /// <summary>Removes any one entry and returns it.</summary>
    public T Take<T>(List<T> list)
    {
        var index = Below(list.Count);
        var taken = list[index];
        list.RemoveAt(index);
        return taken;
    }

    /// <summary>A shuffled copy.</summary>
    public List<T> RandomSortList<T>(IEnumerable<T> sourceList)
    {
        List<T> mixed = [];
        foreach (var entry in sourceList)
            mixed.Insert(Below(mixed.Count + 1), entry);
        return mixed;
    }
}
