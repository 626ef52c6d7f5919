using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The coins of the hotel game: each world has a purse of its own.</summary>
public sealed class HotelCoinModel : Singletion<HotelCoinModel>
{
    private static StorageDictionary<int, StorageCoin> Purses => StorageManager.Instance.GetStorage<StorageHotel>().CoinData;

    private static int CurWorld => ClientMgr.Instance.CurWorldId;

    public int ConvertWorldId(int worldId) => HotelUtils.ConvertWorldId(worldId);

    public int CoinNumber() => CoinNumberByWorldId(CurWorld);

    /// <summary>-1 for a world below 1.</summary>
    public int CoinNumberByWorldId(int worldId) =>
        worldId < 1 ? -1
        : Purses.TryGetValue(ConvertWorldId(worldId), out var purse) ? purse.GetValue()
        : 0;

    public bool SetCoin(int num) => SetCoinByWorldId(CurWorld, num);

    public bool SetCoinByWorldId(int worldId, int num, bool disEvent = true)
    {
        if (worldId < 1)
            return false;
        var world = ConvertWorldId(worldId);
        var purse = Purses.GetOrAdd(world, static _ => new());
        var old = purse.GetValue();
        purse.SetValue(Math.Max(num, 0));
        // The counters read the purse themselves; the values, the last two always true, are for scripts.
        if (disEvent)
            EventDispatcher.Queue(EventEnum.CHANGE_GOLD, world, purse.GetValue(), purse.GetValue() - old, true, true);
        return true;
    }

    public bool AddCoin(int addNum, HotelChangeReason? args, bool disEvent = true) =>
        AddCoinByWorldId(CurWorld, addNum, args, disEvent);

    /// <summary>A sum too large for the counter stops at its largest value.</summary>
    public bool AddCoinByWorldId(int worldId, int addNum, HotelChangeReason? args, bool disEvent = true)
    {
        if (addNum < 1)
            return false;
        var sum = int.CreateSaturating((long)CoinNumberByWorldId(worldId) + addNum);
        if (!SetCoinByWorldId(worldId, sum, disEvent))
            return false;
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.Coin), addNum, CoinNumberByWorldId(worldId), args);
        return true;
    }

    public bool CostCoin(int costNum, HotelChangeReason? args) => CostCoinByWorldId(CurWorld, costNum, args);

    /// <summary>Takes all or nothing, and notes the world in the reason: see <see cref="PutWorldFirst"/>.</summary>
    public bool CostCoinByWorldId(int worldId, int costNum, HotelChangeReason? args)
    {
        if (costNum < 1 || CoinNumberByWorldId(worldId) < costNum)
            return false;
        SetCoinByWorldId(worldId, CoinNumberByWorldId(worldId) - costNum);
        if (args is not null)
            PutWorldFirst(args, ConvertWorldId(worldId));
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.Coin), -costNum, CoinNumberByWorldId(worldId), args);
        EventDispatcher.Queue(EventEnum.CostCoin, costNum);
        return true;
    }

    /// <summary>The currency of a world; 0 means the current one.</summary>
    public CurrencyType GetCurrWorldCoinEmenuType(int worldId = 0)
    {
        var type = (CurrencyType)ConvertWorldId(worldId);
        return Enum.IsDefined(type) ? type : CurrencyType.WORLD1_COIN;
    }

    // The caller's own reason changes, so each payment needs a new one.
    private static void PutWorldFirst(HotelChangeReason args, int world)
    {
        if (!string.IsNullOrEmpty(args.data2))
            args.data3 = args.data2;
        if (!string.IsNullOrEmpty(args.data1))
            args.data2 = args.data1;
        args.data1 = $"{world}";
    }
}
