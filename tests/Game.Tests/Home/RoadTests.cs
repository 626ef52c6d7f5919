using Engine;
using Game.Cards;
using Game.Home;
using Game.Tasks;
using Game.UI;

namespace Game.Tests.Home;

/// <summary>The road of every player: home, into a level, back, and on.</summary>
public sealed class RoadTests : IDisposable
{
    private readonly LogWatch warnings = new(LogLevel.Warning);
    private readonly Player player = new();

    public void Dispose()
    {
        player.Dispose();
        warnings.Dispose();
    }

    [Fact]
    public void WhereTheRoadRepeatsANewLevelShowsNoStarsOfTheOldOne()
    {
        // The road has 960 levels; the 961st, with the index 960, is an earlier one again.
        CardsPast.SetLevel(961);
        UIMainGroupController.GotoCardPassBattle(20);
        player.Do("wait 0.5\nsee StarPanel/Star1");
        UIMainGroupController.GotoCardPassBattle(960);
        player.Do("wait 0.5\ngone StarPanel/Star1");
    }

    [Fact]
    public void ATaskThatIsDoneShowsItselfAfterTheHarvest()
    {
        CardsPast.SetLevel(30);
        Player.SkipTodaysGift();
        player.Restart();
        // Whatever greets her at home is closed first.
        for (var i = 0; i < 12; i++)
            player.Do(UIManager.Instance.Stack.Count > 0 ? "key Escape\nwait 1" : "wait 1");
        player.Do("tap EventButton\nwait 3");
        DailyTaskCtrl.Instance.Debug_FinishAllTask();
        player.Do("tap RewardButton\nwait-for DailyTaskPanel 3");
    }

    [Fact]
    public void WhatThePlayerOwnsAddsUpOverTenLevels()
    {
        const string GiveUp = "tap PassExitTip/Root/ButtonGroup/RewardButton";
        Player.SkipTodaysGift();
        var owned = Player.Owns;
        var wins = 0;
        for (var round = 1; wins < 10; round++)
        {
            var withWand = owned is { Level: > 6, Wands: > 0 };
            player.Enter(withWand);
            if (withWand)
                owned.Wands--;
            if (owned.Tickets > 0)
                owned.Tickets--;
            else
                owned.Coins -= Player.Table.Level.Pass.EnterGold;
            Assert.Equal(owned, Player.Owns);
            // In the fifth round she gives up, in the third she plays badly, and in the others she may lose, too.
            if (round == 5)
            {
                player.Do("tap menuBtn\nwait 0.4\ntap MenuTip/Root/ExitBtn\nwait 0.4\n" + GiveUp);
            }
            else if (!player.Play(well: round != 3))
            {
                player.Do("tap EndGameBtn\nwait 0.4");
                if (Player.Table.Node.Find("TipsUI/CardFaildTip")!.Active)
                    player.Do("tap CardFaildTip/Root/ButtonGroup/ExitBtn\nwait 0.4");
                player.Do(GiveUp);
            }
            else
            {
                var won = Player.Table.Level.Counters;
                owned = owned with
                {
                    Level = owned.Level + 1,
                    Coins = owned.Coins + won.GoldCount,
                    Stars = owned.Stars + won.DecorationCount,
                };
                wins++;
                // Every fourth time she closes the window while the coins still fly.
                if (wins % 4 == 2)
                    player.Restart();
                else
                    player.Do("wait-for ContinueButton 30\nwait 1\ntap WinSettleTip/Root/ButtonGroup/ContinueButton");
            }
            player.Do($"wait-for BtnNextGoToLevel\nwait 1\ntext BtnNextGoToLevel/LevelText \"{owned.Level}\"");
            Assert.Equal(owned, Player.Owns);
        }
        player.Restart();
        Assert.Equal(owned, Player.Owns);
        Assert.Empty(warnings.Take());
    }
}
