namespace Game.Store;

/// <summary>The kinds of goods in the shop's rows. The tables hold these numbers.</summary>
public enum eStoreProductType
{
    None = -1,
    Diamond = 0,
    Gold = 1,

    /// <summary>The lower price of another row during a sale.</summary>
    Sale = 2,
    Bundle = 3,
    StaterPack = 4,
    SpecialOffer = 5,
    PiggyBank = 6,
    Christmas = 7,
    Valentine = 8,
    Recall = 9,
    MonthlyCard = 10,
    PermanentCard = 11,

    /// <summary>A bundle that can be bought only so often a day.</summary>
    LimitBundle = 12,
    BattlePassTicket = 13,
    WatchRewardVideo = 14,
    RemoveAds = 15,
    FirstCharge = 16,
    FailPack = 17,
    SeasonGoldenTicket = 18,
    SlotPack = 19,
    CardSkinPack = 20,
    WildShop = 21,

    /// <summary>From here on each number is the pack of one timed offer, and holds a bundle.</summary>
    FirstPack = 22,
}
