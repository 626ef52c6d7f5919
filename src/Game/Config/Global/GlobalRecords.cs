// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Global;

public sealed class Consts // unread
{
    public int Id;
    public string Value = "";
}

/// <summary>
/// Global settings of the card game. Only the first row counts. An "open" member is the id of the level from which something is
/// available.
/// </summary>
public sealed class CardGlobalConfig
{
    public int Id;

    /// <summary>Chance of help that each turn of the stock adds.</summary>
    public float CheatBasePro;

    /// <summary>Pressure at which the stock always helps.</summary>
    public float CheatSurePro;

    /// <summary>With this many stock cards or fewer, the deal never hinders.</summary>
    public int RecheatFailCount;

    /// <summary>Stakes offered at a level's entry.</summary>
    public List<int> PassBetProArr = [];
    public float StarRewardPro; // unread

    /// <summary>Price increase for each earlier purchase in a level.</summary>
    public float BuyItemPro;
    public int PlayerInitCoinCount;
    public float PigBankRewardPro; // unread
    public int PigBankStorageUpPro; // unread
    public int SeverActivityDataFetchCD; // unread
    public int AnouncementUnlockPassId;
    public int RateUsUnlockLevel;
    public int InviteRewardDiamond;
    public int InviteRewardLevel;
    public int OpenDailySignPassId;
    public int OpenReturnBtn;
    public int OpenBuyWildCard;
    public int OpenAddCardBtn;
    public int OpenCombineReward; // unread
    public int OpenHaverstBtn;

    /// <summary>Milliseconds between two harvests.</summary>
    public long GrowUpHarvestSpanTime;

    /// <summary>Harvest coins for each coin of entry cost.</summary>
    public float HarvestRewardPro;

    /// <summary>Harvest coins in addition.</summary>
    public int HarvestRewardBase;
    public int ClickDogReward;
    public int ClickDogDailyCount;
    public int FaceBookBindReward;
    public int FriendGiftCoins;
    public int MenuGameInOpen;
    public int ShopGameInOpen;
    public int DailyTaskOpenPassId;
    public int FBLikeUsOpenPassId;
    public int FBLikeUsRewardGold;
    public int WatchRVActivityOpenPassId; // unread
    public int LuckyTurnFreeCount; // unread

    /// <summary>Level index from which removing advertisements is offered.</summary>
    public int AdwindowFirstpopout;

    /// <summary>Levels between two such offers.</summary>
    public int AdwindowProactivepopput;
    public int AdwindowEnoughpopout;
    public int AdwindowLesspopout;

    /// <summary>Plays of a level after which the deal always may help.</summary>
    public int SuplusSceneNotCheatDisableCount;

    /// <summary>Seconds of rest before a hint.</summary>
    public int SoftGuideTimer;

    /// <summary>Chance of help on special cards, in ten-thousandths.</summary>
    public int SpecialSceneCardCheatPro;
}

/// <summary>The sprite for a name that the card game uses. The first row of a name is taken.</summary>
public sealed class SpriteAtlasUseName
{
    public int Id;
    public string UseName = "";
    public string SpriteAtlasPath = ""; // unread
    public string SpriteName = "";
}
