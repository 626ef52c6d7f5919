/*
 * Simulates the purses of 400 players over thirty days and prints a line for each day. Live
 * carries coins, level index and lost tries through days, sessions and plays, and fills its
 * player's row of the shared array; Play settles a single level and returns the change in coins.
 * Each player has her own random source, seeded with her number, so her draws do not depend on the
 * others running beside her. The shipped levels and settings must be loaded before Print.
 */
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;

namespace Levels;

/// <summary>
/// Thirty days of average players who buy nothing: three sessions a day, harvests and daily gifts as they come.
/// They raise the bet when they are rich, help themselves when little is missing, and stop when they cannot pay.
/// </summary>
public static class Purse
{
    private const int Players = 400, Days = 30, PlaysASession = 6;
    private static readonly int[] SessionHours = [8, 13, 20];

    private sealed class Day
    {
        /// <summary>
        /// Coins, Level and Entry are set once, in the evening; the others count up during the day.
        /// </summary>
        public int Coins, Level, Plays, CutShort, Treats, Entry;
    }

    public static void Print()
    {
        var days = new Day[Players, Days];
        Parallel.For(0, Players, player => Live(player, days));
        Console.WriteLine("day  level  plays  coins in the evening (10 %, half, 90 %)  entry  worth  treats  sessions cut short");
        for (int day = 0; day < Days; day++)
        {
            var all = Enumerable.Range(0, Players).Select(player => days[player, day]).ToList();
            // Sorted so that a place stands for a share: of 400 purses, places 40, 200 and 360 are
            // printed.
            var coins = all.Select(one => one.Coins).Order().ToList();
            Console.WriteLine($"{day + 1,3} {all.Average(one => one.Level),6:0} {all.Average(one => one.Plays),6:0.0} {coins[Players / 10],13} {coins[Players / 2],9} {coins[Players * 9 / 10],9} "
                + $"{all.Average(one => one.Entry),15:0} {coins[Players / 2] / all.Average(one => one.Entry),6:0.0} {all.Average(one => one.Treats),7:0.0} {all.Average(one => one.CutShort),9:0.00}");
        }
    }

    private static void Live(int player, Day[,] days)
    {
        var settings = Shipped.Global.Settings;
        var random = new CardRandom(player);
        var hands = new CardPlayer(CardPlayerSkill.Average, player);
        // index counts the levels won so far, from zero; tries counts the losses at the present
        // level and returns to 0 with a win.
        int coins = settings.PlayerInitCoinCount, index = 0, tries = 0;
        long nextHarvest = 0;
        for (int day = 0; day < Days; day++)
        {
            var today = days[player, day] = new Day();
            coins += DailyGift(index, day);
            foreach (int hour in SessionHours)
            {
                // Milliseconds since the first midnight. This must be a long: the last session,
                // 716 hours in, starts at 2,577,600,000, which is beyond an int.
                long now = (day * 24L + hour) * 3_600_000;
                for (int play = 0; play < PlaysASession; play++)
                {
                    var level = CardPassModle.Instance.GetCardPassDataByMapType(index)!;
                    // Tested before the entry is, so that a ripe harvest can still pay for a play
                    // that she could not afford.
                    if (20001 + index >= settings.OpenHaverstBtn && now >= nextHarvest)
                    {
                        coins += CardUtil.GetHarvestRewardGold(level.EnterGold, settings);
                        nextHarvest = now + settings.GrowUpHarvestSpanTime;
                    }
                    if (coins < level.EnterGold)
                    {
                        // This ends only the session. She comes back at the next hour, so one day
                        // can be cut short up to three times.
                        today.CutShort++;
                        break;
                    }
                    today.Plays++;
                    coins += Play(level, coins, tries, hands, random, today, out bool won);
                    (index, tries) = won ? (index + 1, 0) : (index, tries + 1);
                }
            }
            if (20001 + index >= settings.DailyTaskOpenPassId)
                coins += DailyTasks;
            (today.Coins, today.Level, today.Entry) = (coins, index + 1, CardPassModle.Instance.GetCardPassDataByMapType(index)!.EnterGold);
        }
    }

    /// <summary>The change of the purse.</summary>
    private static int Play(CardPassData level, int coins, int tries, CardPlayer hands, CardRandom random, Day today, out bool won)
    {
        // Takes the last bet in the list that her coins cover twelve times over: at an entry of
        // 100, a bet of 5 needs 6000 coins. A bet of 1 passes regardless, as Live has already
        // tested the plain entry.
        int bet = Shipped.Global.Settings.PassBetProArr.Last(bet => bet == 1 || coins >= 12 * bet * level.EnterGold);
        int spent = level.EnterGold * bet;
        CardItemType[] boosters = [];
        // Helps herself on hard levels, or from the third try on, if more than six times the price
        // stays after the entry: at a price of 500, more than 3000.
        if ((level.IsHard || tries > 1) && coins - spent > 6 * level.AssistCardCost)
        {
            boosters = [CardItemType.CollectNormalCard];
            spent += level.AssistCardCost;
            today.Treats++;
        }

        var play = new CardLevel(CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(level, tries > 0), Shipped.Global,
            new CardLevelSetup { Bet = bet, EnterCount = tries + 1, TellsSteps = false, KeepsUndo = false });
        play.Start(random.Range(0, int.MaxValue), boosters);
        // Buying comes before each move, because a level that is out of cards may go on only with
        // new ones. The price is asked anew each time and charged before the cards are added, so
        // she pays just what was tested.
        do
        {
            // So near the end she buys five cards, if that leaves enough to play on.
            while (play.State == LevelState.OutOfCards && play.LayoutLeft <= 3 && coins - spent > play.Price(CardAid.FiveCards) + 4 * level.EnterGold)
            {
                spent += play.Price(CardAid.FiveCards);
                play.AddFiveCards();
                today.Treats++;
            }
        }
        while (hands.Move(play));
        won = play.State == LevelState.Won;
        // A lost game pays nothing, whatever gold was counted in it, so the result is then minus
        // all that was spent.
        return (won ? play.Counters.GoldCount : 0) - spent;
    }

    private static int DailyGift(int index, int day)
    {
        var signs = QZ7CfgGameConfigManager.Instance.DailySignList;
        // The list starts over when it is through: with 7 gifts, day 8 takes the one at place 1.
        // Days count from the start of the month, not from the level that opens the gifts. The
        // test for an empty list must come first, or the remainder would divide by zero.
        return 20001 + index < Shipped.Global.Settings.OpenDailySignPassId || signs.Count == 0 ? 0 : Coins(signs[day % signs.Count].Rewards);
    }

    /// <summary>Two tasks done on an ordinary day.</summary>
    private static int DailyTasks { get; } = 2 * (int)QZ7CfgGameConfigManager.Instance.TaskConfigList.Select(task => Coins(task.RewardItems)).DefaultIfEmpty(0).Average();

    private static int Coins(List<string> rewards) =>
        Reward.Parse(rewards).Where(reward => reward.Item.Id == ResourceId.Gold).Sum(reward => reward.Count);
}
