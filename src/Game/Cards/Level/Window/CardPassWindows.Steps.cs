using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.Wallet;

namespace Game.Cards.Level;

// What the rules report, step by step. A step only says when its cards begin to move, and adds its light and sound.
public sealed partial class CardPassWindows
{
    // Seconds after the action at which the next step shows.
    private float cue;
    private int revealed;
    private bool isUndo;
    private Card? openCard;
    private Card? pulled;
    private int solitaireSoundIndex;

    /// <summary>
    /// Carries out what an action of the rules has led to: what it brings is hers first, then it is told, and then it is shown.
    /// </summary>
    private void Follow(ArraySegment<Step> steps)
    {
        if (steps.Count == 0)
            return;
        foreach (var step in steps)
            if (step.Kind == StepKind.ItemReturned)
                CardPlayerModle.Instance.AddItemCount((CardItemType)step.Amount, 1, Why(ItemChangeReason.Revoke));
        settlement.PayWhenWon();
        report.Hear(steps);
        Present(steps);
    }

    private void Present(ArraySegment<Step> steps)
    {
        (cue, revealed, isUndo, earner, mouseSeen) = (0, 0, false, null, null);
        GreetNewCards();
        ShowBuried();
        foreach (var step in steps)
        {
            // What cannot be shown must not keep the level shut.
            try
            {
                Present(step);
            }
            catch (Exception error)
            {
                Log.Error(this, error);
            }
        }
        Arrange();
        ShowAids();
        ShowJackPotPin();
        ShowStarsToWin();
        if (isUndo || Streak < streakShown)
            ShowStreak(Streak);
        if (isDealt)
            TeachAfter(steps);
        ShowOpenGlow();
        if (openCard != level.Open)
        {
            openCard = level.Open;
            CommonEvent.DispatchEvent(EventEnum.CardPass_HandCardChange);
        }
        if (!isUndo)
            return;
        ShowScore();
        comboFullUntil = 0;
        ShowCombo();
        CountLevelGold();
        ShowEventCounters();
    }

    private void Present(in Step step)
    {
        tally.Hear(step);
        if (step.Undone)
        {
            isUndo = true;
            // What was given returns to its giver; all other cards fly home by themselves.
            if (step.Kind == StepKind.WildPlaced)
                Cue(step.Card!, 0, LevelFeel.Back, (wildCardBtn.CanvasPosition, 1));
            else if (step.Kind == StepKind.StockAdded)
                Cue(step.Card!, 0, LevelFeel.Back, (GiverOf(step.Other), 0.3f));
            return;
        }
        switch (step.Kind)
        {
            case StepKind.Refused:
                Refuse(step.Card!);
                break;
            case StepKind.Missed:
                Remind(step.Card!);
                break;
            case StepKind.Played:
                ShowPlayed(step.Card!);
                break;
            case StepKind.StockTurned:
                After(0.1f, ShowCombo);
                break;
            case StepKind.RopePulled:
                cue += 0.14f;
                pulled = step.Card;
                break;
            case StepKind.TurnedUp:
                ShowTurnedUp(step.Card!);
                break;
            case StepKind.Coins when doesComboPay:
                ShowComboCoins(step.Amount);
                break;
            case StepKind.Coins:
                ShowCoins(step.Card, step.Amount);
                break;
            case StepKind.Score:
                ShowScored(step.Amount);
                break;
            case StepKind.Combo:
                After(cue + LevelFeel.Lands, ShowCombo);
                break;
            case StepKind.OneColour:
                Cheer("UI_level_combo_double", cue + 0.4f);
                break;
            case StepKind.ComboReward:
                ShowComboReward((CardPassCombineType)step.Amount, step.Card!);
                break;
            case StepKind.WildPlaced:
                ComeFrom(step.Card!, wildCardBtn.CanvasPosition);
                break;
            case StepKind.StockAdded:
                ShowStockAdded(step.Card!, step.Other);
                break;
            case StepKind.OutOfCards:
                ShowOutOfCards();
                break;
            case StepKind.LayoutCleared:
                BeginEnd();
                break;
            case StepKind.StockBonus:
                ShowStockBonus(step.Card!, step.Amount);
                break;
            // Only the tally tells it.
            case StepKind.BaseReward:
                (doCoinsFly, coinsOnWay) = (true, coinsOnWay + step.Amount);
                break;
            case StepKind.Won:
                ShowWon();
                break;
            default:
                PresentSpecial(step);
                break;
        }
    }

    private void Cue(Card card, float delay, CardFlight? how = null, (Vector2 At, float Scale)? exit = null)
    {
        var view = ViewOf(card);
        (view.Cue, view.CueFlight, view.CueExit) = (delay, how ?? view.CueFlight, exit ?? view.CueExit);
    }

    private void After(float seconds, Action action) => Tweens.Delay(Math.Max(seconds, 0), action, Node);

    private void Play(string sound, float after = 0)
    {
        if (after <= 0)
            AudioManager.Instance.PlaySound(sound);
        else
            After(after, () => AudioManager.Instance.PlaySound(sound));
    }

    private void ShowTurnedUp(Card card)
    {
        var turns = cue + LevelFeel.RevealAfter + LevelFeel.RevealEach * revealed++;
        Cue(card, turns);
        if (card.Type == CardType.RopeCard)
            After(turns, () => PluckRope(card));
        else if (card.Type == CardType.LightningCard)
            Play("sfx_Lighting_Around", turns);
    }

    private void ShowPlayed(Card card)
    {
        // Each card sounds one step higher, up to the seventh; one that a rope pulls along has a sound of its own.
        Play(card == pulled ? "Solitaire_card_rope" : $"Solitaire_cardMove0{1 + solitaireSoundIndex++ % 7}", cue);
        Cue(card, cue);
        ShowStreakCard(ViewOf(card));
    }

    private void Refuse(Card card)
    {
        Play("Solitaire_turnCardFail");
        ShowMissBubble();
        Wiggle(card);
    }

    private void Remind(Card card)
    {
        Play("sfx_level_props_back", 0.1f);
        Wiggle(card);
    }

    private void Wiggle(Card card)
    {
        if (ViewOf(card).Node.Find("Body") is not { } body || body.HasTweens())
            return;
        Tweens
            .Number(
                0,
                1,
                LevelFeel.ShakeFor,
                share =>
                    body.Rotation = share >= 1 ? 0 : MathF.Sin(share * MathF.PI * 5) * LevelFeel.ShakeBy * 0.5f * (1 - share),
                body
            )
            .SetEase(Ease.Linear);
        Tweens
            .Number(
                0,
                1,
                LevelFeel.ShakeFor,
                share =>
                    body.Position = new Vector2(
                        share >= 1 ? 0 : MathF.Sin(share * MathF.PI * 5) * LevelFeel.ShakeBy * (1 - share),
                        0
                    ),
                body
            )
            .SetEase(Ease.Linear);
    }

    /// <summary>New stock cards come out of an add-card, out of the full combo, or from the dealer.</summary>
    private void ShowStockAdded(Card card, Card? from)
    {
        ComeFrom(card, GiverOf(from));
        Play("Solitaire_onlyCardSend", cue);
        Cue(card, cue);
        cue += LevelFeel.GiftEach;
    }

    private Vector2 GiverOf(Card? from) =>
        from switch
        {
            null when !isDealt => BannerStage,
            null => new Vector2(-320, -460),
            { Type: CardType.CardAdd } => ViewOf(from).Node.CanvasPosition,
            _ => combineItemImg.Node.CanvasPosition,
        };
}
