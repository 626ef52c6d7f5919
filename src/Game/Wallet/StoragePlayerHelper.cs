using Game.Config;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Wallet;

/// <summary>Coins and items in the save. Nothing goes below zero, and a negative amount is refused.</summary>
public sealed class StoragePlayerHelper : Singletion<StoragePlayerHelper>
{
    private const int CoinArea = 1;

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    private static StorageHotelCoin Coins => Saved.CoinData[CoinArea];

    /// <summary>
    /// Gives a new player the first coins. Tables and save must be loaded; can be called again after either changed.
    /// </summary>
    public void Init()
    {
        if (Saved.CoinData.ContainsKey(CoinArea))
            return;
        Saved.CoinData.Add(CoinArea, new StorageHotelCoin());
        Coins.SetValue(CardPassGlobalModle.Settings.PlayerInitCoinCount);
    }

    public int GetPlayerCoinCount() => Saved.CoinData.TryGetValue(CoinArea, out var coins) ? coins.GetValue() : 0;

    public void SetPlayerCoinCount(int count)
    {
        Init();
        Coins.SetValue(count);
    }

    public bool AddPlayerCoin(int num)
    {
        if (num < 0)
            return false;
        SetPlayerCoinCount((int)Math.Min((long)GetPlayerCoinCount() + num, int.MaxValue));
        return true;
    }

    public bool ReducePlayerCoin(int num)
    {
        if (num < 0 || GetPlayerCoinCount() < num)
            return false;
        SetPlayerCoinCount(GetPlayerCoinCount() - num);
        return true;
    }

    /// <summary>Counts, and adds a missing item to the save with 0.</summary>
    public int GetItemCountByItemType(CardItemType type)
    {
        Saved.ItemData.TryAdd((int)type, 0);
        return CountOf(type);
    }

    public int CountOf(CardItemType type) => Saved.ItemData.GetValueOrDefault((int)type);

    public void SetItemCount(CardItemType type, int count) => Saved.ItemData[(int)type] = Math.Max(count, 0);

    public bool AddItemCount(CardItemType type, int num)
    {
        if (num < 0)
            return false;
        Saved.ItemData[(int)type] = (int)Math.Min((long)CountOf(type) + num, int.MaxValue);
        return true;
    }

    public bool ReduceItemCount(CardItemType type, int num)
    {
        if (num < 0 || CountOf(type) < num)
            return false;
        Saved.ItemData[(int)type] = CountOf(type) - num;
        return true;
    }
}
