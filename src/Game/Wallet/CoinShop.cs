namespace Game.Wallet;

/// <summary>What lies behind the plus beside the coins: the store sets it.</summary>
/// <param name="HasVideo">Whether some coins can be had for a video.</param>
public sealed record CoinShop(Action Open, Func<bool> HasVideo, Func<bool> HasSale);
