using Game.Config.Hotel;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The price in diamonds of the missing hotel coins. Diamonds are exchanged whole, so the player may get more.</summary>
public readonly record struct CoinExchange(int Missing, int Diamonds, int Coins)
{
    public bool CanPay => HotelDiamondModel.Instance.DiamondNumber() >= Diamonds;

    public static CoinExchange For(int needCoin)
    {
        var missing = needCoin - HotelCoinModel.Instance.CoinNumber();
        var world = HotelConfigManager.Instance.WorldConfigDic.GetValueOrDefault(ClientMgr.Instance.CurWorldId);
        if (missing < 1 || world is not { CurrencyRatio: > 0 })
            return default;
        var diamonds = (missing - 1) / world.CurrencyRatio + 1;
        return new(missing, diamonds, diamonds * world.CurrencyRatio);
    }

    /// <summary>Gives the coins and takes the diamonds; false when the player has too few.</summary>
    public bool Make()
    {
        if (!CanPay)
            return false;
        // Copies, because a lambda cannot read the properties of its own struct.
        var diamonds = Diamonds;
        var coins = Coins;
        StorageManager.Instance.InOneWrite(() =>
        {
            HotelCoinModel.Instance.AddCoin(coins, new(ItemChangeReason.BuyBoost));
            HotelDiamondModel.Instance.CostDiamond(diamonds, new(ItemChangeReason.BuyBoost));
        });
        return true;
    }
}
