namespace Game.Events.Cooking;

/// <summary>Draws one of its entries, each with a chance in proportion to its weight.</summary>
public sealed partial class RandomUtil(Random? random = null)
{
    private readonly Random _random = random ?? new Random();
    private readonly List<RandomConfig> randomConfigs = [];

    public void Clear() => randomConfigs.Clear();

    public void AddRandomConfig(params IEnumerable<RandomConfig> entries) => randomConfigs.AddRange(entries);

    public void RemoveRandomConfig(RandomConfig entry) => randomConfigs.Remove(entry);

    /// <summary>Null when nothing of any weight is left.</summary>
    public RandomConfig? GetRandomValue()
    {
        var left = _random.Next(randomConfigs.Sum(static entry => entry.Weight));
        foreach (var entry in randomConfigs)
        {
            left -= entry.Weight;
            if (left < 0)
                return entry;
        }
        return null;
    }

    public sealed class RandomConfig(int id, int weight)
    {
        public int Id { get; set; } = id;

        public int Weight { get; set; } = weight;
    }
}
