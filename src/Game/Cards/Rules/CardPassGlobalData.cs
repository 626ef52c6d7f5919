/*
 * Holds settings as plain settable values and checks none of them, so a wrong number goes
 * unnoticed here. Numbers that nobody sets stay 0, while the array and the combo list start empty
 * rather than null and can be read before they are filled. The lookup scans the list anew at each
 * call, so rows added or replaced later count at once.
 */
namespace Game.Cards.Rules;

/// <summary>The settings that all card levels share: one row of the global table and the combo table.</summary>
public sealed class CardPassGlobalData
{
    public float CheatBasePro { get; set; }
    public float CheatSurePro { get; set; }
    public float RecheatFailCount { get; set; }
    /// <summary>
    /// Empty until it is set, so check the length before indexing.
    /// </summary>
    public int[] PassBetProArr { get; set; } = [];
    public float StarRewardPro { get; set; }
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
    public long GrowUpHarvestSpanTime { get; set; }
    public float HarvestRewardPro { get; set; }
    public float HarvestRewardBase { get; set; }
    public int ClickDogReward { get; set; }
    public int ClickDogDailyCount { get; set; }
    public int FaceBookBindReward { get; set; }
    public int MenuGameInOpen { get; set; }
    public int ShopGameInOpen { get; set; }
    public int DailyTaskOpenPassId { get; set; }
    public int FBLikeUsOpenPassId { get; set; }
    public int FBLikeUsRewardGold { get; set; }
    public int WatchRVActivityOpenPassId { get; set; }
    public int SuplusSceneNotCheatDisableCount { get; set; }
    public int SoftGuideTimer { get; set; }
    public int SpecialSceneCardCheatPro { get; set; }
    /// <summary>
    /// Order matters when two rows share a RewardType: the lookup stops at the earlier one and the
    /// later one is never returned.
    /// </summary>
    public List<CardCombineData> CombineRewardList { get; set; } = [];

    /// <summary>
    /// Null means that no row has this type, which is also the answer while the list is empty.
    /// </summary>
    public CardCombineData? GetCardCombineDataByCombineType(CardPassCombineType combineType)
    {
        foreach (var row in CombineRewardList)
            if (row.RewardType == combineType)
                return row;
        return null;
    }
}
