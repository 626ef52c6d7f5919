using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>Remembers where each coin of a level came from, by listening to the steps that the rules report.</summary>
internal sealed class CoinTally
{
    private readonly List<(CoinSource Source, int Coins)> paid = [];
    private CoinSource payer;

    /// <summary>The sources that paid anything, with their sums.</summary>
    public List<(CoinSource Source, int Coins)> Lines =>
        [
            .. paid.GroupBy(static each => each.Source, static each => each.Coins)
                .Select(static coins => (coins.Key, coins.Sum()))
                .Order(),
        ];

    /// <summary>Counts coins for the step that announced them. An undo reports the steps in reverse order.</summary>
    public void Hear(in Step step)
    {
        // Score is told between an announcement and its coins.
        if (step.Kind == StepKind.Score)
            return;
        if (step.Kind == StepKind.Coins && step.Undone)
            paid.RemoveAt(paid.Count - 1);
        else if (step.Kind == StepKind.Coins)
            Add(payer, step.Amount);
        payer = step.Kind switch
        {
            StepKind.ComboReward => CoinSource.Combos,
            StepKind.BubbleBox => CoinSource.Balloon,
            StepKind.JackPotPaid => CoinSource.Jackpot,
            StepKind.StockBonus => CoinSource.LeftOver,
            StepKind.BaseReward => CoinSource.Reward,
            _ => CoinSource.Cards,
        };
    }

    public void Add(CoinSource source, int coins) => paid.Add((source, coins));
}
