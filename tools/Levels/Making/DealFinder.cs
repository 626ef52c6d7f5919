using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// Finds the deal of a level's first try. The average player wins it as often as the curve asks, who plans nearly always, and who
/// takes any card that fits seldom. The best of many shuffles is improved by exchanging cards.
/// </summary>
public sealed class DealFinder
{
    private const int Shuffles = 200;
    private const int Exchanges = 300;

    // Games of a deal: at first sight, when it looks promising, before it replaces the best, and the most of all.
    private const int Glance = 20;
    private const int Look = 40;
    private const int Proof = 100;
    private const int Most = 600;

    // A planner's games are nearly all alike: she plays one of so many.
    private const int Alike = 10;

    // Points off for each game in which a planner loses, or the other players' wins miss their aims, and for each card of the hand.
    private const double Planned = 1;
    private const double Missed = 3;
    private const double Given = 2;
    private const double Card = 0.004;

    // So many points off are good enough; with so many more than the best a deal is given up at first sight.
    private const double Good = 0.05;
    private const double Hopeless = 0.1;

    // A shuffle in which the average player wins so much too seldom is not worth an exchange.
    private const double TooHard = 0.3;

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
    private readonly LevelDesign level;
    private readonly CardPassGlobalData global;
    private readonly double averageWins;
    private readonly double thoughtlessWins;

    // The level with a hand of this size, the cards that are dealt, those of the hand in the order of turning, and for each the other
    // end of its rope, or -1.
    private int least = Tuner.LeastStock;
    private int most;
    private CardLevel play = null!;
    private CardData[] dealt = [];
    private int[] partner = [];
    private int games;

    private DealFinder(LevelDesign level, int stock, CardPassGlobalData global)
    {
        this.level = level;
        this.global = global;
        averageWins = Curve.Target(level) / 100.0;
        thoughtlessWins = Curve.Thoughtless(level) / 100.0;
        random = new CardRandom(level.Id);
        TakeHand(Math.Min(stock + Spare, Tuner.MostStock));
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
        new DealFinder(level, stock, global).Find();

    private FirstDeal? Find()
    {
        var shuffled = Enumerable.Range(0, Shuffles).Select(_ => Try(Shuffle())).OfType<Trial>().ToList();
        if (shuffled.Count == 0)
            return null;
        var best = Best(Best(shuffled, Math.Max(Shuffles / 10, 3), Look), 3, Proof)[0];
        // Played with the largest hand, a deal tells roughly how many cards each player needs: cards that are won come into its middle.
        least = best.Hand;
        TakeHand(best.Hand);
        best = new Trial(best.Codes);
        Play(best, Proof);
        for (var i = 0; i < Exchanges && (best.Games < Most / 2 || best.Score < -Good); i++)
        {
            if (Try(Exchange(best.Codes)) is not { } trial || trial.Score < best.Score - Hopeless)
                continue;
            Play(trial, Look);
            // The best has perhaps only been lucky.
            if (best.Games < Most)
                Play(best, Look);
            if (trial.Score < best.Score)
                continue;
            Play(trial, Proof);
            if (trial.Score > best.Score)
                best = trial;
        }
        var wins = best.Average[best.Hand] / (double)best.Games;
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

    /// <summary>Null for a deal that cannot be won, or that ties two cards of one value together.</summary>
    private Trial? Try(int[] codes)
    {
        for (var i = 0; i < dealt.Length; i++)
            if (partner[i] >= 0 && CardUtil.GetCardValue(codes[i]) == CardUtil.GetCardValue(codes[partner[i]]))
                return null;
        var trial = new Trial(codes);
        Play(trial, Glance);
        return trial.Hand > 0 ? trial : null;
    }

    private void Lay(int[] codes)
    {
        for (var i = 0; i < dealt.Length; i++)
            dealt[i].CardIndex = codes[i];
    }

    /// <summary>Plays a deal more often, and finds the hand with which it comes nearest to its aims.</summary>
    private void Play(Trial trial, int count)
    {
        Lay(trial.Codes);
        Play(planner, count / Alike, trial.Planner);
        if (count == Glance && trial.Planner[most] == 0)
            return;
        Play(careful, count / Alike, trial.Careful);
        Play(average, count, trial.Average);
        if (count == Glance && trial.Average[most] / (double)count < averageWins - TooHard)
            return;
        Play(thoughtless, count, trial.Thoughtless);
        trial.Games += count;
        trial.Score = double.NegativeInfinity;
        for (var hand = least; hand <= most; hand++)
        {
            var score =
                -Planned * (2 - (trial.Planner[hand] + trial.Careful[hand]) * Alike / (double)trial.Games)
                - Missed * Math.Abs(trial.Average[hand] / (double)trial.Games - averageWins)
                - Given * Math.Max(trial.Thoughtless[hand] / (double)trial.Games - thoughtlessWins, 0)
                - Card * hand;
            if (score > trial.Score)
                (trial.Score, trial.Hand) = (score, hand);
        }
    }

    private void Play(CardPlayer player, int count, int[] wins)
    {
        for (var i = 0; i < count; i++)
        {
            play.Start(++games);
            player.Play(play);
            // With each hand that has the cards she used, she would have won too.
            if (play.State == LevelState.Won)
                for (var hand = Math.Max(play.Pass.HandCardList.Count - play.Stock.Count, 0); hand < wins.Length; hand++)
                    wins[hand]++;
        }
    }

    /// <summary>A deal and the games won with it, by the cards in the hand.</summary>
    private sealed class Trial(int[] codes)
    {
        public int[] Codes => codes;
        public int Games { get; set; }
        public int Hand { get; set; }
        public double Score { get; set; } = double.NegativeInfinity;
        public int[] Planner { get; } = new int[Tuner.MostStock + 1];
        public int[] Careful { get; } = new int[Tuner.MostStock + 1];
        public int[] Average { get; } = new int[Tuner.MostStock + 1];
        public int[] Thoughtless { get; } = new int[Tuner.MostStock + 1];
    }
}
