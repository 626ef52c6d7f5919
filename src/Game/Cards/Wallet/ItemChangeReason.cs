/*
 * Numbers the causes of a change; SendItemChangeEvent sends the number, not the name, so
 * renumbering changes what the collector receives. The numbers have gaps, so give a new cause an
 * explicit, unused one.
 */
namespace Game.Cards.Wallet;

/// <summary>Why coins or items changed, for the statistics.</summary>
public enum ItemChangeReason
{
    Debug = 0,
    BindApple = 2,
    Mail = 3,
    Iap = 4,
    CreateProfile = 5,
    PassLevel = 6,
    DailyBonus = 7,
    TaskReward = 8,
    Harvest = 9,
    LevelPlay = 11,
    BuyAdd5 = 12,
    BuyRevoke = 13,
    BuyWild = 14,
    Decorate = 15,
    Balloon = 16,
    BuyFreeticket = 18,
    Invite = 19,
    LevelPurchase = 20,
    LevelUse = 21,
    BuyBoost = 22,
    BoostShop = 23,
    GuiideFree = 24,
    CookingGet = 31,
    Jackpot = 36,
    Flygift = 37,
    RoomComplete = 43,
    Revoke = 45,
    DailytaskFinalReward = 46,
}
