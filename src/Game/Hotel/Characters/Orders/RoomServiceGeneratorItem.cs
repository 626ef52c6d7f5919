namespace Game.Hotel;

/// <summary>
/// A batch of orders. Its guests are looked for during <paramref name="TimeLimit"/> seconds; then it is split or put off. The
/// next batch is due <paramref name="Condition"/> seconds after it, or with 0 when all its orders are over.
/// </summary>
public sealed record RoomServiceGeneratorItem(int Count, float Condition, float TimeLimit)
{
    public int GeneratorId { get; init; }

    /// <summary>A part of the orders, with its share of the times.</summary>
    public RoomServiceGeneratorItem Part(int count) =>
        new(count, Condition / Count * count, TimeLimit / Count * count) { GeneratorId = GeneratorId };
}
