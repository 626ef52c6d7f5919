using Engine;
using Game.Cards.Rules;
using Game.Config;

namespace Game.Cards.Level;

/// <summary>
/// Shows the steps that the rules report, one after the other. A step only says when its cards begin to move, and adds its light
/// and sound.
/// </summary>
internal sealed partial class StepShow(
    GameObject window,
    CardTable table,
    LevelCounters counters,
    JackPotStage jackPot,
    WinShow winShow,
    LevelEffects effects
)
{
    /// <summary>Where a gift's banner stands before the first move.</summary>
    public static readonly Vector2 BannerStage = new(0, 60);

    /// <summary>Played cards are heard with these sounds in turn.</summary>
    public static readonly string[] CardSounds = [.. Enumerable.Range(1, 7).Select(static note => $"Solitaire_cardMove0{note}")];

    private readonly StreakShow streakShow = new(window, effects);
    private readonly GameObject wildCards = window.Find("BtnList/wildCardBtn")!;
    private CardLevel level = null!;

    // Cards played in this level, each with the next sound.
    private int heard;

    // The card that a rope pulls along.
    private Card? pulled;

    // Until this moment a payout is shown, or the pile leaps after a win.
    private double busyUntil;

    public ComboRow Combo { get; } = new(window, effects);

    /// <summary>When the steps of the last action are shown.</summary>
    public StepTimes Times { get; private set; } = new();

    /// <summary>Whether a payout is shown, or the pile leaps after a win. Lessons and the result wait for it; taps do not.</summary>
    public bool IsBusy => Time.Now < busyUntil;

    /// <summary>Seconds until the result of a win can be shown.</summary>
    public float ResultAfter => AfterPayout(Times.Cue + LevelFeel.WinTipAfter);

    // The dealer sits below the screen.
    private static Vector2 Dealer => new(-320, -Screen.Canvas.Y / 2 - CardPassDefine.CardHeight);

    private int Streak => level.Counters.OnceCombineTotalCount;

    // When the last cards of an action have begun to move, and a long layout scrolls: it waits for a card on a rope to land.
    private float ScrollsAfter => Math.Max(Times.Cue, Times.ClearAt) + (pulled is null ? 0 : LevelFeel.RopePulls);

    public void Open(CardLevel played)
    {
        level = played;
        busyUntil = 0;
        heard = 0;
        streakShow.Open();
        Combo.Show(level);
    }

    /// <summary>Hides the praise for a streak until the next card is played.</summary>
    public void Hush() => streakShow.Hush();

    /// <summary>Shows what an action has led to.</summary>
    public void Show(ArraySegment<Step> steps)
    {
        Times = new();
        pulled = null;
        counters.Begin();
        table.Begin();
        // However many cards she has missed, they are heard once.
        if (steps[0].Kind == StepKind.Missed)
            effects.Play("sfx_level_props_back");
        foreach (var step in steps)
            // A step that cannot be shown is logged, and the level goes on.
            try
            {
                Present(step);
            }
            catch (Exception error)
            {
                Log.Error(nameof(StepShow), error);
            }
        var isUndo = steps.Any(static step => step.Undone);
        table.Arrange(ScrollsAfter, isUndo);
        // A pin marks the buried jackpot, unless it would hide the rank of an open card.
        jackPot.Pin(level.JackPot is { } card ? table.PoseOf(card).At : null, (at, size) =>
            table.IsOverCard(at, size, static each => each.FaceUp && each.Type != CardType.JackPotCard)
        );
        counters.ShowStarsToWin();
        streakShow.Shorten(Streak);
        if (!isUndo)
            return;
        streakShow.Show(Streak);
        Combo.Show(level);
        counters.ShowAll();
    }

    private void Present(in Step step)
    {
        if (step.Undone)
        {
            PresentUndone(step);
            return;
        }
        switch (step.Kind)
        {
            case StepKind.Refused:
                effects.Play("Solitaire_turnCardFail");
                table.ViewOf(step.Card!).Refuse();
                break;
            case StepKind.Missed:
                table.ViewOf(step.Card!).Refuse();
                break;
            case StepKind.Played:
                ShowPlayed(step.Card!, step.Amount);
                break;
            case StepKind.StockTurned:
                // The deal has its own time for the first one.
                if (level.State != LevelState.New)
                    effects.Play("Solitaire_cardFlip");
                Times.StormAfter = LevelFeel.StormAfterTurn;
                Combo.Show(level);
                break;
            case StepKind.RopePulled:
                Times.Cue += LevelFeel.RopeFlies;
                pulled = step.Card;
                break;
            case StepKind.TurnedUp:
                ShowTurnedUp(step.Card!);
                break;
            // Coins of a branch map are never paid out, so none are shown.
            case StepKind.Coins when level.Setup.PaysCoins:
                ShowCoins(step);
                break;
            case StepKind.Score:
                counters.Score(step.Amount, Times.Cue);
                break;
            // A played card counts at once. Those that a hand or shovels take wait while a full row pays.
            case StepKind.Combo:
                Times.ComboCue = step.Card!.Place == CardPlace.Pile ? Times.Cue : Math.Max(Times.ComboCue, Times.Cue);
                Combo.Grow(level, step.Card, Times.ComboCue);
                break;
            case StepKind.OneColour:
                streakShow.Cheer("UI_level_combo_double", Times.Cue + 0.4f);
                break;
            case StepKind.ComboReward:
                ShowComboReward();
                break;
            case StepKind.WildPlaced:
                table.ComeFrom(step.Card!, wildCards.CanvasPosition);
                table.Cue(step.Card!, Times.Cue, LevelFeel.Wild);
                break;
            case StepKind.StockAdded:
                ShowStockAdded(step.Card!, step.Other);
                break;
            // The last card has landed: the pile leaps off the table, before the cards left over are paid.
            case StepKind.LayoutCleared:
                Times.Cue = AfterPayout(
                    Math.Max(Times.Cue + Times.LandsAfter + Times.PrizesRest, Times.ClearAt) + Times.LastPrizes
                );
                busyUntil = Time.Now + winShow.Clear(level.Pile, Times.Cue);
                break;
            default:
                PresentSpecial(step);
                break;
        }
    }

    /// <summary>
    /// Cards that came into the game leave it again. Those that a shovel, lightning or the jackpot took lie there at once, and all
    /// others fly back by themselves.
    /// </summary>
    private void PresentUndone(in Step step)
    {
        switch (step.Kind)
        {
            case StepKind.WildPlaced:
                table.Cue(step.Card!, 0, LevelFeel.Back, (wildCards.CanvasPosition, 1));
                break;
            case StepKind.StockAdded when step.Other is { Type: CardType.CardAdd } giver:
                table.Cue(step.Card!, 0, LevelFeel.Back, (table.RestOf(giver), 0.3f));
                break;
            case StepKind.StockAdded:
                table.Cue(step.Card!, 0, LevelFeel.PrizeLeaves, (Dealer, 1));
                break;
            case StepKind.ShovelUsed or StepKind.Dug or StepKind.JackPotPaid:
                table.Cue(step.Card!, 0, LevelFeel.AtOnce);
                break;
            case StepKind.LightningStruck when step.Other is { } struck:
                table.Cue(struck, LevelFeel.StruckReturns, LevelFeel.AtOnce);
                break;
            // Of a rope the card that was played first returns when the other lies. It does not wait in the air.
            case StepKind.RopePulled when !table.ViewOf(step.Other!).IsMoving:
                table.Cue(step.Other!, LevelFeel.Back.Seconds);
                break;
        }
    }

    private void ShowTurnedUp(Card card)
    {
        var turns = Math.Max(
            ClearAfter(card) + LevelFeel.RevealAfter + LevelFeel.RevealEach * Times.Revealed,
            Times.BareAt.GetValueOrDefault(card.Id)
        );
        if (level.State == LevelState.New)
            Times.Revealed++;
        table.Cue(card, turns);
        if (card.Type == CardType.RopeCard)
            effects.After(turns, () => table.PluckRope(card));
        else if (card.Type == CardType.LightningCard)
            effects.Play("sfx_Lighting_Around", turns);
    }

    /// <summary>
    /// Seconds until no removed card lies on this one any more. Those that shovels took in an earlier move may still be there.
    /// </summary>
    private float ClearAfter(Card card) =>
        level
            .Pass.Layout.Under.Index()
            .Where(above => above.Item.Contains(card.Id))
            .Select(above => table.ViewOf(level.Cards[above.Index]).SetsOutAfter)
            .Append(Math.Max(Times.Cue, Times.ClearAt))
            .Max();

    private void ShowPlayed(Card card, int grown)
    {
        // A card that a rope pulls along has a sound of its own.
        effects.Play(card == pulled ? "Solitaire_card_rope" : CardSounds[heard++ % CardSounds.Length], Times.Cue);
        table.Cue(card, Times.Cue);
        var flight = FlightOf(card);
        Times.LandsAfter = flight.Seconds;
        table.ViewOf(card).CueFlight = StreakShow.Fly(grown, flight);
        effects.Adorn(Times.Cue + LevelFeel.Lands, () => streakShow.Land(grown, Streak));
    }

    private CardFlight FlightOf(Card card) =>
        card.Kind.Use switch
        {
            CardUse.Tied => LevelFeel.Play with { Seconds = card == pulled ? LevelFeel.RopePulls : LevelFeel.RopeFlies },
            // A card of the balloon turns the other way.
            CardUse.Given => LevelFeel.Play with { Turns = -1 },
            _ => LevelFeel.Play,
        };

    /// <summary>The later of two times: this many seconds from now, or the end of the payout that is being shown.</summary>
    private float AfterPayout(float seconds) => Math.Max(seconds, (float)(busyUntil - Time.Now));

    /// <summary>Coins come to the counter from where they were won.</summary>
    private void ShowCoins(in Step step)
    {
        var coins = step.Amount;
        switch (step.Payer)
        {
            case CoinSource.CoinCards:
                counters.FlyDoubled(table.PlaceOf(step.Card!), coins, Times.Cue);
                break;
            case CoinSource.Combos:
                counters.FlyDoubled(Combo.PrizePlace, coins, Times.ComboPaidAt);
                break;
            case CoinSource.Balloon:
                counters.FlyGift(table.Balloon.Box.CanvasPosition, coins, Times.Cue + LevelFeel.BoxOpens);
                break;
            case CoinSource.Jackpot:
                counters.FlyJackPot(jackPot.CoinPlace, coins, Times.Cue + LevelFeel.JackPotPays);
                break;
            case CoinSource.LeftOver:
                winShow.PayFor(step.Card!, Times.Cue);
                counters.Earn(coins, Times.Cue, step.Card, table.RestOf(step.Card!) + new Vector2(0, 130));
                Times.Cue += LevelFeel.BonusEach;
                break;
            case CoinSource.Reward:
                counters.LeaveOut(coins);
                break;
            // No card has earned them: they are a gift, and its banner still stands there.
            case CoinSource.Cards when step.Card is null:
                counters.FlyDoubled(BannerStage, coins, 0);
                break;
            default:
                var isInSight = table.ViewOf(step.Card!).Node.Active;
                counters.Earn(coins, Times.Cue, step.Card, isInSight ? table.PlaceOf(step.Card!) : null);
                break;
        }
    }

    /// <summary>The full row flares up, and its reward comes out of the bubble.</summary>
    private void ShowComboReward()
    {
        Combo.Pay(level, Times.ComboCue);
        Times.ComboPaidAt = Times.ComboCue;
        Times.PrizeCue = Math.Max(Times.PrizeCue, Times.ComboCue);
        Times.ComboCue += LevelFeel.ComboPays;
        Times.LastPrizes = LevelFeel.LastPrizes;
    }

    /// <summary>New stock cards come out of an add-card, out of the full combo, or from the dealer.</summary>
    private void ShowStockAdded(Card card, Card? from)
    {
        if (from is null && level.State != LevelState.New)
        {
            ShowDealt(card);
            return;
        }
        var giver = from switch
        {
            null => BannerStage,
            { Type: CardType.CardAdd } => table.PlaceOf(from),
            _ => Combo.PrizePlace,
        };
        table.ComeFrom(card, giver);
        if (from is { Type: CardType.CardAdd })
        {
            effects.Play("Solitaire_onlyCardSend", Times.AddCue);
            MakeRoom(Times.AddCue);
            table.Cue(card, Times.AddCue, LevelFeel.Added);
            Times.AddCue += LevelFeel.AddedEach;
        }
        else
        {
            effects.Play("Solitaire_onlyCardSend", Times.PrizeCue);
            MakeRoom(Times.PrizeCue);
            table.Cue(card, Times.PrizeCue, LevelFeel.Prize);
            Times.PrizesRest = Times.PrizeCue > Times.ComboPaidAt ? LevelFeel.TwoPrizesRest : LevelFeel.PrizeRests;
            Times.PrizeCue += LevelFeel.Prize.Seconds;
        }
    }

    /// <summary>The stock opens when its new card sets out.</summary>
    private void MakeRoom(float after)
    {
        foreach (var card in level.Stock)
            if (table.ViewOf(card) is { Place: CardPlace.Stock, Cue: 0 })
                table.Cue(card, after);
    }

    private void ShowDealt(Card card)
    {
        table.ComeDealt(card);
        if (Times.Cue == 0)
        {
            Times.Cue = LevelFeel.MoreCardsAfter;
            effects.Play("Solitaire_handCardSendPre", Times.Cue);
            effects.Play("Solitaire_onlyHandCardSend", Times.Cue);
        }
        table.Cue(card, Times.Cue, LevelFeel.DealHand);
        Times.Cue += LevelFeel.MoreCardsEach;
    }
}
