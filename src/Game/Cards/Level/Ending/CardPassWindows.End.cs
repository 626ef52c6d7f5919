using Engine;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.Wallet;

namespace Game.Cards.Level;

// Win, loss and the way out.
public sealed partial class CardPassWindows
{
    /// <summary>Levels whose first win is an event of its own.</summary>
    private static readonly int[] Milestones = [5, 10, 20, 30, 40, 50, 60, 70, 100, 150, 200, 250, 300, 350, 400, 450, 500];

    // Until this moment a payout is shown, or the pile leaps after a win. Lessons and the result wait for it, taps do not.
    private double busyUntil;

    /// <summary>So many seconds from now, or when the payout has been shown, if that is later.</summary>
    private float AfterPayout(float seconds) => Math.Max(seconds, (float)(busyUntil - Time.Now));

    private void BeginEnd()
    {
        videoBalloon.End();
        purse.Shut();
        cue = AfterPayout(cue + LevelFeel.CascadeAfter);
        ShowCleared();
    }

    /// <summary>
    /// Whether the player could have paid to play on: with an item, or with more coins than the price. Partners hear it with the
    /// message that the level was left.
    /// </summary>
    private bool CouldGoOn
    {
        get
        {
            var wallet = CardPlayerModle.Instance;
            return wallet.GetItemCountByItemType(CardItemType.WildCard) > 0
                || wallet.GetItemCountByItemType(CardItemType.Buy5Card) > 0
                || wallet.GetPlayerCoinCount() > Math.Min(level.Price(CardAid.WildCard), level.Price(CardAid.FiveCards));
        }
    }

    private void GiveUp()
    {
        if (isLeaving)
            return;
        CloseTips();
        level.GiveUp();
        report.Close("quit");
        Leave(CardPassExitType.Exit);
    }

    private void Lose(string notice, bool again)
    {
        if (isLeaving)
            return;
        report.Close("fail");
        Leave(CardPassExitType.Fail, notice, again);
    }

    /// <summary>Counts a loss in the save, tells the game, and reports to the statistics.</summary>
    private void NoteExit(CardPassExitType exit)
    {
        var won = exit == CardPassExitType.Success;
        EventDispatcher.Announce(EventEnum.CardPass_ExitCardPassType, Pass.Id, (int)exit);
        if (!won)
            MapDifferenceUtil.Instance.AddCurStorageCardPassDataFailCount(entry.Map, Pass.Id, 1);
        EventDispatcher.Queue(EventEnum.OnCardPassQuit, won, !won && CouldGoOn);
        var reached = CardPassMapUtils.Instance.GetCurCompleteMaxPassId() + 1;
        if (SolitaireClientManager.Instance.IsPassLevel && Milestones.Contains(reached))
            SolitaireBIManager.Instance.SendGameEvent($"GameEventPassLv{reached}");
        report.Send();
    }

    /// <summary>
    /// Leaves the level, once: home, or back to this level's entry. The notice names the button that was used; after a loss it is
    /// sent when the cards have fallen.
    /// </summary>
    private void Leave(CardPassExitType exit, string? notice = null, bool again = false)
    {
        if (isLeaving)
            return;
        isLeaving = true;
        var won = exit == CardPassExitType.Success;
        if (won)
            Notify();
        NoteExit(exit);
        // In the next frame: a fault in the tools for developers must not keep the player here.
        After(0, () => CardPassCtrl.Instance.CardsPlayed(level.Pile.Select(static card => card.Code), Pass));
        if (won)
        {
            GoOut();
            return;
        }
        CloseTips();
        PutAway(Tools, 0.2f);
        jackPot.Clear();
        table.Drop();
        After(LevelFeel.SeeThemFall, () =>
        {
            Notify();
            GoOut();
        });

        void Notify()
        {
            if (notice is not null)
                EventDispatcher.Announce(notice, Pass.Id);
        }

        void GoOut()
        {
            LevelEffects.EndHurry();
            if (CardPassCtrl.Instance.WaysOut.TryGetValue(entry.Map, out var wayOut))
                wayOut(Pass.Id, won, level.Counters.IsShowRewardedVideo);
            else
                Whereabouts.Instance.QuitLevel(Pass.Id, won, level.Counters.IsShowRewardedVideo, again ? entry.Index : null);
        }
    }
}
