namespace Game.Wallet;

/// <summary>
/// The events that tasks count. A new one is also told by the simulated player in tools/Levels/Purse, who has no windows to do it.
/// </summary>
public enum CardTaskTargetType
{
    GetTotalStar = 1,
    CombineRewardCount,
    CombineMaxCount,
    PassCardPassId,
    PassCardPassCount,
    EnterCardPassId,
    EnterCardPassTotalCount,
    GetHarvestTotalCount,
    SolitaireTotalCount,
    SolitaireCardValue,
    SolitaireCardColor,
    SurplusHandCardTotalCount,
    HandCardTotalPassCount,
    GetCoin,
    CostCoin,
    DecorationCount,
    UseBoostCount,
}
