namespace Game.Frame;

/// <summary>
/// Reads and changes one resource that is more than a counter in the save. Its feature registers it with <see
/// cref="Sockets.Keep"/>.
/// </summary>
public sealed record ResourceKeeper(Func<int> Get, Action<int> Set)
{
    /// <summary>
    /// Adds some, for a resource whose gains are reported: how much, why, and whether the counters on screen are told.
    /// </summary>
    public Action<int, ChangeReason?, bool>? Add { get; init; }

    /// <summary>Spends some, with the same arguments.</summary>
    public Action<int, ChangeReason?, bool>? Spend { get; init; }

    /// <summary>What the currency bar shows in place of the number, as a countdown; null for the number.</summary>
    public Func<string?>? Text { get; init; }

    /// <summary>True while it cannot run out: its counter wears another icon.</summary>
    public Func<bool>? IsEndless { get; init; }

    /// <summary>What a tap on its counter tells the player, as a text or key; null for nothing.</summary>
    public Func<string?>? Tip { get; init; }

    /// <summary>What the plus on the currency bar opens; without it there is no plus.</summary>
    public Action? More { get; init; }

    /// <summary>Whether some can be had behind the plus for a video.</summary>
    public Func<bool>? IsFree { get; init; }

    /// <summary>Whether there is a sale behind the plus.</summary>
    public Func<bool>? IsOnSale { get; init; }
}
