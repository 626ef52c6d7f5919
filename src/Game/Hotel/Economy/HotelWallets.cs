using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>Joins the hotel's wallets to the rest of the game, and to the save that is loaded.</summary>
internal static class HotelWallets
{
    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    private static HotelCoinModel Coins => HotelCoinModel.Instance;

    private static HotelDiamondModel Diamonds => HotelDiamondModel.Instance;

    private static HotelEnergyModel Energy => HotelEnergyModel.Instance;

    public static void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
            CardPlayerModle.Instance.Others = new(
                Count: static id => HotelItemModel.Instance.ItemNumber(id),
                Add: static (id, count, args) => HotelItemModel.Instance.AddItem(id, count, Translated(args)),
                Cost: static (id, count, args) => HotelItemModel.Instance.CostItem(id, count, Translated(args)),
                Landed: static id =>
                {
                    if (!HotelUtils.SendItemChangeEventOnFlyEnd(id))
                        EventDispatcher.Queue(EventEnum.CHANGE_ITEM, id, HotelItemModel.Instance.ItemNumber(id), 0);
                }
            )
        );
        game.AtStart("hotel wallets", Open);
        game.Keep(
            ResourceId.Diamond,
            new ResourceKeeper(static () => Diamonds.DiamondNumber(), static num => Diamonds.SetDiamondNumber(num))
            {
                Add = static (num, why, tells) => Diamonds.AddDiamond(num, why, tells),
                Spend = static (num, why, tells) => Diamonds.CostDiamond(num, why, tells),
                More = static () => HotelWindows.OfferDiamonds("hud"),
                IsOnSale = static () => Diamonds.Shop.HasSale(),
            }
        );
        game.Keep(
            ResourceId.Coin,
            new ResourceKeeper(static () => Coins.CoinNumber(), static num => Coins.SetCoin(num))
            {
                Add = static (num, why, tells) => Coins.AddCoin(num, why, tells),
                Spend = static (num, why, _) => Coins.CostCoin(num, why),
            }
        );
        game.Keep(
            ResourceId.Energy,
            new ResourceKeeper(static () => Energy.EnergyNumber(), static num => Energy.SetEnergy(num))
            {
                Add = static (num, why, _) => Energy.AddReward(num, why),
                Spend = static (num, why, _) => Energy.CostEnergy(num, why),
                Text = EnergyText,
                IsEndless = static () => Energy.IsEnergyUnlimited(),
                Tip = static () =>
                    Energy.IsEnergyUnlimited() ? "UI_common_life_infinite"
                    : Energy.IsEnergyFull() ? "UI_common_life_full"
                    : null,
                More = static () => Energy.ShowRefillEnergyUI(),
            }
        );
        // Counted in seconds. Setting it lengthens the time that is left, as adding does.
        game.Keep(
            ResourceId.infinity_energy,
            new ResourceKeeper(
                static () => int.CreateSaturating(Energy.EnergyUnlimitedLeftTime() / 1000),
                static seconds => Lengthen(seconds)
            )
            {
                Add = static (seconds, why, _) => Lengthen(seconds, why),
                Spend = static (seconds, why, _) => Lengthen(-seconds, why),
            }
        );
    }

    /// <summary>
    /// Moves the currencies of older saves, which were plain counters, into the wallets, and gives a new save the first amount of
    /// each. The save itself shows whether that was done, so this can be called at any time.
    /// </summary>
    public static void Open()
    {
        var settings = HotelConfigManager.Instance.HotelGlobalConfig;
        var isNew = Saved.CoinData.Count == 0;
        var coins = Coins.CoinNumberByWorldId(HotelConst.InitWorldId);
        Diamonds.SetDiamondNumber(Filled(ResourceId.Diamond, Diamonds.DiamondNumber(), settings.GemInitialAmount));
        Coins.SetCoinByWorldId(HotelConst.InitWorldId, Filled(ResourceId.Coin, coins, settings.CoinInitialAmount));
        Energy.SetEnergy(Filled(ResourceId.Energy, Energy.EnergyNumber(), settings.MaxUserEnergy));
        if (isNew && Saved.LastAddEnergyTime <= 0)
            Energy.StorageAutoAddEnergyTime(Utils.GetTimeStamp());
        var endless = TakeCounter(ResourceId.infinity_energy) ?? 0;
        if (endless > 0)
            Lengthen(endless);
        // The model is created now, because that removes boosters that have run out.
        _ = HotelItemModel.Instance;
        UserData.Instance.ItemKeeper = ItemKeeper;
        EffectManager.Instance.CoinEffectOf = CoinEffectOf;

        // Adds the older save's counter, which is removed, or a new save's first amount.
        int Filled(int resourceId, int has, int first)
        {
            var gift = isNew && has == 0 ? first : 0;
            return int.CreateSaturating((long)has + (TakeCounter(resourceId) ?? gift));
        }
    }

    // Each game has its own numbers for reasons: only a reason whose name both have is passed on.
    private static HotelChangeReason? Translated(SolitaireBIManager.ItemChangeReasonArgs? args) =>
        args is not null && Enum.TryParse<Protocol.BiEventQuillane.Types.ItemChangeReason>($"{args.reason}", out var reason)
            ? new(reason) { data1 = args.data1, data2 = args.data2 }
            : null;

    // Boosters, outfits, and the items that stand for a currency.
    private static ResourceKeeper? ItemKeeper(int itemId)
    {
        var items = HotelItemModel.Instance;
        if (items.GetItemConfigByID(itemId) is null)
            return null;
        return new(() => items.ItemNumber(itemId), num => items.SetItemNumber(itemId, num))
        {
            Add = (num, why, tells) => items.AddItem(itemId, num, why, tells),
            Spend = (num, why, tells) => items.CostItem(itemId, num, why, tells),
        };
    }

    private static string CoinEffectOf(int itemId) =>
        HotelItemModel.Instance.CoinWorldOf(itemId) is { } world && HotelUtils.GetWorldCfg(world) is { } row
            ? row.flyCoinEffect
            : HotelUtils.GetCurWorldCoinEff();

    private static int? TakeCounter(int resourceId) =>
        Saved.BoostsData.Remove($"{resourceId}", out var count) ? Math.Max(count, 0) : null;

    private static void Lengthen(int seconds, HotelChangeReason? why = null) => Energy.AddUnlimitedTime(seconds * 1000L, why);

    private static string EnergyText() =>
        Energy.IsEnergyUnlimited() ? CommonUtils.FormatLongToShortTimeStr(Energy.EnergyUnlimitedLeftTime())
        : Energy.IsEnergyEmpty() ? CommonUtils.FormatLongToShortTimeStr(Energy.LeftAutoAddEnergyTime())
        : $"{Energy.DisplayEnergyNumber()}/{Energy.MaxEnergy()}";
}
