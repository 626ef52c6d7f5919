/*
 * Plays the level map through scripted taps: trying a level again, the chain of checks that runs
 * when the map opens, and the lessons of a first visit. Each test has its own Player, disposed of
 * afterwards, and opens the map through Enter, which waits for the scroll view before anything
 * else is done.
 */
using Game.Cards;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.LevelMap;
using Game.Story;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.Map;

public sealed class LevelMapRoadTests : IDisposable
{
    private const string Open = "wait-for ScrollViewMap\nwait 3";

    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void WhoAsksForTheLevelAgainGetsItAfterItsBooth()
    {
        CardsPast.SetLevel(5);
        UserData.Instance.SetRes(ResourceId.Gold, 100_000);
        Player.SkipTodaysGift();
        Enter();
        player.Do(
            """
            tap Pass20005/Button
            tap StarGameBtn
            wait-for CardPassPanel(Clone)/Table
            """
        );
        Game.Debug.LevelBot.Start("surely");
        // The replay tap leads to the slot machine first. Once the Escapes have left it, the entry
        // window must name level 5, the one just played, and not 6.
        player.Do(
            """
            wait-for ReplayButton 120
            wait 2
            tap ReplayButton
            wait-for StartSlotBtn
            wait 1
            key Escape
            wait 6
            key Escape
            wait-for PassEnterTip
            text PassNameText 5
            """
        );
    }

    [Fact]
    public void TheMapIsLockedWhileAStepRunsAndLeavesThoseOfTheRoomAlone()
    {
        List<string> asked = [];
        foreach (var step in (string[])["NewMapUnlock", "CheckDailySign", "CheckRateUs"])
            Sockets.Instance.HomeChecks[step] = () =>
            {
                asked.Add(step);
                // The pattern matches only while the list holds this one entry, so a window opens
                // in the first chain and in none of the later ones.
                if (asked is ["CheckDailySign"])
                    CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = step });
                return step == "CheckDailySign";
            };
        Enter();
        var map = CardPassMapUtils.Instance.FindCardPassMapWindow()!;
        Assert.True(map.IsClickOtherBtn);
        UIManager.Instance.CloseAllOpenWindows();
        player.Do("wait 0.1");
        Assert.False(map.IsClickOtherBtn);
        // NewMapUnlock is registered as well but must not be asked for, since the map leaves that
        // step alone.
        Assert.Equal(["CheckDailySign", "CheckRateUs"], asked);

        // When the steps are broken off, the map is unlocked, and they do not go on in a level.
        map.OpenCheckChain();
        WorldCheckModel.Instance.Abandon();
        player.Do("wait 0.1");
        Assert.False(map.IsClickOtherBtn);
        map.OpenCheckChain();
        LevelStart.TryStart(new(Place: 0, Bet: 1, Taken: [], Offered: [], MapType.MapNormal));
        player.Do("wait-for CardPassPanel(Clone)/Table\nwait 12");
        // Exactly one such entry may exist, the one from the first chain. A second would show that
        // a chain that was broken off had gone on.
        Assert.Single(asked, "CheckRateUs");
    }

    [Fact]
    public void TheFirstVisitBeginsTheTriggeredLessons()
    {
        // The guide has to be set up before the map opens, because the opening itself must start
        // the lesson.
        GameGuideCtrl.Instance.Init();
        Enter();
        Assert.True(GameGuideCtrl.Instance.IsRunning);
    }

    private void Enter()
    {
        Game.LevelMap.CardPassMapCtrl.Instance.Enter();
        player.Do(Open);
    }
}
