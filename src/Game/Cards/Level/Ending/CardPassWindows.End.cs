using Engine;
using Engine.Animation;
using Game.Ads;
using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.Homecoming;

namespace Game.Cards.Level;

// Win, loss and the way out.
public sealed partial class CardPassWindows
{
    private const string WinSound = "Solitaire_win_Voice02";

    private static readonly Color WinTint = new(74, 72, 112);

    // From this moment a tap hurries the result: taps just before it were meant for the flying cards. Once all is counted, no tap
    // hurries anything.
    private double resultSeenAt;

    /// <summary>The question before the game closes in the middle of the level; null once it is decided.</summary>
    public string? QuitWarning =>
        !level.IsUnderWay ? null
        : lossTip.HasFee ? "UI_quit_level_text"
        : "UI_quit_level_free";

    private void ShowResult()
    {
        winShow.PutStageAway();
        scenery.Tint(WinTint);
        AudioManager.Instance.StopAllMusic(LevelFeel.MusicLeaves);
        tips.Show(ShowTipsUIType.WinSettleTip, WinSound);
        effects.PlayUnderEnd(WinSound, musicOutside);
        ShowWinOffer();
        resultSeenAt = Time.Now + LevelFeel.ResultSeenAfter;
        foreach (var part in winTip.Show(Counted))
            StartRoutine(part);
        report.Close("pass");

        void Counted()
        {
            LevelEffects.EndHurry();
            resultSeenAt = double.PositiveInfinity;
            CountWinnings();
        }
    }

    /// <summary>Counts the winnings into the purse once the result has listed them.</summary>
    private void CountWinnings()
    {
        if (entry.Map == MapType.MapNormal)
            purse.Show();
    }

    private void ShowExploded()
    {
        if (level.State != LevelState.Exploded || tips.Shown == ShowTipsUIType.LoseSettleTip)
            return;
        lossTip.ShowExploded(canGoOn: Offers(RewardedVideoPositionEnum.BombCardFail));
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

    /// <summary>
    /// Leaves the level, once: home, or back to this level's entry. The notice names the button that was used; after a loss it is
    /// sent when the cards have begun to fall.
    /// </summary>
    private void Leave(CardPassExitType exit, string? notice = null, bool again = false)
    {
        if (isLeaving)
            return;
        isLeaving = true;
        var won = exit == CardPassExitType.Success;
        // A level that was opened without its scene finds what the last one has left here.
        SolitaireClientManager.Instance.IsPassLevel &= won;
        if (won)
            Notify();
        report.Leave(exit, again);
        if (won)
        {
            GoOut();
            return;
        }
        // She may leave while it is being dealt.
        StopRoutines();
        CloseTips();
        winShow.PutToolsAway(0.2f);
        jackPot.Clear();
        hints.Stop();
        level.TurnAllUp();
        table.Drop();
        if (exit == CardPassExitType.Exit || again)
        {
            After(LevelFeel.SeeThemFall, () =>
            {
                Notify();
                GoOut();
            });
            return;
        }
        // Told also when the curtain has closed before.
        Tweens.Delay(LevelFeel.SeeThemFall, Notify);
        GoOut();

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
                Whereabouts.Instance.QuitLevel(Pass.Id, won, level.Counters.IsShowRewardedVideo, again ? entry.Place : null);
        }
    }
}
