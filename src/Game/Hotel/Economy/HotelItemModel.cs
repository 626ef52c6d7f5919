using Engine;
using Engine.Drawing;
using Game.Config;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Game.Config.eBoosterType;

namespace Game.Hotel;

/// <summary>
/// Gives and takes any item by its id, out of the same purses as <see cref="UserData"/>, and tells the hotel's statistics why. They
/// also count some gifts at home, such as the daily bonus.
/// </summary>
public sealed partial class HotelItemModel : Manager<HotelItemModel>
{
    // Coins of the furthest world that the player has reached.
    private const int FurthestCoinId = 200;

    // The type of these items is the id of an outfit.
    private const int FirstOutfitId = 700;
    private const int LastOutfitId = 799;

    private const long ForGood = -1;

    /// <summary>
    /// Opens a portrait that was given as an item: called with its id and the reason's name. The profile sets it.
    /// </summary>
    public Action<int, string>? PortraitGiven { get; set; }

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    public static eBoosterType Type2Booster(int type) => (eBoosterType)type;

    public HotelItemConfig? GetItemConfigByID(int itemId) => QZ7Utils.GetItem(itemId);

    public eBoosterType GetItemTypeById(int itemId) => GetItemConfigByID(itemId) is { } item ? Type2Booster(item.ItemType) : None;

    /// <summary>No item has to be unlocked before it is used.</summary>
    public bool IsUnlock(int itemId) => true;

    /// <summary>Unlimited energy counts in seconds.</summary>
    public int ItemNumber(int itemId) => KeeperOf(itemId).Get();

    public void SetItemNumber(int itemId, int num)
    {
        // The wallet of unlimited energy would add to the time that is left.
        if (GetItemTypeById(itemId) == EnergyInfinite)
            HotelEnergyModel.Instance.SetEnergyUnlimitedTimeDirectly(num * 1000L);
        else
            KeeperOf(itemId).Set(num);
    }

    /// <summary>Items that last a while are given in seconds. False only for less than one.</summary>
    public bool AddItem(int itemId, int addNum, HotelChangeReason? args, bool disEvent = true)
    {
        if (addNum < 1)
            return false;
        Give(itemId, addNum, args, disEvent);
        if (disEvent)
            OnItemIncreased(itemId, ItemNumber(itemId), addNum);
        return true;
    }

    /// <summary>Gives a gift: counts by item id. Their counters wait for <see cref="Wallet.Gifts.Landed"/>.</summary>
    public void AddItems(Dictionary<int, int> gift, HotelChangeReason args) =>
        AddEach(gift.Select(static item => (item.Key, item.Value)), args);

    /// <summary>The same, one after another: the statistics hear of an item as often as it stands there.</summary>
    public void AddEach(IEnumerable<(int Id, int Count)> gift, HotelChangeReason args)
    {
        foreach (var (itemId, count) in gift)
        {
            // All items share one reason, and each booster leaves its id in it, so the id is reset for each item.
            args.boostId = 0;
            AddItem(itemId, count, args, disEvent: false);
        }
    }

    /// <summary>Takes all or nothing.</summary>
    public bool CostItem(int itemId, int costNum, HotelChangeReason? args, bool disEvent = true)
    {
        if (costNum < 1)
            return false;
        var isTaken = Take(itemId, costNum, args, disEvent);
        if (!isTaken)
            return false;
        if (disEvent)
            OnItemDecreased(itemId, ItemNumber(itemId), costNum);
        EventDispatcher.Queue(EventEnum.CHANGE_ITEM_USE, itemId);
        return true;
    }

    public void OnItemIncreased(int itemId, int curNum, int addNum) =>
        EventDispatcher.Queue(EventEnum.CHANGE_ITEM, itemId, curNum, addNum);

    public void OnItemDecreased(int itemId, int curNum, int costNum) =>
        EventDispatcher.Queue(EventEnum.CHANGE_ITEM, itemId, curNum, -costNum);

    /// <summary>Gives an item that is owned only once.</summary>
    public void UnlockItem(int itemId, HotelChangeReason? args)
    {
        var isNew = ItemNumber(itemId) == 0;
        SetItemNumber(itemId, 1);
        if (isNew)
            Tell(itemId, 1, args);
    }

    public void AddDecoEffect(int itemId, HotelChangeReason? args)
    {
        UnlockItem(itemId, args);
        EventDispatcher.Queue(EventEnum.OnRewardDecoEffect, itemId);
    }

    public Sprite? GetItemSprite(int itemId)
    {
        if (GetItemConfigByID(itemId) is not { } item)
        {
            Log.Error($"There is no item {itemId}");
            return null;
        }
        var furthestCoin = itemId == FurthestCoinId ? HotelUtils.GetWorldCoinSprite(ClientMgr.Instance.MaxWorldID) : null;
        return furthestCoin ?? HotelUtils.GetCommonSprite(item.ItemIcon);
    }

    /// <summary>The world whose coins the item stands for; null when it names none.</summary>
    internal int? CoinWorldOf(int itemId) =>
        GetItemTypeById(itemId) == AutoConvertCoin
            ? ClientMgr.Instance.MaxWorldID
            : HotelConfigManager.Instance.HotelWorldConfigs.Find(row => row.CoinId == itemId)?.WorldId;

    // Several items can stand for one currency. Null for an item that is counted by itself.
    private ResourceKeeper? CurrencyOf(int itemId) =>
        GetItemTypeById(itemId) switch
        {
            Diamond => Keepers.Of(ResourceId.Diamond),
            Star => Keepers.Of(ResourceId.Star),
            Coin => Keepers.Of(ResourceId.Coin),
            Energy => Keepers.Of(ResourceId.Energy),
            EnergyInfinite => Keepers.Of(ResourceId.infinity_energy),
            _ => null,
        };

    // An item that no wallet keeps is counted here.
    private ResourceKeeper KeeperOf(int itemId) =>
        CurrencyOf(itemId)
        ?? Keepers.Of(itemId)
        ?? new(() => Saved.ItemData.GetValueOrDefault(itemId), num => Saved.ItemData[itemId] = Math.Max(num, 0));

    private void Give(int itemId, int num, HotelChangeReason? args, bool disEvent)
    {
        var type = GetItemTypeById(itemId);
        switch (type)
        {
            // Coins are given to the world that the item names, but always spent in the current one.
            case Coin or AutoConvertCoin:
                var world = CoinWorldOf(itemId) ?? ClientMgr.Instance.CurWorldId;
                HotelCoinModel.Instance.AddCoinByWorldId(world, num, args, disEvent);
                return;
            case InfinityFlyShoes or InfinitySandglass or InfinityDoublecoins:
                args?.boostId = (uint)itemId;
                AddInfinityBoosterTime(type, num * 1000L, args);
                return;
            // These items are kept by the feature that gives them.
            case BattlePassCoin or Furniture or Portrait:
                return;
            case DecoEffect:
                AddDecoEffect(itemId, args);
                return;
        }
        // Scripts hear of stars at once. No gift of the hotel game has any, so no counter runs ahead of its flight.
        var tells = disEvent || type == Star;
        if (CurrencyOf(itemId) is { } currency)
            currency.Add(num, args, tells);
        else if (itemId is >= FirstOutfitId and <= LastOutfitId)
            GiveOutfit(itemId);
        else
        {
            // Without the reason: the statistics hear of it once, from here.
            KeeperOf(itemId).Add(num, null, true);
            Tell(itemId, num, args);
        }
    }

    private bool Take(int itemId, int num, HotelChangeReason? args, bool disEvent)
    {
        var keeper = KeeperOf(itemId);
        var isEndless = keeper.IsEndless?.Invoke() ?? false;
        if (keeper.Get() < num && !isEndless)
            return false;
        if (CurrencyOf(itemId) is { } currency)
            currency.Spend(num, args, disEvent);
        else
        {
            keeper.Spend(num, null, true);
            Tell(itemId, -num, args);
        }
        return true;
    }

    private void GiveOutfit(int itemId)
    {
        if (GetItemConfigByID(itemId) is { } item)
            HotelFashionModel.Instance.AddFashion(item.ItemType, ForGood);
    }

    private void Tell(int itemId, int change, HotelChangeReason? args)
    {
        args?.boostId = (uint)itemId;
        HotelBI.Instance.SendItemChangeEvent(Boost, change, ItemNumber(itemId), args);
    }
}
