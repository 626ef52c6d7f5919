using System.Globalization;
using Engine;
using Game.Config.General;
using Game.Frame;
using Game.Store;
using Game.UI;
using Game.Wallet;

namespace Game.Events.PiggyBank;

// From the buy button to the coins. The payment may be completed in a later run of the game or of the event, so it names its
// bank.
public sealed partial class PiggyBankActivityModel
{
    public string GetCurrentPrice(string configId = "") =>
        GetConfig(configId) is not { } row
            ? ""
            : StoreModel.Instance.GetProductInfo(row.ShopItemId)?.metadata?.localizedPriceString ?? row.CurPrice;

    public void Purchase(int shopItemId)
    {
        if (!Host.Device.IsOnline)
        {
            CommonUtils.TellOffline();
            return;
        }
        var id = GetConfigIdByShopConfigId(shopItemId);
        StoreModel.Instance.Purchase(shopItemId, FormattableString.Invariant($"{PayoutOf(StorageKey, id)} {id} {StorageKey}"));
    }

    /// <summary>
    /// The bank that a shop row sells: the player's own, else one of her chain, else any. Empty when it sells none.
    /// </summary>
    public string GetConfigIdByShopConfigId(int shopItemId) =>
        Tables
            .GetAllPiggyBankActivityConfigs()
            .Where(row => row.ShopItemId == shopItemId)
            .OrderByDescending(row => row.Id == Runs.GetValueOrDefault(StorageKey)?.NowDataId)
            .ThenByDescending(static row => Tables.GetPiggyBankActivityConfigIDs().Contains(row.Id))
            .FirstOrDefault()
            ?.Id
        ?? "";

    /// <summary>Grants a paid bank and moves on to the next; the window only shows it.</summary>
    public void PopRewardUIWindow(Shop row, string order = "", StoreModel.BIIAPExtra? extra = null)
    {
        if (!CanPay(row, order))
        {
            MainThread.Post(static () => CommonUtils.Tell("UI_notice_order_resend_contactus"));
            return;
        }
        var (promised, id, key) = Read(row, order);
        var coins = PayoutOf(key, id, promised);
        PurchasedSuccessfully(row, coins);
        if (Runs.GetValueOrDefault(key) is { } run && run.NowDataId == id)
            MoveOn(run);
        MainThread.Post(() => UIManager.Instance.OpenWindow(PiggyBankRewardController.Path, UIWindowType.Fixed, coins));
    }

    /// <summary>
    /// Whether a payment can be paid out. The player gets the amount that the buy button showed, even if the tables have changed.
    /// Without that amount the row must sell a bank, and the event must have its files.
    /// </summary>
    internal bool CanPay(Shop row, string order)
    {
        var (promised, id, _) = Read(row, order);
        return promised > 0 || id.Length > 0 && IsActivityResAllDownloaded();
    }

    private (int Promised, string Id, string Key) Read(Shop row, string order)
    {
        if (
            order.Split(' ', 3) is [var amount, var bank, var run]
            && int.TryParse(amount, CultureInfo.InvariantCulture, out var promised)
            && promised > 0
        )
            return (promised, bank, run);
        return (0, GetConfigIdByShopConfigId(row.Id), StorageKey);
    }

    private static void PurchasedSuccessfully(Shop row, int amount)
    {
        // Paid in both games: as coins for the cards, and as diamonds for the hotel. The statistics get the coins that she had
        // before.
        var wallet = CardPlayerModle.Instance;
        SolitaireBIManager.Instance.SendItemChangeEvent("Coin", amount, wallet.GetPlayerCoinCount(), row.Reason);
        wallet.AddPlayerCoin(amount, null);
        Frame.UserData.Instance.AddRes(ResourceId.Diamond, amount, disEvent: false);
    }

    // At least what the player saw when she pressed the button. A bank paid for below its minimum pays the most that it can hold.
    private static int PayoutOf(string key, string id, int promised = 0)
    {
        var held = Math.Max(RecordOf(key, id)?.DiamondData ?? 0, promised);
        return Tables.RowOf(id) is { } row && held < row.RewardDown ? row.RewardUp : held;
    }
}
