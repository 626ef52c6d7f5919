/*
 * Checks the ways between home, levels, maps and the title, and what may pop up along them. Each
 * test starts a game of its own with a Player and changes the state of the game's singletons
 * directly. It then lets time pass with a wait before it looks, because scenes, windows and the
 * steps at home follow in later frames. Several tests put a delegate of their own into
 * Sockets.HomeChecks, under the name of a step, to see when that step has its turn.
 */
using Game.Cards.Level;
using Game.Config.Hotel;
using Game.Debug;
using Game.Events.Activity;
using Game.Events.BranchMap;
using Game.Events.Cooking;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using Game.Rooms;
using Game.Story;
using Game.UI;

namespace Game.Tests.Home;

public sealed class WayInAndOutTests
{
    /// <summary>
    /// Two ways on from the level's entry: closing it, or playing on into the level and giving up
    /// there. In the second the panel must stay away inside the level, too.
    /// </summary>
    [Theory]
    [InlineData("key Escape")]
    [InlineData(
        "tap StarGameBtn\nwait-for CardPassPanel(Clone)\nwait 5\ngone NewRewardPanel\nkey Escape\nwait 0.5\ntap PassExitTip/Root/ButtonGroup/RewardButton"
    )]
    public void WhatPopsUpAtHomeWaitsWhileSheIsAtALevelsEntry(string onward)
    {
        using var player = new Player();
        Game.Cards.CardsPast.SetLevel(3);
        List<int> news = [HotelConfigManager.Instance.PortraitConfigMap.Values.Last().ItemId];
        Sockets.Instance.HomeChecks["PortraitUnlockCheck"] = () =>
        {
            var shows = NewLooks.Show("portraits", news, static ids =>
                CommonRewardCtrl.Instance.OpenSignReward(ids.ConvertAll(static id => $"{id}|1"), "UI_box_portraits")
            );
            // A new list instead of Clear leaves the ids in the one that was handed to NewLooks,
            // while later turns find no portrait.
            news = [];
            return shows;
        };
        player.Do("tap BtnNextGoToLevel\nwait 0.5");
        // Starts the steps while the entry is open, so that the portrait has a reason to pop up at
        // the wrong moment.
        WorldCheckModel.Instance.RestartCheck();

        player.Do($"wait 3\ngone NewRewardPanel\n{onward}\nwait-for NewRewardPanel");
    }

    [Fact]
    public void TheStepsBeginAnewWhenTheKitchenHasClosedButNotWhenTheGameDoes()
    {
        using var player = new Player();
        TestSchedule.Start(CookingModel.Instance);
        var turns = 0;
        Sockets.Instance.HomeChecks["CheckDailyTask"] = () =>
        {
            turns++;
            return false;
        };
        // If the kitchen had not opened, the counts below would prove nothing.
        Assert.NotNull(UIMain.Open());
        UIManager.Instance.CloseWindow(UIMain.Path);
        player.Do("wait 0.1");
        Assert.Equal(1, turns);
        Assert.NotNull(UIMain.Open());
        // This time the kitchen is not closed by itself but the whole game begins again, so the
        // count must stay at 1.
        Whereabouts.Restart();
        player.Do("wait 0.1");
        Assert.Equal(1, turns);
    }

    [Fact]
    public void NothingElsePopsUpAtHomeBeforeTheStepsHaveHadTheirTurn()
    {
        using var player = new Player();
        var hadItsTurn = false;
        Sockets.Instance.HomeChecks["CheckDailyTask"] = () =>
        {
            hadItsTurn = true;
            return false;
        };
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        player.Do("wait 0.05");
        while (!hadItsTurn)
        {
            // A wait of 0.02 s is little more than one frame of 1/60 s, so home is checked almost
            // frame by frame until the step's turn.
            Assert.False(WorldCheckModel.IsHomeFree);
            player.Do("wait 0.02");
        }
        player.Do("wait 1");
        Assert.True(WorldCheckModel.IsHomeFree);
    }

    [Fact]
    public void AQuestionOnHerArrivalDoesNotCostHerTheButtonsThatWaitForAGift()
    {
        using var player = new Player();
        var isAsked = true;
        // The condition reads the local variable each time it is asked, so setting it to false
        // further down lets home go on.
        Sockets.Instance.HoldHomeWhile(() => isAsked);
        // Home now owes her a gift as well, and the buttons must come in spite of both.
        Whereabouts.Instance.ShouldShowLevelReward = true;
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        player.Do("wait 2\ngone BtnNextGoToLevel");
        isAsked = false;
        player.Do("wait-for BtnNextGoToLevel 10");
    }

    [Fact]
    public void ByTheHotelsMapSheComesHomeAsWellAndInTheRateThatWasSetForIt()
    {
        using var player = new Player();
        // Set before the change of scene; the check of 24 below shows that arriving and visiting a
        // room leave it alone.
        QualitySubSystem.Instance.AdjustForHome(24);
        SceneFsm.mInstance.ChangeScene(SceneType.HomeQZ7);
        player.Do("wait 1\nwait-for BtnNextGoToLevel");
        // The first room, for which she has three of five keys.
        Game.Hotel.UnlockController.Open(3, 5, 1);
        player.Do("wait 1\ngone BtnNextGoToLevel\nkey Escape\nwait-for BtnNextGoToLevel");
        Assert.Equal((SceneType.HomeQZ7, 24), (SceneFsm.mInstance.GetCurrSceneType(), Engine.Time.FrameRate));

        // A room that was chosen on the map is the one that she comes to.
        SceneFsm.mInstance.ChangeScene(SceneType.Chapter);
        player.Do("wait 1");
        // The room must be chosen before the scene changes, as it decides where she arrives.
        RoomManager.Instance.JumpToRoomId = 3;
        SceneFsm.mInstance.ChangeScene(SceneType.HomeQZ7);
        player.Do("wait 1");
        Assert.Equal(3, RoomManager.Instance.CurrentInRoom?.Id);
    }

    [Fact]
    public void TheTitleGoesWhateverSceneComesBehindItAndOfTwoAtOnceTheFirstComes()
    {
        using var player = new Player();
        // No frame passes between the two calls, so the second meets a change that is still under
        // way and must be dropped. The title's Instance has to be null at the end.
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.SeasonMap);
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Home);
        player.Do("wait 3");
        Assert.Equal((SceneType.SeasonMap, null), (SceneFsm.mInstance.GetCurrSceneType(), UiLoadingController.Instance));
    }

    [Fact]
    public void OnlyTheFirstStartIsTheFirstAndLeavingALevelIsToldOnce()
    {
        using var player = new Player();
        Assert.True(Whereabouts.Instance.FirstEnterGame);
        // A restart keeps her folder, and with it the knowledge that she has been here before.
        player.Restart();
        Assert.False(Whereabouts.Instance.FirstEnterGame);

        var left = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.HotelLevelQuit, _ => left++);
        SolitaireClientManager.Instance.BeforeEnterCardPass();
        player.Do("wait-for CardPassPanel(Clone)\nwait 2");
        Assert.Null(UiLoadingController.Instance);
        Whereabouts.Instance.QuitLevel(0, won: false);
        // Leaving is not told at once but on the way home, and then only once.
        Assert.Equal(0, left);
        player.Do("wait-for BtnNextGoToLevel\nwait 1");
        Assert.Equal(1, left);
    }

    /// <summary>The opening scene of an outing leads to its map, unless another save takes over meanwhile.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOutingsSceneLeadsToItsMapOnlyWhileTheGameGoesOn(bool beginsAgain)
    {
        using var player = new Player(withLessons: true);
        ReadyPlayers.Become(ReadyPlayers.Find("week2")!);
        player.Restart();
        TestSchedule.Start(BranchInstance.Island.Ctrl);
        // Clears the scenes of the opening dialogue, so that it can play whatever the prepared
        // save says of them.
        foreach (var scene in DialogueModel.Instance.ChaptersOf(8, BranchInstance.Island.StartDialogue))
            DialogueModel.Instance.DEBUG_Clear(scene);
        player.Do("wait-for MapEctypeButton70001\ntap MapEctypeButton70001\nwait-for DialogContent_Label");
        if (beginsAgain)
            Whereabouts.Restart();
        else
            player.Do("key Escape");
        var isThere = false;
        // 180 waits of 0.015 s make about three seconds. The scene is looked at after each one and
        // remembered, because a map that came only briefly would count, too.
        for (var frames = 0; frames < 180; frames++)
        {
            player.Do("wait 0.015");
            isThere |= SceneFsm.mInstance.GetCurrSceneType() == SceneType.MapEctype;
        }
        Assert.Equal(!beginsAgain, isThere);
    }
}
