/*
 * Covers when a player is shown a prompt: by level, by day, in turn, or not at all. Finished
 * levels pass through the rules of PopupSubSystem into the queue of UIPopupManager, and TryPopup
 * opens prompts from there, while Due only reads what is waiting. The rating and club offers are
 * limited by the calendar, so those tests move the clock. PopUIMgr is a separate queue for marked
 * models, which waits while a level is being played.
 */
using Engine;
using Game.App;
using Game.Cards;
using Game.Homecoming;
using Game.Hotel;
using Game.Prompts;
using Game.Social;
using Game.Tests.Hotel;
using Game.UI;
using static Game.Prompts.PopupSubSystem;

namespace Game.Tests.Prompts;

public sealed class PromptTests : HotelScene
{
    private static IEnumerable<PopupType> Due => UIPopupManager.Instance.Waiting.Select(static prompt => prompt.type);

    [Theory]
    [InlineData(44, 20, null)]
    [InlineData(45, 1, PopupType.BindFacebook)]
    [InlineData(46, 0, null)] // Its gap is 0: never again.
    [InlineData(70, 1, null)] // A like needs the account.
    [InlineData(90, 20, PopupType.RateUs)] // Due twice, queued once.
    [InlineData(130, 19, null)]
    [InlineData(130, 40, PopupType.RateUs)]
    public void APromptIsDueAtItsLevelAndThenByTheLevelsOfADay(int won, int today, PopupType? due)
    {
        PopupSubSystem.Instance.OnGameResReady();
        // The rules are given the level after the one won, so the row for 45 passes 46. At 130
        // only the count of the day's levels decides: 19 bring nothing, 40 bring RateUs.
        PopupSubSystem.Instance.OnWordLevelFinished(won + 1, today);

        Assert.Equal(due is { } type ? [type] : [], Due);
    }

    [Fact]
    public void APromptThatWasPutOffWaitsAndOneThatWasAnsweredStaysAway()
    {
        var rules = PopupSubSystem.Instance;
        var queue = UIPopupManager.Instance;
        var opened = 0;
        var ended = 0;
        UIInterface.Instance.PopUpRateUs = () => opened++;
        queue.RegisterOnPopingEnd(() => ended++);
        rules.OnGameResReady();
        // Puts the rating off for a day, so the TryPopup below must leave it unopened although its
        // level has come.
        Root.Find("Game")!.Get<MyMain>()!.LaterOneDay();
        rules.OnWordLevelFinished(91, 1);
        queue.TryPopup();
        Clock.Skip(days: 1);
        Host.Step(0.1f);
        // A day has passed by now, but time alone opens nothing. The prompt appears only after the
        // further levels and calls to TryPopup below.
        Assert.Equal((0, 0), (opened, ended));

        rules.OnWordLevelFinished(46, 1);
        rules.OnWordLevelFinished(91, 1);
        queue.TryPopup();
        queue.TryPopup();
        Host.Step(0.1f);
        Assert.Equal((1, 1), (opened, ended));

        rules.Finished(PopupType.RateUs);
        // The level that queued RateUs before no longer does so once the prompt is reported as
        // finished.
        rules.OnWordLevelFinished(91, 1);
        Assert.Equal([PopupType.BindFacebook], Due);
    }

    [Theory]
    [InlineData(-8, 2)]
    [InlineData(9, 7)]
    public void ARatingIsAskedForOnceADayOfThePlayersOwnCalendar(int zone, int month)
    {
        Host.Zone = TimeZoneInfo.CreateCustomTimeZone("hers", TimeSpan.FromHours(zone), null, null);
        CardsPast.SetLevel(100);
        (int Day, int Hour, int Minute, bool IsDue)[] looks =
        [
            (1, 0, 10, true),
            (1, 15, 0, false),
            (1, 23, 50, false),
            (2, 0, 10, true),
            (2, 17, 0, false),
        ];
        foreach (var (day, hour, minute, isDue) in looks)
        {
            // The looks are in local time and are turned into UTC here. In zone 9, 00:10 on day 2
            // is 15:10 on day 1 in UTC, yet a rating is due because the player's own day has
            // changed. In zone -8, 23:50 on day 1 is already day 2 in UTC and nothing is due.
            Clock.StopAt(new DateTime(2027, month, day, hour, minute, 0, DateTimeKind.Utc).AddHours(-zone));
            Assert.Equal(isDue, RateUsModel.Instance.ShouldPopUpRateUs());
            // Showing the prompt uses up the day, which makes the later looks of that day false.
            if (isDue)
                RateUsModel.Instance.PopUpRateUs();
        }
    }

    [Fact]
    public void MarkedModelsOpenOneAtATimeAndNeverInALevel()
    {
        var queue = PopUIMgr.Instance;
        var first = new Model();
        var second = new Model();
        queue.AddPop(first);
        queue.AddPop(second);
        // The windows are marked in another order than they were added, together with one that was never added.
        foreach (var model in (Model[])[second, first, new()])
            queue.SetPop(model);
        Whereabouts.Instance.IsInTheGame = true;
        queue.Pop();
        // Pop does nothing during a level. The count is 2 and not 3, because the model that was
        // never added is not taken in by marking it.
        Assert.Equal(2, queue.Count);

        Whereabouts.Instance.IsInTheGame = false;
        queue.Pop();
        // One call opens one window, and the order of adding decides: first comes up although
        // second was marked before it.
        Assert.Equal((1, 0, 1), (first.Opened, second.Opened, queue.Count));
    }

    [Fact]
    public void TheClubIsOfferedAfterAWinAndOnceADay()
    {
        bool IsDue(bool hasWon)
        {
            ClientMgr.Instance.IsLastLevelSuccess = hasWon;
            return FBModel.Instance.IsShouldPopFBLoginFirst();
        }

        CardsPast.SetLevel(100);
        Assert.False(IsDue(hasWon: false));
        Assert.True(IsDue(hasWon: true));
        // Showing the offer uses it up until the next day, even if another level is won.
        FBModel.Instance.PopFBLoginFirst();
        Assert.IsType<FBLoginFirstController>(UIManager.Instance.Stack[^1]);
        Assert.False(IsDue(hasWon: true));
        Clock.Skip(days: 1);
        Assert.True(IsDue(hasWon: true));
    }

    // An x for each button that may be shown.
    [Theory, InlineData(-1, "xxx", 0), InlineData(0, "x-x", 2), InlineData(2, "-xx", 1), InlineData(1, "---", 1)]
    public void TheHomesButtonsTakeTurns(int now, string shown, int next)
    {
        // The search starts after the current button and wraps round. From 0 with "x-x" it passes
        // over 1 and takes 2; from 2 with "-xx" it passes over 0 and takes 1. With nothing allowed
        // the index stays as it was.
        FBModel.Instance.MainUiButtonIndex = now;
        FBModel.Instance.SetNextMainUiButtonIndex([.. shown.Select(static mark => mark == 'x')]);
        Assert.Equal(next, FBModel.Instance.MainUiButtonIndex);
    }

    [Fact]
    public void OnlyAnUnreadLetterLightsTheDot()
    {
        var told = new List<bool>();
        RedSpotSystem.Instance.DlgtHasRedSpotEmail = told.Add;
        // An empty list puts the dot out, and a letter with the value 0 counts as unread and
        // lights it. GetEmailRedSpot tells the last state once more, hence the second true.
        RedSpotSystem.Instance.SetEmailRedSpot(new Dictionary<string, int>());
        RedSpotSystem.Instance.SetEmailRedSpot(new Dictionary<string, int> { ["new"] = 0 });
        RedSpotSystem.Instance.GetEmailRedSpot();
        Assert.Equal([false, true, true], told);
    }

    private sealed class Model : PopUIMgr.IUIPop
    {
        public int Opened { get; private set; }

        public void PopUI() => Opened++;
    }
}
