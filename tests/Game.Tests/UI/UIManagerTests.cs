/*
 * Puts the window manager through its rules: which windows share the stack, what closing, hiding
 * and opening again do, how windows are ordered and darkened, and how the back key, questions and
 * the spinner act. The constructor writes small window trees into a folder of its own and adds
 * that folder to the resources, so a name such as "Test/A" opens a real tree. The tests open them
 * with little window classes that count or record the calls they get. Time passes only through
 * Host.Step, so a test picks a moment in the middle of a clip by the seconds it steps.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Tests.UI;

public sealed class UIManagerTests : Scene, IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test, so each test has its own folder and Dispose can
    /// delete it whole.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("windows").FullName;

    public UIManagerTests()
    {
        // File.WriteAllText makes no folders, so this one has to be there before the first tree is
        // written.
        Directory.CreateDirectory(Path.Combine(folder, "UI/Test"));
        foreach (var name in new[] { "A", "B", "C", "D", "E", "Screen" })
            File.WriteAllText(
                Path.Combine(folder, $"UI/Test/{name}.xml"),
                """<Node size="stretch"><Node name="Root" /></Node>"""
            );
        // The star in a clip's name stands for the window's name: the test below finds "*_in"
        // playing as "Moving_in". Coming in takes 0.4 seconds and leaving 0.6, and the steps in
        // the tests are chosen against these two lengths.
        File.WriteAllText(
            Path.Combine(folder, "UI/Test/Moving.xml"),
            """<Node size="stretch"><Node name="Root" /><Clip name="*_in" length="0.4" /><Clip name="Moving_out" length="0.6" /></Node>"""
        );
        foreach (var name in new[] { "Dark", "Darker" })
            File.WriteAllText(
                Path.Combine(folder, $"UI/Test/{name}.xml"),
                """<Node size="stretch"><Image use="Shade" /><Node name="Root" /></Node>"""
            );
        // Resources.Folder is read after the call without arguments, so the list is built on the
        // folder which that call leaves in place and not on one from an earlier test.
        Resources.Use();
        Resources.Use(Resources.Folder, Path.Combine(Resources.Folder, "../build"), folder);
    }

    public void Dispose()
    {
        // The resources let go of the folder before it is deleted, so no later lookup goes to a
        // path that is no longer there.
        Resources.Use();
        Directory.Delete(folder, true);
    }

    private static UIManager Windows => UIManager.Instance;

    /// <summary>
    /// Lists the windows from the bottom to the top by the last part of their paths, so "Test/A"
    /// under "Test/B" gives "A B".
    /// </summary>
    private static string Stack => string.Join(" ", Windows.Stack.Select(window => window.WindowName.Split('/')[^1]));

    /// <summary>
    /// C takes the place of B, the top, and A below it counts one reload even though C covers it at
    /// once. Opening A while it lies lower down removes what is over it and returns the same
    /// instance, whose OnOpenWindow then runs a second time.
    /// </summary>
    [Fact]
    public void NormalWindowsReplaceTheTopAndPopUpsStayOnIt()
    {
        var a = Open("A", UIWindowType.Normal)!;
        var b = Open("B", UIWindowType.PopupTip)!;
        Assert.Equal("A B", Stack);

        Open("C", UIWindowType.Normal);
        Assert.Equal("A C", Stack);
        // A window converts to a bool, which is false once the window has been destroyed; a
        // reference kept by a caller is not null then.
        Assert.False(b);
        Assert.Equal(1, a.Reloads);

        Open("B", UIWindowType.PopupTip);
        Assert.Same(a, Open("A", UIWindowType.Normal));
        Assert.Equal("A", Stack);
        Assert.Equal(2, a.Openings);
    }

    /// <summary>
    /// The leaving clip lasts 0.6 seconds. After 0.5 no callback has run; the second Close joins
    /// the departure that is under way and does not restart it, so at 0.7 both callbacks have run,
    /// once each.
    /// </summary>
    [Fact]
    public void AWindowWithClipsOfItsOwnLeavesWhenTheyEnd()
    {
        var window = Open("Moving", UIWindowType.PopupTip)!;
        Assert.Equal("Moving_in", window.Node.Get<Engine.Animation.Animator>()!.Current);
        var closed = 0;
        window.Close(() => closed++);
        Host.Step(0.5f);
        Assert.Equal(0, closed);
        window.Close(() => closed++);
        Host.Step(0.2f);
        Assert.Equal(2, closed);
        Assert.False(Windows.IsWindowOpen("Test/Moving"));
    }

    /// <summary>
    /// The callback opens the window at the very moment its departure ends. The manager must not go
    /// on treating it as leaving, or CloseWindow would refuse it.
    /// </summary>
    [Fact]
    public void AWindowThatIsOpenedAgainAtItsEndCanBeClosed()
    {
        Open("A", UIWindowType.PopupTip)!.Close(() => Open("A", UIWindowType.PopupTip));
        Host.Step(0.5f);
        Assert.True(Windows.IsWindowOpen("Test/A"));
        Assert.True(Windows.CloseWindow("Test/A"));
        Assert.Equal("", Stack);
    }

    /// <summary>
    /// The exception must not come out of Host.Step, and it must not cut the removal short: B has
    /// left the stack and A has had its one reload.
    /// </summary>
    [Fact]
    public void AWindowWhoseCallerFailsIsGoneAllTheSame()
    {
        var below = Open("A", UIWindowType.PopupTip)!;
        Open("B", UIWindowType.PopupTip)!.Close(static () => throw new InvalidOperationException());
        Host.Step(0.5f);
        Assert.Equal(("A", 1), (Stack, below.Reloads));
    }

    [Fact]
    public void AHiddenWindowOpensAsItWasAndADestroyedOneAnew()
    {
        var a = Open("A", UIWindowType.PopupTip)!;
        Windows.CloseWindow("Test/A", destroy: false);
        Assert.False(Windows.IsWindowOpen("Test/A"));
        Assert.Same(a, Open("A", UIWindowType.PopupTip));

        // Destroys the node without telling the manager, which must notice that its window is dead
        // and build another instead of handing out the old one.
        a.Node.Destroy();
        Assert.False(Windows.IsWindowOpen("Test/A"));
        Assert.NotSame(a, Open("A", UIWindowType.PopupTip));
        Assert.Equal("A", Stack);

        // One tree may serve several classes.
        Windows.CloseWindow("Test/A", destroy: false);
        Assert.NotNull(Windows.OpenWindow<Asking>("Test/A", UIWindowType.PopupTip, 1));
    }

    /// <summary>
    /// The window is hidden 0.1 seconds into its 0.6 second departure, so the end of that departure
    /// never comes. Opening has to undo what leaving had switched off, or the window would show and
    /// take no taps.
    /// </summary>
    [Fact]
    public void AWindowThatWasHiddenAsItLeftTakesTapsWhenItComesBack()
    {
        var window = Open("Moving", UIWindowType.PopupTip)!;
        Host.Step(0.5f);
        window.Close();
        Host.Step(0.1f);
        Windows.CloseWindow("Test/Moving", destroy: false);
        window = Open("Moving", UIWindowType.PopupTip)!;
        Host.Step(1);
        Assert.Equal((true, true), (window.mIsOpen, window.Node.Get<Group>()!.Interactable));
    }

    /// <summary>
    /// B is still on its way out under C when it is opened again. It goes back to its own place, so
    /// C over it is closed and A below it stays, even for the Normal type, which otherwise replaces
    /// the top.
    /// </summary>
    [Theory]
    [InlineData(UIWindowType.Normal)]
    [InlineData(UIWindowType.PopupTip)]
    public void AWindowThatIsOpenedAgainWhileItLeavesKeepsItsPlace(UIWindowType type)
    {
        Open("A", UIWindowType.PopupTip);
        Open("B", UIWindowType.PopupTip)!.Close();
        Open("C", UIWindowType.PopupTip);
        Open("B", type);
        Assert.Equal("A B", Stack);
    }

    /// <summary>
    /// Opening B as a Normal window ends A, and A's callback opens B as well, so one opening runs
    /// inside another. B may enter the stack only once; a second entry would outlive the hiding and
    /// keep IsBusy true.
    /// </summary>
    [Fact]
    public void AWindowThatTheEndOfTheOneBeforeItOpensTooIsThereOnce()
    {
        Open("A", UIWindowType.PopupTip)!.Close(() => Open("B", UIWindowType.Normal));
        Open("B", UIWindowType.Normal);
        Assert.Equal("B", Stack);
        Windows.CloseWindow("Test/B", destroy: false);
        Assert.False(Windows.IsBusy);
    }

    /// <summary>
    /// A Fixed window is open without being in the stack, so neither call touches Screen. The first
    /// call closes A and B and leaves the locked question between them; the OnResetUI event then
    /// takes the question too.
    /// </summary>
    [Fact]
    public void AStoryClosesTheStackAndASweepSparesLockedQuestions()
    {
        Open("Screen", UIWindowType.Fixed);
        Open("A", UIWindowType.Normal);
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Sure?", IsLockSystemBack = true });
        Open("B", UIWindowType.PopupTip);
        Windows.CloseAllWindowsExcludeImportanceWindow();
        Assert.Equal("Notice", Stack);

        EventDispatcher.Tell(EventEnum.OnResetUI);
        Assert.Equal("", Stack);
        Assert.True(Windows.IsWindowOpen("Test/Screen"));
        Assert.True(Windows.OnlyThisUIOpen("Test/Screen"));
    }

    /// <summary>
    /// Opening Screen a second time as a pop-up puts it in the stack, yet it still counts as a
    /// screen. The sweep takes B from the top and stops there, so A below Screen stays as well.
    /// </summary>
    [Fact]
    public void AScreenThatJoinedTheStackStaysOpenWithAllBelowIt()
    {
        Open("A", UIWindowType.PopupTip);
        Open("Screen", UIWindowType.Fixed);
        Open("Screen", UIWindowType.PopupTip);
        Open("B", UIWindowType.PopupTip);
        Windows.CloseAllOpenWindows();
        Assert.Equal("A Screen", Stack);
    }

    /// <summary>
    /// The reverse case: the type of the latest opening counts, so A, first a pop-up, is now left
    /// alone while B is closed.
    /// </summary>
    [Fact]
    public void APopUpThatCameBackAsAScreenStaysOpen()
    {
        Open("A", UIWindowType.PopupTip);
        Windows.CloseWindow("Test/A", destroy: false);
        Open("A", UIWindowType.Fixed);
        Open("B", UIWindowType.PopupTip);
        Windows.CloseAllOpenWindows();
        Assert.Equal((true, false), (Windows.IsWindowOpen("Test/A"), Windows.IsWindowOpen("Test/B")));
    }

    /// <summary>
    /// With two shades open only the upper one is seen. When the upper window closes, the lower
    /// shade is back to full within 0.14 seconds, and a window that replaces another starts at full
    /// darkness without a step.
    /// </summary>
    [Fact]
    public void OfSeveralWindowsOnlyTheFrontOneDarkensTheScreen()
    {
        var below = Open("Dark", UIWindowType.PopupTip)!;
        var question = Open("Darker", UIWindowType.PopupTip)!;
        Host.Step(0.2f);
        Assert.Equal((0, 1), (Darkness(below), Darkness(question)));

        question.Close();
        Host.Step(0.14f);
        Assert.Equal(1, Darkness(below));

        // A window that replaces another one has its dark shade at once.
        Host.Step(0.2f);
        Assert.Equal(1, Darkness(Open("Darker", UIWindowType.Normal)!));
        Assert.False(below);

        // What is seen of a shade is its own alpha times that of its window, so 0.5 in a window at
        // 0.5 would give 0.25. A node without a Group counts as 1, which is opaque.
        static float Darkness(Probe window) =>
            (window.Node.Find("Shade")!.Get<Group>()?.Alpha ?? 1) * (window.Node.Get<Group>()?.Alpha ?? 1);
    }

    /// <summary>
    /// GivingWay hides its Root as soon as a Probe lies over it. At 0.14 seconds into the departure
    /// the Probe is still open, but the Root must already be at full alpha, or the screen would be
    /// bare between the two.
    /// </summary>
    [Fact]
    public void AWindowThatGaveWayIsBackBeforeTheOneOverItHasGone()
    {
        var below = Windows.OpenWindow<GivingWay>("Test/Dark", UIWindowType.PopupTip)!;
        var over = Open("Darker", UIWindowType.PopupTip)!;
        Host.Step(0.2f);
        Assert.Equal(0, below.Node.Find("Root")!.Get<Group>()!.Alpha);

        over.Close();
        Host.Step(0.14f);
        Assert.True(Windows.IsWindowOpen("Test/Darker"));
        Assert.Equal(1, below.Node.Find("Root")!.Get<Group>()!.Alpha);
    }

    /// <summary>
    /// Each opening takes an order 20 above the last of its counter. Normal and Fixed share one
    /// counter, so C gets 1040 after A's 1020, while the two pop-up types count on their own.
    /// InitCanvasesOrder starts the counters again, which is why E gets 3020 as B did.
    /// </summary>
    [Fact]
    public void DrawingOrdersCountUpByType()
    {
        int OrderOf(string name, UIWindowType type) => Open(name, type)!.Node.Get<Canvas>()!.Order;
        Assert.Equal(1020, OrderOf("A", UIWindowType.Fixed));
        Assert.Equal(3020, OrderOf("B", UIWindowType.PopupTip));
        Assert.Equal(1040, OrderOf("C", UIWindowType.Normal));
        Assert.Equal(11020, OrderOf("D", UIWindowType.SystemPopupTip));
        UIRoot.Instance.InitCanvasesOrder();
        Assert.Equal(3020, OrderOf("E", UIWindowType.PopupTip));
    }

    /// <summary>
    /// A was hidden with order 3020, and after the counters start again B gets that same number. A
    /// must take a new one when it opens, 3040, or it would tie with B.
    /// </summary>
    [Fact]
    public void APopUpHiddenInAnEarlierSceneOpensOverTheOthersAndUnderTheNext()
    {
        Open("A", UIWindowType.PopupTip);
        Windows.CloseWindow("Test/A", destroy: false);
        UIRoot.Instance.InitCanvasesOrder();
        string[] opened = ["B", "A", "C"];
        Assert.Equal([3020, 3040, 3060], opened.Select(name => Open(name, UIWindowType.PopupTip)!.Node.Get<Canvas>()!.Order));
    }

    /// <summary>
    /// At 20 for each opening, 300 of them would add 6000 if no order were ever given back. A stays
    /// open all the while, so the counter cannot simply start again below it. InRange includes both
    /// ends, hence the plus and minus one.
    /// </summary>
    [Fact]
    public void TheLastOfManyPopUpsLiesOverTheOneThatStayedAndUnderTheFlights()
    {
        var stays = Open("A", UIWindowType.PopupTip)!.Node.Get<Canvas>()!;
        for (var i = 0; i < 300; i++)
        {
            Open("B", UIWindowType.PopupTip);
            Windows.CloseWindow("Test/B");
            Host.Step(0.02f);
        }
        Assert.InRange(
            Open("C", UIWindowType.PopupTip)!.Node.Get<Canvas>()!.Order,
            stays.Order + 1,
            (int)UIWindowLayer.Effect - 1
        );
    }

    /// <summary>
    /// The count of children shows that a failed opening does not leave an empty node under the
    /// root.
    /// </summary>
    [Fact]
    public void APathWithoutAWindowOpensNothingAndLeavesNothing()
    {
        var before = UIRoot.Instance.mRoot.Children.Count;
        Assert.Null(Windows.OpenWindow("Nowhere/Nothing"));
        Assert.Equal(before, UIRoot.Instance.mRoot.Children.Count);
        Assert.Equal("", Stack);
    }

    [Fact]
    public void TheBackKeyClosesTheTopAndThenAsksWhetherToLeave()
    {
        var closed = 0;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Hello" });
        Host.Step(0.5f);
        // The window is already leaving when the key is pressed, so the key must neither run the
        // callback twice nor leave the window standing.
        Windows.Stack[0].Close(() => closed++);
        Press();
        Assert.Equal("", Stack);
        Assert.Equal(1, closed);

        // With nothing left in the stack, the key brings up the question whether to leave. The
        // next press closes that question as a refusal, so the game is not quitting at the end.
        Press();
        Assert.Equal("Notice", Stack);
        Press();
        Assert.Equal("", Stack);

        // A missing close button does not stop the back key; only IsLockSystemBack does, as the
        // next question shows.
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Only OK", HasCloseButton = false });
        Press();
        Assert.Equal("", Stack);

        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Stay", IsLockSystemBack = true });
        Press();
        Assert.Equal("Notice", Stack);
        Assert.False(Host.IsQuitting);
    }

    /// <summary>
    /// The answer opens the same window with new data while the first question is being closed.
    /// That departure must not carry off the second question, which is still up half a second
    /// later.
    /// </summary>
    [Fact]
    public void AQuestionAskedByAnAnswerStaysUp()
    {
        var second = new NoticeUIData { DescString = "Really?" };
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData { DescString = "Sure?", OKCallback = () => CommonUtils.OpenCommonConfirmWindow(second) }
        );
        Host.Step(0.5f);
        Windows.Stack[0].Click("Root/ButtonGroup/YesButton");
        Host.Step(0.5f);
        Assert.Equal("Really?", Windows.Stack[0].Node.Find<Label>("Root/MiddleGroup/Title")!.Key);
    }

    [Fact]
    public void TheSpinnerWaitsShowsAndGivesUp()
    {
        // The spinner gives up after 2 seconds and shows its wheel after 1, both counted from the
        // opening: hidden at 0.9, turning at 1.2, closed at 2.2.
        WaitingManager.Instance.OpenWindow(2, 1);
        var wheel = UIManager.Instance.GetUIWindow<WaitingWindow>("HotelUI/Waiting")!.Node.Find("Image")!;
        Host.Step(0.9f);
        Assert.False(wheel.Active);
        Host.Step(0.3f);
        Assert.True(wheel.Active);
        Host.Step(1);
        Assert.False(WaitingManager.Instance.IsOpening());
    }

    [Fact]
    public void AQuestionIsAnsweredWhileTheSpinnerTurns()
    {
        var answers = 0;
        WaitingManager.Instance.OpenWindow();
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Sure?", OKCallback = () => answers++ });
        Host.Step(0.5f);
        Do("tap YesButton");
        Host.Step(0.5f);
        Assert.Equal((1, true), (answers, WaitingManager.Instance.IsOpening()));
    }

    [Fact]
    public void AWindowOpenedWithOtherArgumentsIsNamedInTheLog()
    {
        // Each inner array becomes the whole argument list of one opening. The int is required, so
        // [] and [3L] are logged and not heard. The string is optional, so [4, 'x'] is logged but
        // heard as "4-", and [5, "five", true] is heard in full with its extra argument logged.
        // That makes four entries heard and four lines.
        object[][] ways =
        [
            [1],
            [2, "two"],
            [],
            [3L],
            [4, 'x'],
            [5, "five", true],
        ];
        foreach (var arguments in ways)
            Windows.OpenWindow<Asking>("Test/A", UIWindowType.PopupTip, arguments);
        Assert.Equal(["1-", "2two", "4-", "5five"], Windows.GetUIWindow<Asking>("Test/A")!.Heard);
        Assert.Collection(
            Lines.Where(static line => line.Contains("Asking")),
            line => Assert.EndsWith("Window Asking: expected (System.Int32), came ()", line),
            line => Assert.EndsWith("Window Asking: expected (System.Int32), came (System.Int64)", line),
            line => Assert.Contains("expected (System.String as number 2), came (System.Int32, System.Char)", line),
            line => Assert.EndsWith("Window Asking: came with 3 arguments and asks for 2", line)
        );
    }

    /// <summary>
    /// Half a second after the key is enough for the windows used here to finish leaving, so the
    /// stack can be checked right away.
    /// </summary>
    private static void Press()
    {
        Keys.Press("Escape");
        Host.Step(0.5f);
    }

    private static Probe? Open(string name, UIWindowType type) => Windows.OpenWindow<Probe>("Test/" + name, type);

    /// <summary>
    /// Openings rises with each OpenWindow call that reaches this instance, even if it was open
    /// already; Reloads rises when the window over it goes.
    /// </summary>
    private sealed class Probe : UIWindow
    {
        public int Openings { get; private set; }

        public int Reloads { get; private set; }

        protected override void PrivateAwake() { }

        protected override void OnOpenWindow(object[] objs) => Openings++;

        protected override void OnReloadWindow() => Reloads++;
    }

    private sealed class GivingWay : UIWindow
    {
        protected override void PrivateAwake() => GivesWayTo<Probe>();
    }

    private sealed class Asking : UIWindow
    {
        public List<string> Heard { get; } = [];

        protected override void PrivateAwake() { }

        protected override void OnOpenWindow(object[] objs)
        {
            // Read looks at the front of the arguments and returns false if they do not fit, so
            // such an opening adds nothing. Optional falls back to "-" when argument 1 is absent
            // or of another type.
            if (Read(objs, out int id))
                Heard.Add(id + Optional(objs, 1, or: "-"));
        }
    }
}
