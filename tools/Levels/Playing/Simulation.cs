using Game.Cards.Rules;
using Game.Config;

namespace Levels;

/// <summary>Lets computer players play a level over and over; the same seeds give the same figures.</summary>
public static class Simulation
{
    // The deal, the first look and the counting at the end.
    private const float SecondsAround = 9;

    public static readonly CardItemType[] AllBoosters = [CardItemType.CollectNormalCard, CardItemType.ClearAllSpecialCard];

    /// <summary>Plays the first try of a level, or a later one.</summary>
    public static Figures Play(
        CardPassData level,
        CardPassGlobalData global,
        PlayerKind player,
        int games,
        bool firstTry = true,
        ReadOnlySpan<CardItemType> boosters = default
    )
    {
        var pass = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(level, !firstTry, boosters: boosters);
        var play = new CardLevel(pass, global, new CardLevelSetup { IsWatched = false, EnterCount = firstTry ? 1 : 2 });
        var hands = player.Hands(1);
        var wins = 0;
        var stuck = 0;
        var left = 0f;
        var run = 0f;
        var stars = 0f;
        var coins = 0f;
        var moves = 0f;
        for (var seed = 1; seed <= games; seed++)
        {
            play.Start(seed, boosters);
            hands.Play(play);
            stuck += play.WasStuck ? 1 : 0;
            run += play.BestRun;
            moves += play.CardsPlayed + play.CardsTurned;
            if (play.State == LevelState.Won)
            {
                wins++;
                stars += play.Stars;
                coins += play.Counters.GoldCount;
            }
            else
                left += play.LayoutLeft;
        }
        return new Figures
        {
            Stuck = stuck,
            WinRate = wins / (float)games,
            CardsLeft = left / Math.Max(games - wins, 1),
            BestRun = run / games,
            Stars = stars / Math.Max(wins, 1),
            CoinsWon = coins / Math.Max(wins, 1),
            Seconds = SecondsAround + moves / games * player.SecondsPerMove,
        };
    }
}
