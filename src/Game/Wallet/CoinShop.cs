namespace Game.Wallet;

/// <summary>The shop that the plus beside the coins opens. The store sets it.</summary>
/// <param name="HasVideo">Whether some coins can be had for a video.</param>
public sealed record CoinShop(Action Open, Func<bool> HasVideo, Func<bool> HasSale)
{
    /// <summary>Offers wild cards for money.</summary>
    public Action OpenWildCards { get; init; } = static () => { };

    /// <summary>Begins the purchase of a row.</summary>
    public Action<int> Buy { get; init; } = static _ => { };
}
