using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// Finds the deal of a level's first try. The average player should win it as often as the curve asks, a player who plans nearly
/// always, one who plays any card that fits seldom, and a beginner often enough. The best of many shuffles is improved by
/// exchanging cards.
/// </summary>
public sealed class DealFinder
{
    private const int Shuffles = 200;
    private const int Exchanges = 700;
    private const int Attempts = 3;

    // How many games of a deal are played: at first sight, when it looks promising, before it replaces the best one, and at most.
    private const int Glance = 20;
    private const int Look = 40;
    private const int Proof = 100;
    private const int Most = 600;

    // A planner's games of a deal are nearly all alike, so she plays only one of this many.
    private const int Alike = 10;

    // Points off for each game that a planner loses, for each miss of the other players' aims, for a beginner who wins nothing,
    // and for each card of the hand.
    private const double Planned = 1;
    private const double Missed = 3;
    private const double Given = 4;
    private const double Unkind = 2.4;
    private const double Card = 0.004;

    // A deal with this many points off is as good as it can be, and with this many it is good enough. A deal that is this much
    // worse than the best one is given up at first sight, or a shuffle later.
    private const double Good = 0.05;
    private const double Fair = 0.35;
    private const double Hopeless = 0.1;
    private const double Poor = 0.5;

    // If even the best shuffle has this many points off, exchanging cards is not worth while: the hand needs more cards.
    private const double TooHard = 2;

    // Beyond this the layout is at fault.
    private const double Far = 0.1;

    // The hand may have a few cards more than on later tries.
    private const int Spare = 5;

    private readonly CardRandom random;
    private readonly CardHeap deck = new();
    private readonly CardPlayer planner = PlayerKind.Planner.Hands(1);
    private readonly CardPlayer careful = new(new(Overlook: 0.02f, Foresight: 1), 1);
    private readonly CardPlayer average = PlayerKind.Average.Hands(1);
    private readonly CardPlayer thoughtless = PlayerKind.Thoughtless.Hands(1);
    private readonly CardPlayer beginner = PlayerKind.Beginner.Hands(1);
    private readonly LevelDesign level;
    private readonly CardPassGlobalData global;
    private readonly double averageWins;
    private readonly double thoughtlessWins;
    private readonly double beginnerWins;

    // The level with a hand of this size, the cards that are dealt, those of the hand in the order of turning, and for each the other
    // end of its rope, or -1.
    private int least = Tuner.LeastStock;
    private int most;
    private CardLevel play = null!;
    private CardData[] dealt = [];
    private int[] partner = [];
    private int games;

    private DealFinder(LevelDesign level, int most, CardPassGlobalData global, int attempt)
    {
        this.level = level;
        this.global = global;
        averageWins = Curve.Target(level) / 100.0;
        thoughtlessWins = Curve.Thoughtless(level) / 100.0;
        beginnerWins = Curve.Beginner(level) / 100.0;
        random = new CardRandom(level.Id + attempt);
        TakeHand(most);
    }

    private void TakeHand(int count)
    {
        most = count;
        var hand = new LevelHand(count);
        var pass = CardUtil.GetCardPassDataByConfig(
            new(Curve.Row(level), Curve.Deal(level, hand) with { HancCardCount = 0 }),
            LayoutMaker.Make(level, hand, isFirst: true)
        );
        play = new CardLevel(
            CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(pass, isSecondEnter: false),
            global,
            new CardLevelSetup { IsWatched = false }
        );
        var layout = play.Pass.Layout;
        dealt = [.. layout.Cards.Concat(play.Pass.HandCardList.AsEnumerable().Reverse()).Where(FirstDeal.IsDealt)];
        partner = Array.ConvertAll(dealt, card =>
            Array.IndexOf(layout.Cards, card) is >= 0 and var place && layout.Partner[place] is >= 0 and var other
                ? Array.IndexOf(dealt, layout.Cards[other])
                : -1
        );
        foreach (var card in dealt)
            card.IsCardValueFix = true;
    }

    /// <summary>Null when no shuffle can be won.</summary>
    public static FirstDeal? Find(LevelDesign level, int stock, CardPassGlobalData global) =>
        FindWith(level, Math.Min(stock + Spare, Curve.LargeHand - 1), global) is { } usual ? usual.Finder.Deal(usual.Trial)
        : FindWith(level, Tuner.MostStock, global) is { } large ? large.Finder.Deal(large.Trial)
        : null;

    /// <summary>Begins anew with other shuffles until a deal comes near enough to its aims, and keeps the best.</summary>
    private static (DealFinder Finder, Trial Trial)? FindWith(LevelDesign level, int most, CardPassGlobalData global)
    {
        (DealFinder Finder, Trial Trial)? best = null;
        for (var attempt = 0; attempt < Attempts && (best is null || best.Value.Trial.Score < -Fair); attempt++)
        {
            var finder = new DealFinder(level, most, global, attempt);
            if (finder.Find() is { } trial && (best is null || trial.Score > best.Value.Trial.Score))
                best = (finder, trial);
        }
        return best;
    }

    private Trial? Find()
    {
        var shuffled = new List<Trial>();
        for (var i = 0; i < Shuffles; i++)
            if (
                Try(Shuffle(), shuffled.Count == 0 ? double.NegativeInfinity : shuffled.Max(static one => one.Score) - Poor) is
                { } one
            )
                shuffled.Add(one);
        var best = Best(Best(shuffled, Shuffles / 10, Look), 3, Proof).FirstOrDefault();
        if (best is null || best.Score < -TooHard)
            return null;
        // Played with the largest hand, a deal tells roughly how many cards each player needs: cards that are won come into its middle.
        least = best.Hand;
        TakeHand(best.Hand);
        best = new Trial(best.Codes);
        Play(best, Proof);
        for (var i = 0; i < Exchanges && (best.Average.Games < Most / 2 || best.Score < -Good); i++)
        {
            if (Try(Exchange(best.Codes), best.Score - Hopeless) is not { } trial)
                continue;
            Play(trial, Look);
            // The best has perhaps only been lucky.
            if (best.Average.Games < Most)
                Play(best, Look);
            if (trial.Score < best.Score)
                continue;
            Play(trial, Proof);
            if (trial.Score > best.Score)
                best = trial;
        }
        return best;
    }

    private FirstDeal Deal(Trial best)
    {
        var wins = best.Average.Share(best.Hand, 0);
        if (Math.Abs(wins - averageWins) > Far)
            Console.WriteLine(
                $"{level.Place}: the first try of level {level.Number} is won in {wins:P0}, and should be in {averageWins:P0}."
            );
        Lay(best.Codes);
        return new(
            [.. play.Pass.Layout.Cards.Select(static card => card.CardIndex)],
            [.. play.Pass.HandCardList.Select(static card => card.CardIndex)]
        );
    }

    private List<Trial> Best(List<Trial> trials, int count, int more)
    {
        var best = trials.OrderByDescending(static trial => trial.Score).Take(count).ToList();
        foreach (var trial in best)
            Play(trial, more);
        return [.. best.OrderByDescending(static trial => trial.Score)];
    }

    private int[] Shuffle()
    {
        deck.Refill();
        return Array.ConvertAll(dealt, _ => deck.TakeAny(random));
    }

    private int[] Exchange(int[] codes)
    {
        var changed = (int[])codes.Clone();
        for (var count = random.Range(1, 3); count > 0; count--)
        {
            var one = random.Range(0, dealt.Length);
            var other = random.Range(0, changed.Length);
            (changed[one], changed[other]) = (changed[other], changed[one]);
        }
        return changed;
    }

    /// <summary>Null for a deal that has fewer points than asked for at first sight, or ties two cards of one value together.</summary>
    private Trial? Try(int[] codes, double least)
    {
        for (var i = 0; i < dealt.Length; i++)
            if (partner[i] >= 0 && CardUtil.GetCardValue(codes[i]) == CardUtil.GetCardValue(codes[partner[i]]))
                return null;
        var trial = new Trial(codes);
        Play(trial, Glance, least);
        return trial.Score >= least ? trial : null;
    }

    private void Lay(int[] codes)
    {
        for (var i = 0; i < dealt.Length; i++)
            dealt[i].CardIndex = codes[i];
    }

    /// <summary>
    /// Plays a deal more often, and finds the hand with which it comes nearest to its aims. Gives up as soon as it has fewer points
    /// than asked for, whatever the other players would do.
    /// </summary>
    private void Play(Trial trial, int count, double enough = double.NegativeInfinity)
    {
        Lay(trial.Codes);
        (CardPlayer Player, Tally Tally, int Games)[] players =
        [
            (beginner, trial.Beginner, count),
            (average, trial.Average, count),
            (thoughtless, trial.Thoughtless, count),
            (planner, trial.Planner, count / Alike),
            (careful, trial.Careful, count / Alike),
        ];
        foreach (var (player, tally, number) in players)
        {
            Play(player, number, tally);
            Rate(trial);
            if (trial.Score < enough)
                return;
        }
    }

    private void Rate(Trial trial)
    {
        trial.Score = double.NegativeInfinity;
        for (var hand = least; hand <= most; hand++)
        {
            var score =
                -Planned * (2 - trial.Planner.Share(hand, 1) - trial.Careful.Share(hand, 1))
                - Missed * Math.Abs(trial.Average.Share(hand, averageWins) - averageWins)
                - Given * Math.Max(trial.Thoughtless.Share(hand, 0) - thoughtlessWins, 0)
                - Unkind * Math.Max(1 - trial.Beginner.Share(hand, 1) / beginnerWins, 0)
                - Card * hand;
            if (score > trial.Score)
            {
                trial.Score = score;
                trial.Hand = hand;
            }
        }
    }

    private void Play(CardPlayer player, int count, Tally tally)
    {
        tally.Games += count;
        for (var i = 0; i < count; i++)
        {
            play.Start(++games);
            player.Play(play);
            // With each hand that has the cards she used, she would have won too.
            if (play.State == LevelState.Won)
                for (var hand = Math.Max(play.Pass.HandCardList.Count - play.Stock.Count, 0); hand < tally.Wins.Length; hand++)
                    tally.Wins[hand]++;
        }
    }

    /// <summary>A deal and what each player made of it.</summary>
    private sealed class Trial(int[] codes)
    {
        public int[] Codes => codes;
        public int Hand { get; set; }
        public double Score { get; set; } = double.NegativeInfinity;
        public Tally Planner { get; } = new();
        public Tally Careful { get; } = new();
        public Tally Average { get; } = new();
        public Tally Thoughtless { get; } = new();
        public Tally Beginner { get; } = new();
    }

    /// <summary>A player's games of a deal, and those won, by the cards in the hand.</summary>
    private sealed class Tally
    {
        public int Games { get; set; }
        public int[] Wins { get; } = new int[Tuner.MostStock + 1];

        /// <summary>The share that is won with this hand; before the first game, the one that is hoped for.</summary>
        public double Share(int hand, double hoped) => Games == 0 ? hoped : Wins[hand] / (double)Games;
    }
}
