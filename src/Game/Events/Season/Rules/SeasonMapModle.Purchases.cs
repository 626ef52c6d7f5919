using Engine;
using Game.Config.General;
using Game.Frame;
using Game.Store;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Events.Season;

// The season's goods: the ticket to the golden rewards, levels, and both together.
public sealed partial class SeasonMapModle
{
    private const int UsualLevels = 5;

    // Paid shop rows that wait until their season runs.
    private static IList<int> Owed => StorageManager.Instance.GetStorage<StorageHotel>().SeasonOwedShopIds;

    // A season can still be paid for after its end, until it has been settled at home. It looks settled, too, while there is no
    // reward to take; but while she is being offered its goods, it is not.
    private bool TakesGoods =>
        Ladder is not null && Record is { } record && (ServerMs < record.EndTime || !record.IsGetAllReward || IsOffering);

    private bool IsOffering =>
        UIManager.Instance.IsWindowOpen(Season.TicketPath) || UIManager.Instance.IsWindowOpen(Season.LevelsPath);

    // The extra rewards of buying levels alone.
    private List<string> LevelExtras => GetSeasonUpLevelConfig()?.RewardItemList ?? [];

    public bool GetIsBuySeasonTicket() => Record?.IsBuySeasonTicket ?? false;

    public void SetIsBuySeasonTicket(bool flag) => Record?.IsBuySeasonTicket = flag;

    public int GetSeasonTicketLevelUp() => Ladder?.First.BuyTicketUpLevel ?? UsualLevels;

    public int GetSeasonUpLevelAddCount() => GetSeasonUpLevelConfig()?.AddLevel ?? UsualLevels;

    /// <summary>How an offer of so many levels is labelled: near the end of the season there are fewer left.</summary>
    public string LabelOf(int levels) => $"+{Ladder?.Left(GetGoldenTicketNum(), levels) ?? levels}";

    public string SeasonTicketGetPrice() => PriceOf(Ladder?.First.ShopId);

    public string SeasonTicketLevelUpGetPrice() => PriceOf(Ladder?.First.TicketUpLevelShopId);

    public string SeasonLevelUpGetPrice() => PriceOf(GetSeasonUpLevelConfig()?.ShopId);

    public void SeasonTicketPurchase()
    {
        if (!GetIsBuySeasonTicket() && Ladder is { } ladder)
            Purchase(ladder.First.ShopId);
    }

    public void SeasonTicketLevelUpPurchase()
    {
        if (!GetIsBuySeasonTicket() && Ladder is { } ladder)
            Purchase(ladder.First.TicketUpLevelShopId);
    }

    public void SeasonLevelUpPurchase()
    {
        if (GetSeasonUpLevelConfig() is { } offer)
            Purchase(offer.ShopId);
    }

    public void Purchase(int shopId)
    {
        if (Host.Device.IsOnline)
            StoreModel.Instance.Purchase(shopId, Season.Folder);
        else
            CommonUtils.TellOffline();
    }

    /// <summary>Called when the row is paid for. While this season does not run, the purchase is kept in the save.</summary>
    public void SeasonTicketOnPurchase(Shop row)
    {
        if (SeasonInstance.Selling(row.Id) != Season)
            return;
        Owed.Add(row.Id);
        GrantPending();
    }

    private static string PriceOf(int? shopId) => shopId is { } id ? CommonUtils.GetLocalizedPriceString(id) : "";

    private void GrantPending()
    {
        var due = Owed.Where(id => TakesGoods && SeasonInstance.Selling(id) == Season).ToList();
        foreach (var shopId in due)
            StorageManager.Instance.InOneWrite(() =>
            {
                Owed.Remove(shopId);
                Grant(shopId);
            });
        due.ForEach(ShowPurchase);
    }

    private int LevelsWithTicket(int shopId) => shopId == Season.TicketUpLevelShopId ? GetSeasonTicketLevelUp() : 0;

    private void Grant(int shopId)
    {
        if (shopId == Season.LevelsShopId)
        {
            var more = GetSeasonUpLevelAddCount();
            Gifts.Grant(LevelExtras, new(ItemChangeReason.LevelPurchaseBundle));
            AddSeasonLevel(more, new(ItemChangeReason.LevelPurchaseBundle, $"{more}"));
            return;
        }
        var levels = LevelsWithTicket(shopId);
        SetIsBuySeasonTicket(true);
        // A wrong clock may have ended and settled the season earlier. This looks for golden rewards that can still be fetched.
        CheckAllRewarded();
        AddSeasonLevel(levels, new(ItemChangeReason.BpShortcut, $"{levels}"));
    }

    private void ShowPurchase(int shopId)
    {
        if (shopId == Season.LevelsShopId)
            ShowPurchaseLevelUpReward();
        else
            ShowPurchaseTicketReward(LevelsWithTicket(shopId));
    }

    private void ShowPurchaseTicketReward(int levels)
    {
        Thank("UI_SuccessfulPurchase", Season.TicketPath);
        EventDispatcher.Announce(EventEnum.CardPass_SeasonTicketBuyComplete, levels);
    }

    private void ShowPurchaseLevelUpReward()
    {
        var from = Util.FindSeasonLevelUpWindow()?.CanvasPosition ?? Vector2.Zero;
        Thank("UI_SuccessfulPurchase_points", Season.LevelsPath);
        foreach (var (item, count) in Reward.Parse(LevelExtras))
            Gifts.FlyItem(item.Id, count, from, looksLikeOne: true);
    }

    private static void Thank(string words, string window)
    {
        UIManager.Instance.CloseWindow(window);
        CommonTipsCtrl.Instance.OpenTips(words);
    }
}
