namespace Game.Hotel;

/// <summary>
/// A batch of orders. The next is looked at <paramref name="Condition"/> seconds after it, or with 0 when all its orders are
/// over.
/// After <paramref name="TimeLimit"/> seconds without enough guests for it, it is split or put off.
/// </summary>
public sealed record RoomServiceGeneratorItem(int Count, float Condition, float TimeLimit)
{
    public int GeneratorId { get; init; }

    /// <summary>A part of the orders, with its share of the times.</summary>
    public RoomServiceGeneratorItem Part(int count) =>
        new(count, Condition / Count * count, TimeLimit / Count * count) { GeneratorId = GeneratorId };
}
