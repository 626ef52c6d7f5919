using Game.Config;

namespace Game.Cards.Rules;

/// <summary>The deal, the values of turned cards, and turning the stock.</summary>
public sealed partial class CardLevel
{
    /// <summary>
    /// Deals the level; the same seed gives the same level. Can be called again for another game (earlier reports
    /// then lose their meaning). Next come the boosters, if any, and <see cref="Begin"/>.
    /// </summary>
    public ArraySegment<Step> Deal(int seed)
    {
        random.Restart(seed);
        Reset();
        PlaceJackPot();
        foreach (var card in LayoutCards)
            if (
                card.Place == CardPlace.Layout
                && card.Covers == 0
                && card.Data.InitState is CardState.ReturnNormal or CardState.Normal
                && CanTurn(card)
            )
                TurnUp(card, assisted: false);
        if (stock.Count > 0 && stock[^1].Data.InitState == CardState.ReturnNormal)
            TurnTop();
        return new(told, 0, toldCount);
    }

    /// <summary>Opens play, after the boosters.</summary>
    public ArraySegment<Step> Begin()
    {
        if (State != LevelState.New)
            return Nothing;
        State = LevelState.Playing;
        var first = toldCount;
        Settle(turns: false);
        return Finish(first);
    }

    /// <summary>Deals, uses the boosters in the given order and opens play, all at once.</summary>
    public void Start(int seed, params ReadOnlySpan<CardItemType> boosters)
    {
        Deal(seed);
        foreach (var booster in boosters)
            UseBooster(booster);
        Begin();
    }

    /// <summary>Turns the top stock card onto the pile. Ends the combo.</summary>
    public ArraySegment<Step> TurnStock()
    {
        if (State != LevelState.Playing || stock.Count == 0)
            return Nothing;
        var first = toldCount;
        TellMissed();
        Remember();
        suits.Clear();
        now.ComboCount = 0;
        bestEnded = BestRun;
        Counters.OnceCombineTotalCount = 0;
        now.TurnsInRow++;
        TurnTop();
        Tick(area, stock.Count > 0);
        return Finish(first);
    }

    private void TurnTop()
    {
        var card = stock[^1];
        if (card.Drawn == Card.Undrawn && card.Kind.Value != CardValue.Anything)
            card.Drawn = DrawForStock();
        card.Code = card.Drawn;
        card.FaceUp = true;
        stock.RemoveAt(stock.Count - 1);
        now.Turns++;
        Tell(StepKind.StockTurned, card, Open, card.Code);
        card.Place = CardPlace.Pile;
        pile.Add(card);
    }

    private static bool CanTurn(Card card) => !card.FaceUp && card.Kind.IsTurned;

    private void TurnUp(Card card, bool assisted)
    {
        if (assisted)
            MakeFirstDollar(card);
        if (card.Drawn == Card.Undrawn)
            card.Drawn = KeepRopeApart(card, DrawForLayout(card, assisted));
        // What a card asks for may have turned black since the deal.
        card.Code =
            !card.Kind.HasValue ? FixedCode(card)
            : IsAllSpades ? AsSpade(card.Drawn)
            : card.Drawn;
        card.FaceUp = true;
        Tell(StepKind.TurnedUp, card, amount: card.Code);
    }

    /// <summary>How hard pressed the player is: layout cards for each card of the stock, the open one included.</summary>
    private float Pressure => now.LayoutLeft / (float)(stock.Count + (pile.Count > 0 ? 1 : 0));

    private int DrawForStock()
    {
        var open = VisibleCodes();
        var bought = Counters.Used[(int)CardAid.FiveCards];
        if (
            CardUtil.IsForwardCheat(
                now.TurnsInRow,
                pass.CheatBaseCount,
                Pressure,
                bought,
                pass.BuyAddCardCheatUse,
                Settings,
                random
            )
        )
            return heap.TakeHelping(open, CardHeap.FullDeck, mayRefill: true, random);
        if (CardUtil.IsReverseCheat(Math.Max(pass.Recheat, 0), Pressure, bought, stock.Count, Settings))
            return heap.TakeHindering(open, random);
        return heap.TakeAny(random);
    }

    private int DrawForLayout(Card card, bool assisted)
    {
        if (!assisted)
            return heap.TakeAny(random);
        var openers = PadLockOpeners();
        var help =
            IsLastCombineSceneCheat()
            && CardUtil.IsSpecialCardSceneCheat(card.Type, Settings.SpecialSceneCardCheatPro, random)
            && CardUtil.IsSceneCardForwardCheat(
                pass,
                Pressure,
                Counters.Used[(int)CardAid.FiveCards],
                FaceDownCount(inAreaOnly: false),
                setup.EnterCount < Settings.SuplusSceneNotCheatDisableCount
            );
        // A new deck is opened only for the sake of a padlock.
        return help
            ? heap.TakeHelping(VisibleCodes() | HandCodes(), openers, mayRefill: openers != CardHeap.FullDeck, random)
            : heap.TakePlain(openers, random);
    }

    /// <summary>Whether the deal may help: towards the last card of a combo only with the chance that the level gives.</summary>
    private bool IsLastCombineSceneCheat() =>
        ComboGoal is not { } goal
        || goal.CombineCount != now.ComboCount + 1
        || pass.LastCombineSceneCardCheatPro >= random.Range(0, (int)CardPassDefine.RatioPro);

    /// <summary>The values a drawn card could be played on, as a set of codes.</summary>
    private ulong VisibleCodes()
    {
        var codes = 0UL;
        foreach (var card in LayoutCards)
            if (card.FaceUp && card.Place == CardPlace.Layout && InArea(card))
                // Cards that step have their next value at the next play.
                codes |= card.Kind.Steps ? Bit(NextCode(card)) : ValueCodes(card);
        return codes;
    }

    private ulong HandCodes() => Open is { } open ? ValueCodes(open) : 0;

    private static ulong ValueCodes(Card card) =>
        card.Kind.Value switch
        {
            // The balloon's cards do not lead the deal.
            _ when card.Kind.Use == CardUse.Given => 0,
            CardValue.Own => Bit(card.Code),
            CardValue.Two => Bit(card.Code) | Bit(CardUtil.GetBigCardOtherCardIndex(card.Code)),
            _ => 0,
        };

    private static ulong Bit(int code) => CardUtil.IsInDeck(code) ? 1UL << code : 0;

    private int FaceDownCount(bool inAreaOnly)
    {
        var count = 0;
        foreach (var card in LayoutCards)
            if (!card.FaceUp && card.Place == CardPlace.Layout && card.Kind.IsPlayable && (!inAreaOnly || InArea(card)))
                count++;
        return count;
    }

    private CardFields[] StartFields()
    {
        var fields = new CardFields[cards.Count];
        for (var i = 0; i < fields.Length; i++)
        {
            var data = cards[i].Data;
            var inLayout = i < layout.Cards.Length;
            // What comes from outside the layout is a plain card, except the balloon's cards and wild ones.
            var type = inLayout || data.Kind.Use == CardUse.Given ? data.CardType : CardType.Normal;
            var kind = CardKind.Of(type);
            fields[i] = new CardFields
            {
                Type = type,
                Place =
                    kind.Waits ? CardPlace.None
                    : kind.Use == CardUse.Hangs ? CardPlace.Fence
                    : inLayout ? CardPlace.Layout
                    : CardPlace.Stock,
                Condition = data.PadLockType,
                Code = Card.Undrawn,
                Count = (short)(kind.HasNumber ? data.CardParam : kind.Layers),
                Armed = kind.HasCountdown,
                FaceUp = kind.Use == CardUse.Hangs,
            };
        }
        for (var i = 0; i < layout.Cards.Length; i++)
            if (fields[i].Place == CardPlace.Layout)
                foreach (var under in layout.Under[i])
                    fields[under].Covers++;
        return fields;
    }

    private void Reset()
    {
        State = LevelState.New;
        toldCount = 0;
        bestEnded = 0;
        undo.Init();
        now = default;
        stock.Clear();
        pile.Clear();
        suits.Clear();
        Counters.Clear();
        Counters.RecordSceneCardCount = pass.CardDataList.Count;
        Counters.DecorationCount = pass.RewardDecoration;
        ResetBoosters();
        cards.RemoveRange(start.Length, cards.Count - start.Length);
        heap.Refill();
        foreach (var card in cards)
        {
            card.Now = start[card.Id];
            card.Drawn = FixedCode(card);
            if (card.Place == CardPlace.Stock)
                stock.Add(card);
            else if (card.Place == CardPlace.Layout)
                now.LayoutLeft++;
            var kind = card.Kind;
            if (kind.Use == CardUse.Hangs)
                card.Code = card.Drawn;
            // A card with a fixed value that never changes takes this value out of the deck.
            if (card.Data.IsCardValueFix && (kind.Use == CardUse.Hangs || kind.Value == CardValue.Own && !kind.Steps))
                heap.Remove(card.Drawn);
        }
        ResetAreas();
        ResetSpecials();
    }

    /// <summary>The code that a card has before any is drawn for it.</summary>
    private static int FixedCode(Card card) =>
        card.Type switch
        {
            CardType.KeyCard => CardPassDefine.CardKeyDefaultCardIndex,
            CardType.LockCard => CardPassDefine.CardLockDefaultCardIndex,
            // The lowest card of a suit stands for the colour that is asked for.
            _ when card.Kind.Value == CardValue.Colour => CardUtil.GetCardIndex(3, SuitOf(card.Condition)),
            _ when !card.Kind.IsTurned => card.Data.CardIndex,
            _ => card.Data.IsCardValueFix ? card.Data.CardIndex : Card.Undrawn,
        };
}
