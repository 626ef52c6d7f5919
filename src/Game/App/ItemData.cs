namespace Game.App;

/// <summary>So many of one resource: a price, a reward, a gift.</summary>
public sealed class ItemData(int id, int count)
{
    /// <summary>One of <see cref="ResourceId"/>, or another item.</summary>
    public int id { get; set; } = id;

    public int count { get; set; } = count;
}
