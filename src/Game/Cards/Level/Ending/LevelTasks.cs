using Game.Cards.Rules;
using Game.Wallet;
using static Game.Wallet.CardTaskTargetType;

namespace Game.Cards.Level;

/// <summary>
/// What a level counts for tasks, with its value: for the player, and for those of <c>tools/Levels purse</c>, who play without a
/// window.
/// </summary>
public static class LevelTasks
{
    public static (CardTaskTargetType Target, int Value)[] OfEntry(CardPassData pass) =>
        [(EnterCardPassId, pass.Id), (EnterCardPassTotalCount, pass.Id)];

    public static (CardTaskTargetType Target, int Value)[] Of(in Step step) =>
        step.Kind switch
        {
            StepKind.Played =>
            [
                (SolitaireTotalCount, 1),
                (SolitaireCardValue, step.Card!.Code),
                (SolitaireCardColor, step.Card.Code),
                (CombineMaxCount, step.Amount),
            ],
            StepKind.ComboReward => [(CombineRewardCount, 1)],
            _ => [],
        };

    /// <summary>Counted when a level is won, before it pays.</summary>
    public static (CardTaskTargetType Target, int Value)[] OfSpareCards(CardLevel level) =>
        [(SurplusHandCardTotalCount, level.Stock.Count), (HandCardTotalPassCount, level.Stock.Count)];

    public static (CardTaskTargetType Target, int Value)[] OfWin(CardLevel level) =>
        [(GetTotalStar, level.Stars), (PassCardPassId, level.Pass.Id), (PassCardPassCount, level.Pass.Id)];
}
