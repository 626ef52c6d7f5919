using Game.Cards.Rules;

namespace Levels;

/// <summary>Makes a layout file's content from a description.</summary>
public static class LayoutMaker
{
    // The open card of a lesson; the new card shows a 10.
    private const int LessonOpen = 9;

    private const int Attempts = 12;

    // Cards within this distance of the middle are on the screen from the start.
    private const int FirstView = 600;

    // Cards within this distance of the middle lie before the first padlocks.
    private const int BetweenFences = 200;

    // Single special cards of a sketch do not crowd its middle: where they lie in turn, as shares of the way from left to right.
    private static readonly float[] Singles = [0.5f, 0.1f, 0.9f, 0.3f, 0.7f];

    // Sketches that do not settle the usual way are settled more towards covering, or more towards gaps.
    private static readonly float[] Betweens = [8, 4, 11, 2, 13];

    /// <summary>
    /// The layout; <paramref name="isFirst"/>: the one of the first try, which has its own deal, and where a new kind of card fits at
    /// once.
    /// </summary>
    public static CardPassEditData Make(LevelDesign level, LevelHand hand, bool isFirst = false)
    {
        level.Laid ??= Lay(level);
        var cards = level.Laid.ConvertAll(card => card with { });
        var data = new CardPassEditData
        {
            Id = level.Number,
            Name = level.Name,
            IsLongPass = level.IsLong ? 2 : 1,
            CardDataList = cards,
        };
        if (HasOwnStock(level))
            data.HandCardList = Stock(level, isFirst && hand.First is { } deal ? deal.Hand.Count : hand.Stock);
        if (isFirst && HasLesson(level))
            Teach(level, data);
        if (isFirst)
        {
            // Else each player would get a suit of her own.
            foreach (var (place, shovel) in cards.FindAll(IsUndecided).Index())
                shovel.PadLockType = PadLockType.Spades + place % 4;
            hand.First?.Lay(data);
        }
        else
            foreach (var bomb in cards.Where(static card => card.Kind.EachMove == CardMotion.Explodes))
                bomb.CardParam += Curve.Fuse(level);
        return data;
    }

    /// <summary>The first attempt without a fault; else the first of all, for the check to name what is wrong.</summary>
    private static List<CardData> Lay(LevelDesign level)
    {
        var attempts = level.IsTidied ? Attempts : 0;
        for (var attempt = 0; attempt < attempts; attempt++)
        {
            var cards = Lay(level, attempt);
            var layout = new CardLayout(cards, level.IsLong);
            if (!LayoutCheck.Faults(layout).Any() && !LayoutCheck.Blemishes(layout).Any())
                return cards;
        }
        return Lay(level, 0);
    }

    /// <summary>
    /// Each attempt differs a little: in the overlaps that are undone, in the places of single special cards, and from the third on
    /// in those of keys and ropes.
    /// </summary>
    private static List<CardData> Lay(LevelDesign level, int attempt)
    {
        var between = Betweens[attempt % Betweens.Length];
        var cards = level.Cards.ConvertAll(card => card with { });
        for (var i = 0; i < level.Values.Count && i < cards.Count; i++)
            Fix(cards[^(i + 1)], level.Values[i], SuitInTurn(i));
        Spacing.Settle(cards, between);
        var singles = attempt;
        foreach (var order in level.Kinds)
        {
            var spread = new Spread(0.5f, 0);
            if (level.IsTidied && order is { Count: 1, Spots.Count: 0 })
            {
                spread = spread with { Start = Singles[singles % Singles.Length] };
                singles++;
            }
            if (order.Type == CardType.KeyCard || CardKind.Of(order.Type).Use == CardUse.Tied)
                spread = spread with { Shift = attempt / 2 };
            Place(order, cards, level, spread);
        }
        var big = cards.FindAll(card => card.Kind.Scale > 1);
        foreach (var card in big)
            card.LocalPos = card.LocalPos with
            {
                Y = Math.Clamp(card.LocalPos.Y, -LayoutCheck.Height(card), LayoutCheck.Height(card)),
            };
        if (big.Count > 0)
            Spacing.Settle(cards, between);
        for (var i = 0; i < cards.Count; i++)
            cards[i].CardSort = i;

        var depths = Depths(cards, level.IsLong);
        for (var i = 0; i < cards.Count; i++)
            if (depths[i] == 0 && cards[i].Kind.IsTurned)
                cards[i].InitState = CardState.ReturnNormal;
        return cards;
    }

    /// <summary>Whether the hand stands in the layout, because some of its cards are fixed on one of the tries.</summary>
    public static bool HasOwnStock(LevelDesign level) =>
        level.StockValues.Count > 0 || HasLesson(level) || Curve.HasFirstDeal(level);

    /// <summary>Kinds that act by themselves, or are played as plain cards are, need no lesson.</summary>
    public static bool HasLesson(LevelDesign level) =>
        level.Lesson is { } type && CardKind.Of(type) is { Use: not CardUse.AtOnce, IsPlain: false };

    private static List<CardData> Stock(LevelDesign level, int count)
    {
        var hand = Enumerable.Range(0, count).Select(i => new CardData { CardSort = i }).ToList();
        hand[^1].InitState = CardState.ReturnNormal;
        for (var i = 0; i < level.StockValues.Count; i++)
            if (level.StockValues[i] == 0)
                hand[^(i + 1)].CardType = CardType.WildCard;
            else
                Fix(hand[^(i + 1)], level.StockValues[i], SuitInTurn(i + 1));
        return hand;
    }

    /// <summary>
    /// Fixes cards of the first play so that the new kind can be tried at once: one of its own fits, or, for a padlock, the plain
    /// card that opens it.
    /// </summary>
    private static void Teach(LevelDesign level, CardPassEditData data)
    {
        var cards = data.CardDataList;
        var depths = Depths(cards, level.IsLong);
        var open = cards.FindAll(card => depths[card.CardSort] == 0 && Math.Abs(card.LocalPos.X) < FirstView);
        var padLock = level.Lesson == CardType.PadLock ? cards.Find(card => card.Kind.Use == CardUse.Hangs) : null;
        var pupil = (
            padLock is null
                ? open.Find(card => card.CardType == level.Lesson)
                : open.Find(card => card.CardType == CardType.Normal && Math.Abs(card.LocalPos.X) < BetweenFences)
        ) ?? throw new DesignException($"{level.Place}: no card of the new kind {level.Lesson} lies open");

        // A shovel would ask for a suit at random.
        if (pupil.Kind.Use == CardUse.Digs)
            pupil.PadLockType = PadLockType.Hearts;
        var colour = Suit((padLock ?? pupil).PadLockType);
        if (pupil.Kind.HasValue)
            Fix(pupil, LessonOpen + 1, colour);
        Fix(data.HandCardList[^1], LessonOpen, colour);
        // Ice takes two cards.
        if (pupil.Kind.Layers > 0)
            Fix(data.HandCardList[^2], LessonOpen + 2, CardColor.Spades);
    }

    private static bool IsUndecided(CardData card) => card is { Kind.Use: CardUse.Digs, PadLockType: PadLockType.RandomColor };

    private static CardColor SuitInTurn(int place) => (CardColor)(place % 4);

    private static CardColor Suit(PadLockType condition) =>
        condition switch
        {
            PadLockType.Spades => CardColor.Spades,
            PadLockType.Plum or PadLockType.Black => CardColor.Plum,
            PadLockType.Square => CardColor.Square,
            _ => CardColor.Hearts,
        };

    public static void Fix(CardData card, int value, CardColor suit)
    {
        card.CardIndex = CardUtil.GetCardIndex(value, suit);
        card.IsCardValueFix = true;
    }

    private static void Place(KindOrder order, List<CardData> cards, LevelDesign level, Spread spread)
    {
        var kind = CardKind.Of(order.Type);
        if (!kind.IsLaid)
        {
            Add(order, cards, level, spread);
            return;
        }
        var chosen = Choose(order, cards, level, spread);
        var firstRope =
            1 + cards.Where(card => card.Kind.Use == CardUse.Tied).Select(card => card.CardParam).DefaultIfEmpty(0).Max();
        for (var i = 0; i < chosen.Count; i++)
        {
            chosen[i].CardType = order.Type;
            chosen[i].CardParam = kind.Use == CardUse.Tied ? firstRope + i / 2 : order.Param;
            if (kind.Value == CardValue.Colour)
                chosen[i].PadLockType =
                    order.Conditions.Count > 0 ? order.Conditions[i % order.Conditions.Count].Type
                    : kind.Use == CardUse.Digs ? PadLockType.RandomColor
                    : i % 2 == 0 ? PadLockType.Red
                    : PadLockType.Black;
        }
    }

    /// <summary>Jackpots and padlocks come in addition: jackpots below everything, padlocks above.</summary>
    private static void Add(KindOrder order, List<CardData> cards, LevelDesign level, Spread spread)
    {
        var spots =
            order.Spots.Count > 0
                ? [.. order.Spots.Select(spot => new CardData { LocalPos = spot })]
                : Choose(order, cards, level, spread);
        var added = new List<CardData>();
        foreach (var spot in spots)
        {
            var card = new CardData
            {
                CardType = order.Type,
                LocalPos = spot.LocalPos,
                LocalEuler = spot.LocalEuler,
                CardParam = order.Param,
            };
            if (order.Conditions.Count > 0)
                order.Conditions[added.Count % order.Conditions.Count].Ask(card);
            added.Add(card);
        }
        cards.InsertRange(CardKind.Of(order.Type).Use == CardUse.Hangs ? cards.Count : 0, added);
    }

    private static List<CardData> Choose(KindOrder order, List<CardData> cards, LevelDesign level, Spread spread) =>
        order.Spots.Count > 0 ? ChooseNearest(order, cards, level) : ChooseByDepth(order, cards, level, spread);

    private static List<CardData> ChooseNearest(KindOrder order, List<CardData> cards, LevelDesign level)
    {
        var chosen = new List<CardData>();
        foreach (var spot in order.Spots)
        {
            var nearest = cards
                .Where(card => card.CardType == CardType.Normal && !chosen.Contains(card))
                .MinBy(card => Distance(card, spot));
            chosen.Add(nearest ?? throw new DesignException($"{level.Place}: no plain card left for {order.Type}"));
        }
        return chosen;
    }

    private static List<CardData> ChooseByDepth(KindOrder order, List<CardData> cards, LevelDesign level, Spread spread)
    {
        var isTied = CardKind.Of(order.Type).Use == CardUse.Tied;
        var wanted = isTied ? order.Count * 2 : order.Count;
        var depths = Depths(cards, level.IsLong);
        var plain = cards.Where(card => card.CardType == CardType.Normal && !card.IsCardValueFix).ToList();
        if (plain.Count < wanted)
            throw new DesignException($"{level.Place}: {wanted} {order.Type} do not fit on {plain.Count} plain cards");
        // The wanted depth, and the next ones when that has too few cards.
        var reach = 0;
        while (plain.Count(Fits) < wanted)
            reach++;
        var fitting = plain.Where(Fits).OrderBy(card => card.LocalPos.X).ThenBy(card => card.LocalPos.Y).ToList();
        if (!isTied)
            return [.. Enumerable.Range(0, wanted).Select(Pick)];
        // Neighbours are tied together.
        var chosen = new List<CardData>();
        for (var i = 0; i < order.Count; i++)
        {
            var end = Pick(i);
            if (chosen.Contains(end))
                end = fitting.First(card => !chosen.Contains(card));
            chosen.Add(end);
            chosen.Add(fitting.Where(card => !chosen.Contains(card)).MinBy(card => Distance(card, end.LocalPos))!);
        }
        return chosen;

        bool Fits(CardData card) => Math.Abs(depths[cards.IndexOf(card)] - order.Depth) <= reach;

        CardData Pick(int i) => fitting[spread.Place(i, order.Count, fitting.Count)];
    }

    private static float Distance(CardData card, LayoutPoint spot) =>
        MathF.Pow(card.LocalPos.X - spot.X, 2) + MathF.Pow(card.LocalPos.Y - spot.Y, 2);

    /// <summary>For each card, how many lie above it, one on another.</summary>
    private static int[] Depths(List<CardData> cards, bool isLong)
    {
        // A layout makes plain what still lacks its countdown.
        var copies = cards.Select((card, i) => card with { CardSort = i, CardParam = Math.Max(card.CardParam, 1) });
        var under = new CardLayout(copies, isLong).Under;
        var depths = new int[cards.Count];
        for (var top = under.Length - 1; top >= 0; top--)
            foreach (var low in under[top])
                depths[low] = Math.Max(depths[low], depths[top] + 1);
        return depths;
    }

    /// <summary>How special cards are spread evenly over those that fit, which are counted from left to right.</summary>
    /// <param name="Start">Where the first lies within its part, from 0 to 1.</param>
    /// <param name="Shift">How many cards further to the right all of them lie; behind the last comes the first.</param>
    private sealed record Spread(float Start, int Shift)
    {
        /// <summary>The place of one special card among all of them.</summary>
        public int Place(int number, int specials, int fitting) =>
            ((int)((number + Start) * fitting / specials) + Shift) % fitting;
    }
}
