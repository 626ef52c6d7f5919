namespace Game.Wallet;

/// <summary>The events that tasks count. How to add one stands in Tasks/README.md.</summary>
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
