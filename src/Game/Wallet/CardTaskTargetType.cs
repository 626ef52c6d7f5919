namespace Game.Wallet;

/// <summary>What a task counts.</summary>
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
