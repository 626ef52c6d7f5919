/*
 * Presses Escape or asks to close the game window, and checks what closes, in which order and with
 * which sound. Most tests use Back, which leaves enough time for the next press to be heard, while
 * tests of quick presses step the clock themselves. Results are read from UIManager's Stack, from
 * the told list that callbacks write to, and from the logged Lines.
 */
using Engine;
using Engine.Audio;
using Engine.Input;
using Engine.UI;
using Game.Cards.Map;
using Game.Debug;
using Game.Rooms;
using Game.Social;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.UI;

public sealed class BackKeyTests : Scene
{
    /// <summary>
    /// Callbacks add their names here, so the order of the entries is the order in which they ran.
    /// </summary>
    private readonly List<string> told = [];

    public BackKeyTests() => Host.Step(0.1f);

    [Fact]
    public void EachPressClosesExactlyTheTopMostThing()
    {
        var entry = UIManager.Instance.OpenWindow(PassEnterTipWindow.Path, UIWindowType.Normal)!;
        Host.Step(0.5f);
        entry.Click("PassFrontItemHelpBtn");
        var help = entry.Node.Find("Root/TipGroup/PropHelpTip")!;
        // With no close button, the key has to act as the cancel button, and so runs
        // CancelCallback.
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                HasCloseButton = false,
                HasCancelButton = true,
                CancelCallback = () => told.Add("no"),
            }
        );
        CommonUtils.BubbleCloseButton(() => told.Add("bubble"));

        Back();
        Assert.Equal(["bubble"], told);
        Back();
        Assert.Equal(["bubble", "no"], told);
        // Adds a tip box above the help panel, which itself lies inside the entry window. Three
        // more presses must take them one at a time: first the box, then the panel, then the
        // window.
        TipBoxController.ShowTip("Hint", help);
        Back();
        Assert.True(help.Active);
        Assert.True(UIManager.Instance.OnlyThisUIOpen(PassEnterTipWindow.Path));
        Back();
        Assert.True(entry.mIsOpen && !help.Active);
        Back();
        Assert.Empty(UIManager.Instance.Stack);
    }

    [Theory]
    [InlineData(PassEnterTipWindow.Path, "Solitaire_Click02")]
    // Here a text field has the keyboard, and hears the key first.
    [InlineData(ContactUsController.Path, "sfx_ui_Common_Cancel")]
    public void AWindowClosesWithTheSoundOfItsButton(string path, string sound)
    {
        var heard = new List<string>();
        UIManager.Instance.OpenWindow(path);
        Host.Step(0.5f);
        // Listens only after the window has opened, so its opening sound is not counted.
        Sound.Began += heard.Add;
        Back();
        // Sound.Began outlives the test, so the handler has to be taken off again.
        Sound.Began -= heard.Add;
        Assert.Empty(UIManager.Instance.Stack);
        Assert.Equal([sound], heard);
    }

    [Fact]
    public void ATipThatTheKeyHasClosedIgnoresAPressInTheSameFrame()
    {
        var node = new GameObject("Gift");
        Action[] tips = [() => TipBoxController.ShowTip("Hint", node), () => TipBoxItemsController.ShowTip("", [], node)];
        foreach (var show in tips)
        {
            show();
            Host.Step(0.5f);
            // The key and the tap are both given before the next step, so the tip meets them in
            // one frame. Closing it twice must neither disturb the stack nor log anything.
            Keys.Press("Escape");
            Pointer.Down(default);
            Pointer.Up(default);
            Host.Step(0.1f);
        }
        Assert.Empty(UIManager.Instance.Stack);
        Assert.Empty(Lines);
    }

    [Fact]
    public void ASecondQuickPressDoesNotAskToLeaveTheGame()
    {
        UIManager.Instance.OpenWindow(UINameConst.Settings);
        Host.Step(0.5f);
        // Nor does a third. Those that did nothing hold off no other, so the fourth is heard.
        for (var presses = 0; presses < 3; presses++)
        {
            // The presses fall at 0, 0.2 and 0.4 seconds, and Back follows at 0.6. The first
            // closes Settings and the next two are ignored. The pause is counted from the press
            // that did something: counted from the latest press, the fourth would come only 0.2
            // seconds later and be ignored too.
            Keys.Press("Escape");
            Host.Step(0.2f);
        }
        Assert.Empty(UIManager.Instance.Stack);
        Back();
        Assert.True(UIManager.Instance.IsWindowOpen(NoticeController.Path));
    }

    /// <summary>The view without buttons, a folded price and a bubble are no windows.</summary>
    [Theory]
    [InlineData("tap BtnDisplayAll\nwait 1")]
    [InlineData("tap PlaceBg_Rectangle\nwait 1")]
    [InlineData("")]
    public void ASecondQuickPressAtHomeDoesNothing(string opens)
    {
        using var player = new Player();
        RoomManager.Instance.CurrentInRoom!.Data.AlreadyClean = true;
        player.Restart();
        player.Do(opens);
        if (opens.Length == 0)
            CommonUtils.BubbleCloseButton(() => told.Add("bubble"));
        // The second press comes 0.1 seconds after the one that closed something and must not
        // bring up the quit question. The third comes after a full second and does.
        player.Do("key Escape\nwait 0.1\nkey Escape\nwait 1\nsee BtnNextGoToLevel");
        Assert.Empty(UIManager.Instance.Stack);
        player.Do("key Escape\nwait 1\nsee Notice(Clone)");
    }

    [Fact]
    public void HandlersAreAskedByPriorityUntilOneTakesThePress()
    {
        // Kept in a variable because Handler makes a new delegate on each call, and the double
        // subscription below needs the very same one.
        var passes = Handler("passes", takes: false);
        BackEventManager.Subscribe(Handler("too late", takes: true), 5);
        BackEventManager.Subscribe(passes, 1, "mine");
        BackEventManager.Subscribe(passes, 1);
        BackEventManager.Subscribe(() => throw new InvalidOperationException(), 2, "mine");
        BackEventManager.Subscribe(Handler("takes", takes: true), 3, "mine");
        // Priority 1 is asked first and declines, 2 throws and is logged, and 3 takes the press,
        // so 5 is not asked.
        Back();
        // Removes all that was subscribed as "mine". "passes" falls silent as well, so subscribing
        // it again without that name added no second entry, and only "too late" hears the next
        // press.
        BackEventManager.UnSubscribe("mine");
        Back();
        Assert.Equal(["passes", "takes", "too late"], told);
        Assert.Single(Lines);
    }

    [Fact]
    public void TheQuitQuestionQuitsUnlessThatIsForbidden()
    {
        var back = BackEventManager.Instance;
        back.ForbidenExit = true;
        Assert.False(back.HandleBackAction());
        back.ForbidenExit = false;
        Assert.True(back.HandleBackAction());
        Host.Step(0.5f);
        UIManager.Instance.Stack[^1].Click("YesButton");
        Assert.True(Host.IsQuitting);
    }

    [Fact]
    public void ClosingTheWindowAsksFirstOnlyWhileALevelWouldBeLost()
    {
        Assert.True(Host.MayClose());
        Assert.Empty(UIManager.Instance.Stack);

        LevelSamples.Open("peaks");
        Host.Step(4);
        Assert.False(Host.MayClose());
        Host.Step(0.5f);
        // Compares the key of the text, which does not depend on the language.
        Assert.Equal(
            "UI_quit_level_text",
            UIManager.Instance.GetOpenedWindowByPath(NoticeController.Path)!.Node.Find<Label>("Root/MiddleGroup/Title")!.Key
        );
        Back();
        // The question comes once more, even over another message. Closing the window again ends the game, but a double click
        // does not.
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "You cancelled the purchase" });
        Host.Step(1);
        // Each call of MayClose counts as an attempt to close the game window and is not a mere
        // query. This one brings the question, and the next, with no time between, is the double
        // click.
        Assert.False(Host.MayClose() || Host.IsQuitting);
        Assert.False(Host.MayClose());
        Host.Step(1);
        Assert.True(Host.MayClose());
    }

    private Func<bool> Handler(string name, bool takes) =>
        () =>
        {
            told.Add(name);
            return takes;
        };

    /// <summary>
    /// Half a second is long enough for the following press to count, while one 0.4 seconds after a
    /// closing press is still ignored.
    /// </summary>
    private static void Back()
    {
        Keys.Press("Escape");
        Host.Step(0.5f);
    }
}
