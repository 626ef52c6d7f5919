using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Wallet;

namespace Game.Cards.Level;

// Shows the steps that the rules report, one after the other. A step only says when its cards begin to move, and adds its light
// and sound.
public sealed partial class CardPassWindows
{
    // Where a gift's banner stands before the first move.
    private static readonly Vector2 BannerStage = new(0, 60);

    /// <summary>Played cards are heard with these sounds in turn.</summary>
    internal static readonly string[] SolitaireCardSoundList =
    [
        .. Enumerable.Range(1, 7).Select(static note => $"Solitaire_cardMove{note:00}"),
    ];

    private int solitaireSoundIndex;

    // The dealer sits below the screen.
    private static Vector2 Dealer => new(-320, -Screen.Canvas.Y / 2 - CardPassDefine.CardHeight);

    private StepTimes times = new();

    // Cards that the deal has turned up.
    private int revealed;

    // The card that a rope pulls along.
    private Card? pulled;

    private Card? openCard;

    // When the last cards of an action have begun to move, and a long layout scrolls: it waits for a card on a rope to land.
    private float ScrollsAfter => Math.Max(times.Cue, times.ClearAt) + (pulled is null ? 0 : LevelFeel.RopePulls);

    /// <summary>
    /// Carries out what an action of the rules has led to: first its rewards are granted, then it is reported, then it is shown.
    /// </summary>
    private void Follow(ArraySegment<Step> steps)
    {
        if (steps.Count == 0)
            return;
        foreach (var step in steps)
            if (step.Kind == StepKind.ItemReturned)
                Gifts.Grant(
                    CardPassItemModle.ItemTypeToItemId((CardItemType)step.Amount),
                    1,
                    new(ItemChangeReason.Revoke, $"{Pass.Id}")
                );
        settlement.PayWhenWon();
        report.Hear(steps);
        Present(steps);
        // A tap on a card that does not fit does not restart the wait for the next hint.
        if (steps[0].Kind != StepKind.Refused)
            hints.Restart(Math.Max(times.Cue + LevelFeel.Lands, times.ClearAt));
    }

    private int Streak => level.Counters.OnceCombineTotalCount;

    private void Present(ArraySegment<Step> steps)
    {
        times = new();
        revealed = 0;
        pulled = null;
        hover.LookAgain();
        counters.Begin();
        table.Begin();
        var isUndo = false;
        // However many cards she has missed, they are heard once.
        if (steps[0].Kind == StepKind.Missed)
            Play("sfx_level_props_back");
        foreach (var step in steps)
        {
            isUndo |= step.Undone;
            // A step that cannot be shown is logged, and the level goes on.
            try
            {
                Present(step);
            }
            catch (Exception error)
            {
                Log.Error(this, error);
            }
        }
        table.Arrange(ScrollsAfter, isUndo);
        ShowAids();
        ShowJackPotPin();
        counters.ShowStarsToWin();
        streakShow.Shorten(Streak);
        if (level.State != LevelState.New && !isUndo)
        {
            CardPassCtrl.Instance.StepsTaken(steps);
            lessons.TeachAfter(steps, Math.Max(times.Cue, times.AddCue));
        }
        lessons.ShowOpenGlow();
        if (openCard != level.Open)
        {
            openCard = level.Open;
            if (level.State != LevelState.New)
                TellOpenCard(steps);
        }
        if (!isUndo)
            return;
        streakShow.Show(Streak);
        combo.Show(level);
        counters.ShowAll();
    }

    /// <summary>A play is told at once, any other change of the open card when the card lies.</summary>
    private void TellOpenCard(ArraySegment<Step> steps)
    {
        var flies = steps.Any(static step =>
            step.Kind is StepKind.StockTurned or StepKind.WildPlaced || step is { Kind: StepKind.Played, Undone: true }
        );
        if (flies)
            After(LevelFeel.Turn.Seconds, Tell);
        else
            Tell();

        static void Tell() => EventDispatcher.Announce(EventEnum.CardPass_HandCardChange);
    }

    private void Present(in Step step)
    {
        winTip.Hear(step);
        if (step.Undone)
        {
            PresentUndone(step);
            return;
        }
        switch (step.Kind)
        {
            case StepKind.Refused:
                Refuse(step.Card!);
                break;
            case StepKind.Missed:
                ViewOf(step.Card!).Refuse();
                break;
            case StepKind.Played:
                ShowPlayed(step.Card!, step.Amount);
                break;
            case StepKind.StockTurned:
                // The deal has its own time for the first one.
                if (level.State != LevelState.New)
                    Play("Solitaire_cardFlip");
                times.StormAfter = LevelFeel.StormAfterTurn;
                combo.Show(level);
                break;
            case StepKind.RopePulled:
                times.Cue += LevelFeel.RopeFlies;
                pulled = step.Card;
                // The first card is the open one until the other covers it.
                EventDispatcher.Announce(EventEnum.CardPass_HandCardChange);
                break;
            case StepKind.TurnedUp:
                ShowTurnedUp(step.Card!);
                break;
            // Coins of a branch map are never paid out, so none are shown.
            case StepKind.Coins when level.Setup.PaysCoins:
                ShowCoins(step);
                break;
            case StepKind.Score:
                counters.Score(step.Amount, times.Cue);
                break;
            case StepKind.Combo:
                ShowCombo(step.Card!);
                break;
            case StepKind.OneColour:
                streakShow.Cheer("UI_level_combo_double", times.Cue + 0.4f);
                break;
            case StepKind.ComboReward:
                ShowComboReward();
                break;
            case StepKind.WildPlaced:
                table.ComeFrom(step.Card!, aids.WildCard.CanvasPosition);
                Cue(step.Card!, times.Cue, LevelFeel.Wild);
                break;
            case StepKind.StockAdded:
                ShowStockAdded(step.Card!, step.Other);
                break;
            case StepKind.OutOfCards:
                waysOn.TellStuck(level, times.Cue + LevelFeel.StuckAfter);
                break;
            case StepKind.LayoutCleared:
                ShowCleared();
                break;
            case StepKind.Won:
                After(AfterPayout(times.Cue + LevelFeel.WinTipAfter), ShowResult);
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
                Cue(step.Card!, 0, LevelFeel.Back, (aids.WildCard.CanvasPosition, 1));
                break;
            case StepKind.StockAdded when step.Other is { Type: CardType.CardAdd } giver:
                Cue(step.Card!, 0, LevelFeel.Back, (table.RestOf(giver), 0.3f));
                break;
            case StepKind.StockAdded:
                Cue(step.Card!, 0, LevelFeel.PrizeLeaves, (Dealer, 1));
                break;
            case StepKind.ShovelUsed or StepKind.Dug or StepKind.JackPotPaid:
                Cue(step.Card!, 0, LevelFeel.AtOnce);
                break;
            case StepKind.LightningStruck when step.Other is { } struck:
                Cue(struck, LevelFeel.StruckReturns, LevelFeel.AtOnce);
                break;
            // Of a rope the card that was played first returns when the other lies. It does not wait in the air.
            case StepKind.RopePulled when !ViewOf(step.Other!).IsMoving:
                Cue(step.Other!, LevelFeel.Back.Seconds);
                break;
        }
    }

    private void Cue(Card card, float delay, CardFlight? how = null, (Vector2 At, float Scale)? exit = null) =>
        table.Cue(card, delay, how, exit);

    private void After(float seconds, Action action) => effects.After(seconds, action);

    private void Play(string sound, float after = 0) => effects.Play(sound, after);

    private void Burst(string name, Vector2 at, float after = 0, float lasts = 1.4f) => effects.Burst(name, at, after, lasts);

    /// <summary>Shakes the whole table.</summary>
    private void Quake(float strength, float after) => After(after, () =>
        {
            if (!table.Node.HasTweens())
                table.Node.Shake(strength, 0.45f);
        });

    private void ShowTurnedUp(Card card)
    {
        var turns = Math.Max(
            Math.Max(times.Cue, times.ClearAt) + LevelFeel.RevealAfter + LevelFeel.RevealEach * revealed,
            times.BareAt.GetValueOrDefault(card.Id)
        );
        if (level.State == LevelState.New)
            revealed++;
        Cue(card, turns);
        if (card.Type == CardType.RopeCard)
            After(turns, () => table.PluckRope(card));
        else if (card.Type == CardType.LightningCard)
            Play("sfx_Lighting_Around", turns);
    }

    private void ShowPlayed(Card card, int grown)
    {
        // A card that a rope pulls along has a sound of its own.
        Play(card == pulled ? "Solitaire_card_rope" : NextCardSound(), times.Cue);
        Cue(card, times.Cue);
        var flight = FlightOf(card);
        times.LandsAfter = flight.Seconds;
        ViewOf(card).CueFlight = StreakShow.Fly(grown, flight);
        After(times.Cue + LevelFeel.Lands, () => streakShow.Land(grown, Streak));
    }

    private string NextCardSound()
    {
        var next = SolitaireCardSoundList[solitaireSoundIndex];
        solitaireSoundIndex = (solitaireSoundIndex + 1) % SolitaireCardSoundList.Length;
        return next;
    }

    private CardFlight FlightOf(Card card) =>
        card.Kind.Use switch
        {
            CardUse.Tied => LevelFeel.Play with { Seconds = card == pulled ? LevelFeel.RopePulls : LevelFeel.RopeFlies },
            // A card of the balloon turns the other way.
            CardUse.Given => LevelFeel.Play with { Turns = -1 },
            _ => LevelFeel.Play,
        };

    /// <summary>Coins come to the counter from where they were won.</summary>
    private void ShowCoins(in Step step)
    {
        var coins = step.Amount;
        switch (step.Payer)
        {
            case CoinSource.CoinCards:
                counters.FlyDoubled(PlaceOf(step.Card!), coins, times.Cue);
                break;
            case CoinSource.Combos:
                counters.FlyDoubled(combo.PrizePlace, coins, times.ComboPaidAt);
                break;
            case CoinSource.Balloon:
                counters.FlyGift(table.Balloon.Box.CanvasPosition, coins, times.Cue + LevelFeel.BoxOpens);
                break;
            case CoinSource.Jackpot:
                counters.FlyJackPot(jackPot.CoinPlace, coins, times.Cue + LevelFeel.JackPotPays);
                break;
            case CoinSource.LeftOver:
                winShow.PayFor(step.Card!, times.Cue);
                counters.Earn(coins, times.Cue, step.Card, PlaceOf(step.Card!) + new Vector2(0, 130));
                times.Cue += LevelFeel.BonusEach;
                break;
            case CoinSource.Reward:
                counters.LeaveOut(coins);
                break;
            // No card has earned them: they are a gift, and its banner still stands there.
            case CoinSource.Cards when step.Card is null:
                counters.FlyDoubled(BannerStage, coins, 0);
                break;
            default:
                counters.Earn(coins, times.Cue, step.Card, PlaceOfEarner(step.Card!));
                break;
        }
    }

    private Vector2? PlaceOfEarner(Card card) => ViewOf(card).Node is { Active: true } node ? node.CanvasPosition : null;

    /// <summary>A played card counts at once. Those that a hand or shovels take wait while a full row pays.</summary>
    private void ShowCombo(Card card)
    {
        times.ComboCue = card.Place == CardPlace.Pile ? times.Cue : Math.Max(times.ComboCue, times.Cue);
        combo.Grow(level, card, times.ComboCue);
    }

    /// <summary>The full row flares up, and its reward comes out of the bubble.</summary>
    private void ShowComboReward()
    {
        combo.Pay(level, times.ComboCue);
        times.ComboPaidAt = times.ComboCue;
        times.PrizeCue = Math.Max(times.PrizeCue, times.ComboCue);
        times.ComboCue += LevelFeel.ComboPays;
        times.LastPrizes = LevelFeel.LastPrizes;
    }

    /// <summary>The last card has landed: the pile leaps off the table, before the cards left over are paid.</summary>
    private void ShowCleared()
    {
        videoBalloon.End();
        purse.Shut();
        // Loads the pictures of the result before it opens.
        winTip.Preload();
        times.Cue = AfterPayout(Math.Max(times.Cue + times.LandsAfter + times.PrizesRest + times.LastPrizes, times.ClearAt));
        busyUntil = Time.Now + winShow.Clear(level.Pile, times.Cue);
    }

    /// <summary>The later of two times: this many seconds from now, or the end of the payout that is being shown.</summary>
    private float AfterPayout(float seconds) => Math.Max(seconds, (float)(busyUntil - Time.Now));

    private void Refuse(Card card)
    {
        Play("Solitaire_turnCardFail");
        ViewOf(card).Refuse();
        if (card.Place != CardPlace.Layout)
            return;
        hints.Hide();
        lessons.ExplainMiss();
    }

    /// <summary>New stock cards come out of an add-card, out of the full combo, or from the dealer.</summary>
    private void ShowStockAdded(Card card, Card? from)
    {
        if (from is null && level.State != LevelState.New)
        {
            ShowDealt(card);
            return;
        }
        table.ComeFrom(card, GiverOf(from));
        if (from is { Type: CardType.CardAdd })
        {
            Play("Solitaire_onlyCardSend", times.AddCue);
            Cue(card, times.AddCue, LevelFeel.Added);
            times.AddCue += LevelFeel.AddedEach;
        }
        else
        {
            Play("Solitaire_onlyCardSend", times.PrizeCue);
            Cue(card, times.PrizeCue, LevelFeel.Prize);
            times.PrizesRest = times.PrizeCue > times.ComboPaidAt ? LevelFeel.TwoPrizesRest : LevelFeel.PrizeRests;
            times.PrizeCue += LevelFeel.Prize.Seconds;
        }
    }

    private void ShowDealt(Card card)
    {
        table.ComeDealt(card);
        if (times.Cue == 0)
        {
            times.Cue = LevelFeel.MoreCardsAfter;
            Play("Solitaire_handCardSendPre", times.Cue);
            Play("Solitaire_onlyHandCardSend", times.Cue);
        }
        Cue(card, times.Cue, LevelFeel.DealHand);
        times.Cue += LevelFeel.MoreCardsEach;
    }

    private Vector2 GiverOf(Card? from) =>
        from switch
        {
            null => BannerStage,
            { Type: CardType.CardAdd } => ViewOf(from).Node.CanvasPosition,
            _ => combo.PrizePlace,
        };
}
