using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>Remembers where the coins of a level came from.</summary>
internal sealed class CoinTally
{
    private readonly SortedDictionary<CoinSource, int> paid = [];

    /// <summary>The sources that paid anything, with their sums.</summary>
    public List<(CoinSource Source, int Coins)> Lines =>
        [.. paid.Where(static each => each.Value > 0).Select(static each => (each.Key, each.Value))];

    /// <summary>Counts the coins that the rules report; an undo takes them back.</summary>
    public void Hear(in Step step)
    {
        if (step.Kind == StepKind.Coins)
            Add(step.Payer == CoinSource.CoinCards ? CoinSource.Cards : step.Payer, step.Undone ? -step.Amount : step.Amount);
    }

    public void Add(CoinSource source, int coins) => paid[source] = paid.GetValueOrDefault(source) + coins;
}
