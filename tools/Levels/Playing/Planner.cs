using Game.Cards.Rules;

namespace Levels;

/// <summary>A player who looks for the longest run among the open cards, and does first what opens most.</summary>
public sealed class Planner(int seed = 0) : CardPlayer(CardPlayerSkill.Strong, seed)
{
    // So far ahead she looks.
    private const int Sight = 7;

    // What a card more in the run is worth beside a card turned up.
    private const float Longer = 2;

    private readonly List<Card> seen = [];

    protected override float Worth(CardLevel level, Card card)
    {
        seen.Clear();
        for (var i = 0; i < level.Pass.Layout.Cards.Length; i++)
            if (level.Cards[i] is var other && other != card && level.InReach(other))
                seen.Add(other);
        return base.Worth(level, card) + Longer * Run(card, 0, Sight);
    }

    private int Run(Card open, ulong played, int sight)
    {
        var longest = 0;
        for (var i = 0; i < seen.Count && longest < sight; i++)
            if ((played & (1UL << i)) == 0 && CardUtil.IsSolitaireCheck(seen[i], open))
                longest = Math.Max(longest, 1 + Run(seen[i], played | (1UL << i), sight - 1));
        return longest;
    }
}
