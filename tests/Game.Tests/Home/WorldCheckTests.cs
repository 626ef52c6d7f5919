using Engine;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Tests.Home;

public sealed class WorldCheckTests : Scene
{
    private static WorldCheckModel Checks => WorldCheckModel.Instance;
    private static Dictionary<string, Func<bool>> Steps => Sockets.Instance.HomeChecks;
    private readonly List<string> asked = [];

    [Fact]
    public void StepsTakeTurnsAndWaitForWhatTheyOpened()
    {
        Ask("CheckDailyTask", false);
        Ask("CheckDailySign", true);
        Ask("NewMapUnlock", false);
        Checks.RestartCheck();
        Assert.Equal(["NewMapUnlock", "CheckDailySign"], asked);
        Assert.True(Checks.IsInCheck);

        var busy = true;
        Sockets.Instance.HoldHomeWhile(() => busy);
        Checks.ContinueCheck();
        Assert.False(Checks.IsInCheck);
        busy = false;
        Checks.ContinueCheck();
        Assert.Equal(["NewMapUnlock", "CheckDailySign", "CheckDailyTask"], asked);
        Assert.False(Checks.IsInCheck);
        Checks.ContinueCheck();
        Assert.Equal(3, asked.Count);
    }

    [Fact]
    public void TheNextStepWaitsUntilARewardHasLanded()
    {
        Ask("CheckSeasonReward", true);
        Ask("NewMapUnlock", true);
        Checks.RestartCheck();
        EffectManager.Instance.FlyRewards(ResourceId.Gold, 5000, default);
        Checks.ContinueCheck();
        Host.Step(0.5f);
        Assert.Equal(["CheckSeasonReward"], asked);
        Host.Step(2);
        Assert.Equal(["CheckSeasonReward", "NewMapUnlock"], asked);
    }

    [Fact]
    public void AStepThatForgetsTheOthersIsNamedAndPassedOver()
    {
        Steps["CheckRateUs"] = () => throw new InvalidOperationException();
        Ask("CheckLikeUs", true);
        Ask("CheckSlotGift", false);
        Checks.RestartCheck();
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Wait" });
        Host.Step(15);
        Assert.Equal(["CheckLikeUs"], asked);
        UIManager.Instance.CloseAllOpenWindows();
        Host.Step(11);
        Assert.Equal(["CheckLikeUs", "CheckSlotGift"], asked);
        Assert.Collection(
            Lines.FindAll(static line => line.Contains("Check", StringComparison.Ordinal)),
            static line => Assert.Contains("CheckRateUs", line),
            static line => Assert.Contains("CheckLikeUs", line)
        );
    }

    private void Ask(string name, bool opens) =>
        Steps[name] = () =>
        {
            asked.Add(name);
            return opens;
        };
}
