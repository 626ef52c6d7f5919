namespace Game.Frame;

/// <summary>
/// Reads and changes one resource that is more than a counter in the save. Its feature registers it with <see
/// cref="Sockets.Keep"/>.
/// </summary>
public sealed record ResourceKeeper(Func<int> Get, Action<int> Set)
{
    /// <summary>Adds some: how much, why, and whether the counters on screen are told.</summary>
    public Action<int, HotelChangeReason?, bool> Add { get; init; } =
        (count, _, _) => Set(int.CreateSaturating((long)Get() + count));

    /// <summary>Spends some, with the same arguments.</summary>
    public Action<int, HotelChangeReason?, bool> Spend { get; init; } = (count, _, _) => Set(Get() - count);

    /// <summary>The text on the currency bar in place of the number, such as a countdown; null for the number.</summary>
    public Func<string?>? Text { get; init; }

    /// <summary>True while it cannot run out: its counter wears another icon.</summary>
    public Func<bool>? IsEndless { get; init; }

    /// <summary>The tip for a tap on the resource's counter, as a text or key; null for none.</summary>
    public Func<string?>? Tip { get; init; }

    /// <summary>Called by the plus on the currency bar; without it there is no plus.</summary>
    public Action? More { get; init; }

    /// <summary>Whether some can be had behind the plus for a video.</summary>
    public Func<bool>? IsFree { get; init; }

    /// <summary>Whether there is a sale behind the plus.</summary>
    public Func<bool>? IsOnSale { get; init; }
}
