/*
 * Checks how the steps of the home screen take turns. Each test puts its own functions into the
 * HomeChecks table, starts a round with RestartCheck, and then lets ContinueCheck or the time
 * passed by Host.Step bring the next step. A step that answers true holds the round, and one that
 * answers false passes it on at once. The functions write to the list asked, which therefore shows
 * which steps had their turn and in what order.
 */
using Engine;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using Game.UI;

namespace Game.Tests.Home;

public sealed class WorldCheckTests : Scene
{
    private static WorldCheckModel Checks => WorldCheckModel.Instance;
    private static Dictionary<string, Func<bool>> Steps => Sockets.Instance.HomeChecks;
    /// <summary>
    /// xUnit makes a new instance for each test, so the list begins empty without a reset.
    /// </summary>
    private readonly List<string> asked = [];

    /// <summary>
    /// The steps are registered in another order than the one asserted, so the model sets the
    /// order, not the registration. NewMapUnlock answers false and the round goes straight on to
    /// CheckDailySign, which answers true and stops it.
    /// </summary>
    [Fact]
    public void StepsTakeTurnsAndWaitForWhatTheyOpened()
    {
        Ask("CheckDailyTask", opens: false);
        Ask("CheckDailySign", opens: true);
        Ask("NewMapUnlock", opens: false);
        Checks.RestartCheck();
        Assert.Equal(["NewMapUnlock", "CheckDailySign"], asked);
        Assert.True(Checks.IsInCheck);

        var busy = true;
        Sockets.Instance.HoldHomeWhile(() => busy);
        // This ends the turn of CheckDailySign, but the hold keeps CheckDailyTask from being
        // asked. No check is under way then, although a step is left.
        Checks.ContinueCheck();
        Assert.False(Checks.IsInCheck);
        busy = false;
        Checks.ContinueCheck();
        Assert.Equal(["NewMapUnlock", "CheckDailySign", "CheckDailyTask"], asked);
        Assert.False(Checks.IsInCheck);
        // With no step left, another call must not begin the round again.
        Checks.ContinueCheck();
        Assert.Equal(3, asked.Count);
    }

    [Fact]
    public void TheNextStepWaitsUntilARewardHasLanded()
    {
        Ask("CheckSeasonReward", opens: true);
        Ask("NewMapUnlock", opens: true);
        Checks.RestartCheck();
        // The reward is announced before the step is ended, so ContinueCheck finds it on its way.
        // A step of 0.5 is too short for it to land; 2 more are enough, without another call.
        EffectManager.Instance.Expect(1);
        Checks.ContinueCheck();
        Host.Step(0.5f);
        Assert.Equal(["CheckSeasonReward"], asked);
        Host.Step(2);
        Assert.Equal(["CheckSeasonReward", "NewMapUnlock"], asked);
    }

    [Fact]
    public void TheNextStepComesWhenTheScreenIsFreeWhoeverCallsTwiceOrTooLate()
    {
        string[] steps = ["NewMapUnlock", "CheckDailySign", "CheckDailyTask"];
        foreach (var name in steps)
            Steps[name] = () =>
            {
                asked.Add(name);
                // Unlike the steps made by Ask, this one really opens a window, and that window
                // has to hold the round against the late calls.
                CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = name });
                return true;
            };
        Checks.RestartCheck();
        // With shown at 2, the list is NewMapUnlock and CheckDailySign, both before and after the
        // late calls. Closing the window and one step of the host then bring the third.
        for (var shown = 1; shown <= steps.Length; shown++)
        {
            Assert.Equal(steps[..shown], asked);
            // These calls come late, from a window that was open before this one.
            Checks.ContinueCheck();
            Checks.ContinueCheck();
            Host.Step(1);
            Assert.Equal(steps[..shown], asked);
            UIManager.Instance.CloseAllOpenWindows();
            Host.Step(1);
        }
        Assert.Equal(steps, asked);
        Assert.False(Checks.IsInCheck);
    }

    [Fact]
    public void NoStepHasItsTurnWhileANewRoundWaitsForAReward()
    {
        Ask("NewMapUnlock", opens: true);
        Checks.RestartCheck();
        Assert.Equal("NewMapUnlock", Checks.Current);
        EffectManager.Instance.Expect(1);
        // A restart drops the old turn first. While the new round waits for the reward, Current
        // must be null and not still the name from the round before.
        Checks.RestartCheck();
        Assert.Null(Checks.Current);
    }

    /// <summary>
    /// The open notice delays the step's window, and the hold that is set before the notice closes
    /// delays it further. After the release the step has to be asked again, or its window would be
    /// lost.
    /// </summary>
    [Fact]
    public void AStepWhoseWindowWasHeldBackHasAnotherTurn()
    {
        UIMainGroupController.Show();
        var isHeld = false;
        Sockets.Instance.HoldHomeWhile(() => isHeld);
        Steps["CheckDailySign"] = () =>
            Checks.OpenAfterWinnings(() =>
            {
                asked.Add("window");
                return true;
            });
        Ask("CheckDailyTask", opens: false);
        var notice = UIManager.Instance.OpenWindow<NoticeController>(UIWindowType.PopupTip, new NoticeUIData())!;
        Checks.RestartCheck();
        isHeld = true;
        notice.Close();
        Host.Step(1);
        Assert.Empty(asked);
        isHeld = false;
        Checks.ContinueCheck();
        // CheckDailyTask is missing here because the window's callback answered true, which holds
        // the round.
        Assert.Equal(["window"], asked);
    }

    [Fact]
    public void StepsWaitForStarsAndLessonsAndOthersWaitForTheSteps()
    {
        var bar = UIManager.Instance.OpenWindow<Bar>(UINameConst.UIMainGroup, UIWindowType.Fixed)!;
        var isHeld = false;
        Sockets.Instance.HoldHomeWhile(() => isHeld);
        Steps["CheckDailySign"] = () =>
            Checks.OpenAfterWinnings(() =>
            {
                asked.Add("window");
                CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Wait" });
                return true;
            });
        Ask("CheckDailyTask", opens: false);
        Checks.RestartCheck();
        // Her stars still fly.
        Host.Step(0.5f);
        Assert.Empty(asked);
        bar.Land();
        // The stars have landed, but the step has yet to open its window, so others still have to
        // wait.
        Assert.False(WorldCheckModel.IsHomeFree);
        Host.Step(1);
        Assert.Equal(["window"], asked);

        isHeld = true;
        UIManager.Instance.CloseAllOpenWindows();
        Host.Step(1);
        Assert.Equal(["window"], asked);
        isHeld = false;
        // The hold is gone, yet CheckDailyTask has not had its turn, and until then home does not
        // count as free.
        Assert.False(WorldCheckModel.IsHomeFree);
        Host.Step(1);
        Assert.Equal(["window", "CheckDailyTask"], asked);
        Assert.True(WorldCheckModel.IsHomeFree);
    }

    [Fact]
    public void NothingOpensBehindACurtainThatAStepHasClosed()
    {
        Action[] curtains =
        [
            static () => CommonCutSceneCtrl.Instance.OpenCutScene(null),
            static () => CommonCutSceneCtrl.Instance.OpenShipCutScene(null),
            static () => CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Normal, static _ => { }),
        ];
        Ask("CheckDailySign", opens: false);
        foreach (var close in curtains)
        {
            Steps["NewMapUnlock"] = () =>
            {
                close();
                return true;
            };
            Checks.RestartCheck();
            Host.Step(1);
            Assert.Empty(asked);
            Host.Step(12);
            Assert.Single(asked);
            asked.Clear();
        }
    }

    /// <summary>
    /// CheckRateUs throws and the round goes on to CheckLikeUs, which answers true but opens
    /// nothing. Nobody calls ContinueCheck here, so the round has to move on by itself, though not
    /// while a window from elsewhere is open.
    /// </summary>
    [Fact]
    public void AStepThatFailsOrOpensNothingKeepsNobodyWaiting()
    {
        Steps["CheckRateUs"] = () => throw new InvalidOperationException();
        Ask("CheckLikeUs", opens: true);
        Ask("CheckSlotGift", opens: false);
        Checks.RestartCheck();
        Assert.Equal(["CheckLikeUs"], asked);
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Wait" });
        Host.Step(15);
        Assert.Equal(["CheckLikeUs"], asked);
        UIManager.Instance.CloseAllOpenWindows();
        Host.Step(1);
        Assert.Equal(["CheckLikeUs", "CheckSlotGift"], asked);
        // Assert.Single also shows that just one line about the steps was logged, the one that
        // names the failed step.
        Assert.Contains("CheckRateUs", Assert.Single(Lines, static line => line.Contains("Check", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The flag is only the answer given to the model; no window is opened. Writing by key replaces
    /// the function that stood under this name.
    /// </summary>
    private void Ask(string name, bool opens) =>
        Steps[name] = () =>
        {
            asked.Add(name);
            return opens;
        };

    /// <summary>
    /// Celebrates from its creation until the test calls Land. IsRoomBusy stays false, so the room
    /// gives no second reason to wait.
    /// </summary>
    private sealed class Bar : HomeBar
    {
        public Bar() => IsCelebrating = true;

        protected override bool IsRoomBusy => false;

        public void Land() => IsCelebrating = false;

        public override void UpdateRoom() { }

        protected override void PrivateAwake() { }

        protected override void AddEventListener() { }

        protected override void Refresh() { }
    }
}
