// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgGlobal;

public sealed class Consts
{
    public int Id { get; set; }
    public string Value { get; set; } = "";
}

/// <summary>Global settings of the card game. Only the first row counts. An "open" member is the id of the level from which something is available.</summary>
public sealed class CardGlobalConfig
{
    public int Id { get; set; }
    /// <summary>Chance of help added a turn of the stock.</summary>
    public float CheatBasePro { get; set; }
    /// <summary>Pressure at which the stock always helps.</summary>
    public float CheatSurePro { get; set; }
    /// <summary>With this many stock cards or fewer, the deal never hinders.</summary>
    public int RecheatFailCount { get; set; }
    /// <summary>Stakes offered at a level's entry.</summary>
    public List<int> PassBetProArr { get; set; } = [];
    public float StarRewardPro { get; set; }
    /// <summary>Price rise for each earlier purchase in a level.</summary>
    public float BuyItemPro { get; set; }
    public int PlayerInitCoinCount { get; set; }
    public float PigBankRewardPro { get; set; }
    public int PigBankStorageUpPro { get; set; }
    public int SeverActivityDataFetchCD { get; set; }
    public int AnouncementUnlockPassId { get; set; }
    public int RateUsUnlockLevel { get; set; }
    public int InviteRewardDiamond { get; set; }
    public int InviteRewardLevel { get; set; }
    public int OpenDailySignPassId { get; set; }
    public int OpenReturnBtn { get; set; }
    public int OpenBuyWildCard { get; set; }
    public int OpenAddCardBtn { get; set; }
    public int OpenCombineReward { get; set; }
    public int OpenHaverstBtn { get; set; }
    /// <summary>Milliseconds between two harvests.</summary>
    public long GrowUpHarvestSpanTime { get; set; }
    /// <summary>Harvest coins for each coin of entry cost.</summary>
    public float HarvestRewardPro { get; set; }
    /// <summary>Harvest coins besides.</summary>
    public int HarvestRewardBase { get; set; }
    public int ClickDogReward { get; set; }
    public int ClickDogDailyCount { get; set; }
    public int FaceBookBindReward { get; set; }
    public int MenuGameInOpen { get; set; }
    public int ShopGameInOpen { get; set; }
    public int DailyTaskOpenPassId { get; set; }
    public int FBLikeUsOpenPassId { get; set; }
    public int FBLikeUsRewardGold { get; set; }
    public int WatchRVActivityOpenPassId { get; set; }
    public int LuckyTurnFreeCount { get; set; }
    /// <summary>Level index from which removing advertisements is offered.</summary>
    public int AdwindowFirstpopout { get; set; }
    /// <summary>Levels between two such offers.</summary>
    public int AdwindowProactivepopput { get; set; }
    public int AdwindowEnoughpopout { get; set; }
    public int AdwindowLesspopout { get; set; }
    /// <summary>Plays of a level after which the deal always may help.</summary>
    public int SuplusSceneNotCheatDisableCount { get; set; }
    /// <summary>Seconds of rest before a hint.</summary>
    public int SoftGuideTimer { get; set; }
    /// <summary>Chance of help on special cards, in ten-thousandths.</summary>
    public int SpecialSceneCardCheatPro { get; set; }
}

/// <summary>The sprite behind a name that the card game asks for. The first row of a name counts.</summary>
public sealed class SpriteAtlasUseName
{
    public int Id { get; set; }
    public string UseName { get; set; } = "";
    public string SpriteAtlasPath { get; set; } = "";
    public string SpriteName { get; set; } = "";
}
