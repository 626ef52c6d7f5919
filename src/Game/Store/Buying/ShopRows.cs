using Engine;
using Game.Ads;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Config.PlayerGroups;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Network;
using static Game.Store.eStoreProductType;

namespace Game.Store;

/// <summary>
/// What the player can buy, and what each row brings and costs: <c>row.Goods</c> and <c>row.PriceText</c>. The rows stand in the
/// sheets usershop and userhotelbundleconfig.
/// </summary>
public static class ShopRows
{
    /// <summary>The rows that the player's group can buy, for both games.</summary>
    public static List<Shop> OfGroup => HotelConfigManager.Instance.HotelShopConfigs;

    private static List<HotelBundleConfig> BundlesOfGroup => HotelConfigManager.Instance.HotelBundleConfigs;

    private static ClientUserGroupConfigManager Tables => ClientUserGroupConfigManager.Instance;

    /// <summary>
    /// The rows of the player's group, then those of all groups: a purchase is granted even if her group has changed.
    /// </summary>
    public static IEnumerable<Shop> All => OfGroup.Concat(Tables.UserShopList);

    /// <summary>The coins for the store's video, which grow with the levels.</summary>
    public static int VideoCoins =>
        QZ7Utils.GetCurRVReward(
            CardPassModle.Instance.NextLevel?.EnterGold ?? 0,
            UserGroupModel.Instance.VideoAt(RewardedVideoPositionEnum.ShopBuyRewardVideo)
        );

    extension(Shop row)
    {
        public eStoreProductType Type => (eStoreProductType)row.ProductType;

        /// <summary>Whether the row sells the content of a bundle, which the store grants by itself.</summary>
        public bool HoldsBundle =>
            row.Type is Bundle or LimitBundle or StaterPack or FailPack or SlotPack or CardSkinPack or >= FirstPack;

        /// <summary>Whether its goods belong to the hotel game, whose rows are never shown beside the card game's.</summary>
        public bool IsForHotel => row.Type is Diamond or SpecialOffer;

        /// <summary>The reason that the statistics get for bought goods.</summary>
        public SolitaireBIManager.ItemChangeReasonArgs Reason =>
            new(ItemChangeReason.Iap, row.Product_id) { extras = { ["product_id"] = row.Product_id } };

        /// <summary>The price as the store writes it, else in the table's dollars.</summary>
        public string PriceText => CommonUtils.GetLocalizedPriceString(row);

        /// <summary>The price that is struck out; "" when it is not higher than the real one.</summary>
        public string OldPriceText =>
            row.OriginalPrice <= row.Price ? ""
            : StoreModel.Instance.GetProductInfo(row.Id) is null ? $"${row.OriginalPrice}"
            : IAPUtils.GetLocalizedPriceString(row.OriginalPrice);

        /// <summary>The price as a share of the old one; 100 without an old one.</summary>
        public int PercentOfOldPrice =>
            row.OriginalPrice > row.Price ? (int)MathF.Round(row.Price * 100 / row.OriginalPrice) : 100;

        /// <summary>The goods that the store shows, each item once. Empty when only a feature knows them.</summary>
        public List<Reward> Goods =>
            [
                .. from entry in Entries(row)
                group entry.Count by entry.Id into counts
                let item = QZ7Utils.GetItem(counts.Key)
                where item is not null
                select new Reward(item, counts.Sum()),
            ];
    }

    /// <summary>Takes the rows of the player's group, now and whenever it changes.</summary>
    public static void Init()
    {
        TakeFromGroup(null);
        EventDispatcher.Instance.RemoveEventListener(EventEnum.USER_GROUP_REFRESH, TakeFromGroup);
        EventDispatcher.Instance.AddEventListener(EventEnum.USER_GROUP_REFRESH, TakeFromGroup);
    }

    /// <summary>Why the tables cannot grant the row, or null.</summary>
    public static string? FaultOf(Shop row, HotelBundleConfig? bundle) =>
        row.Type switch
        {
            Gold when row.Amount < 1 => "sells no coins",
            Diamond when row.Amount < 1 => "sells no diamonds",
            eStoreProductType.WildShop when CardShopModel.OfferOf(row) is not { RewardCount: > 0 } =>
                "has no wild cards in the sheet wildshop",
            // The store hands over a bundle only with rows of certain types: with another it would be paid for and never come.
            _ when !row.HoldsBundle => bundle is null ? null : "has a bundle, which rows of its type do not sell",
            _ when bundle is not { BundleItemList.Count: > 0 } => "has no bundle",
            _ when !IsPaired(bundle) => "has a bundle whose lists differ in length",
            _ when bundle.BundleItemList.Exists(static id => QZ7Utils.GetItem(id) is null) => "has a bundle with an unknown item",
            _ when bundle.BundleItemCountList.Exists(static count => count < 1) => "has a bundle with a count below 1",
            _ => null,
        };

    /// <summary>What a row sells as a bundle: by the tables of the player's group, else by those of any group.</summary>
    public static HotelBundleConfig? BundleOf(Shop row) =>
        BundlesOfGroup.Concat(Tables.UserHotelBundleConfigList).FirstOrDefault(bundle => bundle.ShopItemId == row.Id);

    internal static bool IsPaired(HotelBundleConfig bundle) => bundle.BundleItemList.Count == bundle.BundleItemCountList.Count;

    private static void TakeFromGroup(BaseEvent? refresh)
    {
        var group = ClientUserGroupModel.Instance;
        BundlesOfGroup.Clear();
        BundlesOfGroup.AddRange(group.GetUserGroupHotelBundleConfigs()?.Values ?? []);
        OfGroup.Clear();
        foreach (var row in group.GetUserGroupShopConfig()?.Values ?? [])
        {
            if (FaultOf(row, BundlesOfGroup.Find(bundle => bundle.ShopItemId == row.Id)) is { } fault)
                Log.Error($"Row {row.Id} of the shop {fault}, so it is not sold");
            else
                OfGroup.Add(row);
        }
    }

    private static IEnumerable<(int Id, int Count)> Entries(Shop row)
    {
        switch (row.Type)
        {
            case Gold:
                return [(ResourceId.Gold, row.Amount)];
            case Diamond:
                return [(ResourceId.Diamond, row.Amount)];
            case WatchRewardVideo:
                return [(ResourceId.Gold, VideoCoins)];
            case eStoreProductType.WildShop:
                var offer = CardShopModel.OfferOf(row);
                return offer is null ? [] : [(CardShopModel.WildCard, offer.RewardCount)];
            case SpecialOffer:
                var tier = HotelSpecialOfferModel.Instance.GetConfigByShopID(row.Id);
                return tier is null ? [] : tier.RewardItemList.Zip(tier.RewardItemCountList);
            default:
                var bundle = row.HoldsBundle ? BundleOf(row) : null;
                return bundle is not null && IsPaired(bundle) ? bundle.BundleItemList.Zip(bundle.BundleItemCountList) : [];
        }
    }
}
