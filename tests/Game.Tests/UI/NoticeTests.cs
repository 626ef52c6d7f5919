/*
 * Checks the notice window that the game uses for messages and questions. Notices lie on one
 * another: the newest is shown, and answering it brings back the one below until none is left. The
 * tests open them through the common helpers, answer with Confirm and compare the title now shown
 * and the callbacks recorded. Since the same window path serves each notice, buttons hidden for
 * one must come back for the next.
 */
using Engine;
using Engine.UI;
using Game.Debug;
using Game.UI;

namespace Game.Tests.UI;

public sealed class NoticeTests : Scene
{
    private readonly List<string> answered = [];

    public NoticeTests() => Host.Step(0.1f);

    private static GameObject? Window => UIManager.Instance.GetOpenedWindowByPath(NoticeController.Path)?.Node;

    /// <summary>
    /// The title of the notice on view, or null when the window is not open, which the tests take
    /// to mean that none is waiting.
    /// </summary>
    private static string? Shown => Window?.Find<Label>("Root/MiddleGroup/Title")!.Text;

    [Fact]
    public void EachOfSeveralNoticesIsAnsweredOnceAndARepeatedOneIsShownOnce()
    {
        foreach (var text in new[] { "first", "offline", "last", "offline" })
            CommonUtils.Tell(text, () => answered.Add(text));
        // Four calls need only three answers. The repeated "offline" is answered first, ahead of
        // "last", and its callback runs once.
        for (var i = 0; i < 3; i++)
            Confirm();
        Assert.Equal(["offline", "last", "first"], answered);
        Assert.Null(Shown);
    }

    [Fact]
    public void AQuestionThatMustBeAnsweredOutlivesANoticeOverItAndWhatThatOpens()
    {
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "must", IsLockSystemBack = true });
        CommonUtils.Tell("by the way", () => CommonUtils.Tell("and", static () => UIMask.Enable(true)));
        // The sweep has to spare the notice on top as well, because the next Confirm still answers
        // "by the way" and only that opens "and".
        UIManager.Instance.CloseAllWindowsExcludeImportanceWindow();
        Confirm();
        Assert.Equal("and", Shown);
        Confirm();
        // Two windows remain, the question and the mask that the last answer switched on.
        Assert.Equal(("must", 2), (Shown, UIManager.Instance.Stack.Count));
    }

    [Fact]
    public void AQuestionSweptAwayByAChangeOfSceneStaysAway()
    {
        CommonUtils.Tell("in the level");
        // The sweep also drops what was waiting, so answering "at home" must not bring "in the
        // level" back.
        UIManager.Instance.CloseAllOpenWindows(false);
        CommonUtils.Tell("at home");
        Confirm();
        Assert.Null(Shown);
    }

    [Fact]
    public void AServiceMayAskWithoutAnOkButton()
    {
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "wait", HasOkButton = false });
        Assert.False(Window!.Find("Root/ButtonGroup/YesButton")!.Active);
        CommonUtils.Tell("done");
        Assert.True(Window!.Find("Root/ButtonGroup/YesButton")!.Active);
    }

    [Theory]
    [InlineData(false, "YesButton")]
    [InlineData(true, "NoButton")]
    public void TheGreenAnswerStandsLastAndGoesOnWithTheGame(bool okLeaves, string green)
    {
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { HasCancelButton = true, OKLeaves = okLeaves });
        var answers = Window!.Find("Root/ButtonGroup")!.Children;
        // Colours follow the place and not the button: blue comes first and green last. When OK
        // leaves the game, the two buttons change places so that NoButton is the green one.
        Assert.Equal(
            [("ui/button-blue", "button-blue"), ("ui/button-green", "button-green")],
            answers.Select(static each => (each.Get<Image>()!.Sprite!.Name, each.Find<Label>("Label")!.Style))
        );
        Assert.Equal(green, answers[^1].Name);
    }

    [Fact]
    public void ADoubleTapLeavesTheNextNoticeToBeRead()
    {
        foreach (var text in new[] { "first", "last" })
            CommonUtils.Tell(text, () => answered.Add(text));
        Host.Step(1);
        var button = Window!.Find("Root/ButtonGroup/YesButton")!;
        // Taps go in by position, as a player's would, so the second lands on whatever notice lies
        // there by then. At 0.4 seconds after the first it must not answer "first".
        Pupil.Tap(button.CanvasMiddle);
        Host.Step(0.4f);
        Pupil.Tap(button.CanvasMiddle);
        Host.Step(0.5f);
        Assert.Equal((1, "first"), (answered.Count, Shown));
    }

    private static void Confirm()
    {
        // The wait before the click lets a new notice begin to take answers, and the one after it
        // lets the next notice come up.
        Host.Step(0.5f);
        Window.Click("Root/ButtonGroup/YesButton");
        Host.Step(0.5f);
    }
}
