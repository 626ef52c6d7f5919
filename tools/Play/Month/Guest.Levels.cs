/*
 * Plays card levels by small steps, one call for each look at the screen. Enter sets the bet, may
 * take a booster and starts the level; PlayCards answers the closing panels or taps a card picked
 * by Chooser. The fields door, meant and tries carry her intentions from call to call. SitDown
 * books a level when it first comes to the table, lowering plays or branchPlays, which Errand
 * reads for her next step.
 */
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Debug;
using Game.Tasks;
using Game.Wallet;

namespace Play.Month;

// Plays a level, from its entry to its end.
internal sealed partial class Guest
{
    private readonly Chooser chooser;
    private (PassEnterTipWindow? Window, bool HasBooster) door;
    /// <summary>
    /// Moves is the number of cards played and turned when Card was chosen; the choice stands while
    /// that number is unchanged and the card still fits.
    /// </summary>
    private (CardLevel? Level, int Moves, Card? Card) meant;
    private (int Level, int Count) tries;

    private void Enter(PassEnterTipWindow window)
    {
        if (door.Window != window)
            door = (window, false);
        var level = Next;
        var boosterId = CardPassItemModle.ItemTypeToItemId(AveragePlayer.Booster);
        var bet = AveragePlayer.Bet(QZ7Utils.GetGlobalConfigList()[0].PassBetProArr, Coins, level);
        var shown = int.Parse(window.Node.All("BetArrow/Count")[0].Get<Label>()!.Text[1..]);
        if (shown != bet)
        {
            // One tap, then out: the label is read afresh at the next look, until it shows the
            // bet.
            window.Tap(shown < bet ? "AddButton" : "SubGroup");
            return;
        }
        // The entry fee is set aside first: with 5,000 coins, a bet of 2 and a fee of 1,000, the
        // booster is weighed against 3,000. A tap that fails leaves HasBooster false, so the next
        // look tries again.
        if (
            !door.HasBooster
            && window.GetPassFrontItemByItemId(boosterId) is { IsOpen: true } booster
            && AveragePlayer.WantsBooster(level, tries.Level == Diary.Level ? tries.Count : 0, IsAskedForBooster)
            && (Holds(AveragePlayer.Booster) || AveragePlayer.BuysBooster(Coins - bet * level.EnterGold, level))
        )
            door.HasBooster = booster.Node.Tap();
        else
            window.Tap("StarGameBtn");
    }

    private static bool IsAskedForBooster =>
        DailyTaskCtrl
            .Instance.GetDailyTaskList()
            .Any(static task =>
                task is { taskTargetType: CardTaskTargetType.UseBoostCount, CurTaskState: CardTaskState.Running }
            );

    private void PlayCards(CardPassWindows table)
    {
        var level = table.Level;
        if (meant.Level != level)
            SitDown(level);
        if (
            table.Tap(
                "WinSettleTip/Root/ButtonGroup/ContinueButton",
                "LoseSettleTip/Root/ButtonGroup/ContinueButton",
                "LoseSettleTip/Root/CloseButton",
                "CardFaildTip/Root/ButtonGroup/ExitBtn",
                "PassExitTip/Root/ButtonGroup/RewardButton"
            )
        )
            return;
        if (level.State == LevelState.OutOfCards)
        {
            var goesOn =
                AveragePlayer.WantsFiveCards(level)
                && (Holds(CardItemType.Buy5Card) || AveragePlayer.BuysFiveCards(Coins, level, Next));
            table.Tap(goesOn && table.Shows("addCardBtn/Buy") ? "addCardBtn/Buy" : "EndGameBtn");
        }
        if (level.State != LevelState.Playing)
            return;
        // A card that takes no tap yet is tapped again: thinking twice would make her a better player.
        var moves = level.CardsPlayed + level.CardsTurned;
        var isStillGood = meant.Card is { } card && (level.CanPlay(card) || card == level.Stock.LastOrDefault());
        if (moves != meant.Moves || !isStillGood)
        {
            meant = (level, moves, chooser.Next(level));
            diary.Thinks();
        }
        LevelBot.Tap(table, meant.Card);
    }

    private void SitDown(CardLevel level)
    {
        // No number of moves is -1, so the first look at a level must choose a card.
        meant = (level, -1, null);
        if (!level.Setup.PaysCoins)
        {
            branchPlays--;
            return;
        }
        plays--;
        // Two starts in a row at level 12 give (12, 2); the first at level 13 gives (13, 1).
        tries = (Diary.Level, tries.Level == Diary.Level ? tries.Count + 1 : 1);
        diary.Plays(Next.EnterGold * level.Setup.Bet);
    }

    private sealed class Chooser(int seed) : CardPlayer(CardPlayerSkill.Average, seed)
    {
        /// <summary>
        /// Without a choice from the base class she takes the last card of the stock; with the
        /// stock empty, the first card that can be played.
        /// </summary>
        public Card? Next(CardLevel level) => Choose(level) ?? level.Stock.LastOrDefault() ?? level.FirstPlayable();
    }
}
