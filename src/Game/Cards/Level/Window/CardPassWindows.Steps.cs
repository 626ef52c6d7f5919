using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.Wallet;

namespace Game.Cards.Level;

// What follows from the steps that the rules report: prizes, reports, the show on the table, lessons and the level's end.
public sealed partial class CardPassWindows
{
    private Card? openCard;

    // Cards that were won before the first move and have not set out for the stock yet.
    private int toCome;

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
        // A partner who hears of a play or a win may close the level at once.
        if (!mIsOpen)
            return;
        show.Show(steps);
        hover.LookAgain();
        foreach (var step in steps)
        {
            winTip.Hear(step);
            if (!step.Undone)
                ActOn(step);
        }
        ShowAids();
        if (level.State != LevelState.New && !steps.Any(static step => step.Undone))
        {
            CardPassCtrl.Instance.StepsTaken(steps);
            lessons.TeachAfter(steps, Math.Max(show.Times.Cue, show.Times.AddCue));
        }
        lessons.ShowOpenGlow();
        TellOpenCard(steps);
        // A tap on a card that does not fit does not restart the wait for the next hint.
        if (steps[0].Kind != StepKind.Refused)
            hints.Restart(Math.Max(show.Times.Cue + LevelFeel.Lands, show.Times.ClearAt));
    }

    /// <summary>What a step leads to beside the table, at once or when the player has seen it.</summary>
    private void ActOn(in Step step)
    {
        switch (step.Kind)
        {
            case StepKind.Refused when step.Card!.Place == CardPlace.Layout:
                hints.Hide();
                lessons.ExplainMiss();
                break;
            case StepKind.StockAdded when level.State == LevelState.New:
                toCome++;
                After(ViewOf(step.Card!).SetsOutAfter, () =>
                {
                    toCome--;
                    ShowAids();
                });
                break;
            // The first card is the open one until the other covers it.
            case StepKind.RopePulled:
                EventDispatcher.Announce(EventEnum.CardPass_HandCardChange);
                break;
            case StepKind.BubbleRose:
                After(show.Times.BalloonIsUp, report.TellBalloon);
                effects.Adorn(show.Times.BalloonIsUp, () => lessons.TeachWhenFree(QZ7GameGuideType.FlyBallonBoxShow));
                break;
            case StepKind.BombExploded:
                After(show.Times.Exploded, ShowExploded);
                break;
            case StepKind.OutOfCards:
                waysOn.TellStuck(level, show.Times.Cue + LevelFeel.StuckAfter);
                break;
            case StepKind.Won:
                After(show.ResultAfter, ShowResult);
                videoBalloon.End();
                purse.Shut();
                // Loads the pictures of the result before it opens.
                winTip.Preload();
                break;
        }
    }

    /// <summary>A play is told at once, any other change of the open card when the card lies.</summary>
    private void TellOpenCard(ArraySegment<Step> steps)
    {
        if (openCard == level.Open)
            return;
        openCard = level.Open;
        if (level.State == LevelState.New)
            return;
        var flies = steps.Any(static step =>
            step.Kind is StepKind.StockTurned or StepKind.WildPlaced || step is { Kind: StepKind.Played, Undone: true }
        );
        if (flies)
            After(LevelFeel.Turn.Seconds, Tell);
        else
            Tell();

        static void Tell() => EventDispatcher.Announce(EventEnum.CardPass_HandCardChange);
    }

    private void After(float seconds, Action action) => effects.After(seconds, action);
}
