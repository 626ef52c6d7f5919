/*
 * Runs story chapters on a bare Scene, without a whole player, and checks how they advance, how
 * they end and whether they may start again. The constructor initialises the controller and
 * collects the parameter of each completion event in a list. Tests then start a chapter through
 * Trigger or directly on the controller, move time and taps forward with Do and Host.Step, and
 * compare the stored progress, the open window and that list.
 */
using Engine;
using Engine.Animation;
using Game.Frame;
using Game.Guide;
using Game.Story;
using Game.UI;

namespace Game.Tests.Story;

public sealed class ChapterTests : Scene
{
    /// <summary>
    /// Chapter ids as text, in the order in which their ends were told. A chapter that is left
    /// early is told here too.
    /// </summary>
    private readonly List<string> completed = [];

    public ChapterTests()
    {
        Host.Step(0.1f);
        ChapterDialogueCtrl.Instance.Init();
        EventDispatcher.Instance.AddEventListener(EventEnum.GUIDE_GAME_COMPLETE_EVENT, message =>
            completed.Add(((GameGuideCompleteEvent)message).completeParam)
        );
    }

    private static Sdk.Storage.StorageChapterDialogue First => ChapterDialogueModle.Instance.GetStorageChapterDialogue(1);

    private static bool IsOpen => UIManager.Instance.IsWindowOpen(ChapterDialogueCtrl.WindowPath);

    [Fact]
    public void AChapterGoesOnByTimeOrTapAndIsCompleteAfterItsLastStep()
    {
        Trigger(ChapterTriggerType.FristEnterMap);
        Do("wait 1\ntap 667 300");
        // The tap after one second does not leave the first step.
        Assert.Equal(1, First.CurRunningSortId);
        Do("wait 2.2\ntap 667 300\ntap 667 300");
        // Time and the two taps count together: the chapter has gone from step 1 to step 3.
        Assert.Equal(3, First.CurRunningSortId);
        var figures = UIManager.Instance.GetOpenedWindowByPath(ChapterDialogueCtrl.WindowPath)!.Node.GetBelow<Character>();
        // The one who speaks talks and has her full colours; the other rests and is tinted.
        Assert.Equal(
            [("Josie", "rest", false), ("Fenwick", "talk", true)],
            figures.Select(static each => (each.Node.Parent!.Name, each.Current(), each.Tint == Color.White))
        );

        for (var i = 0; i < 4; i++)
            Do("wait 0.6\ntap 667 300");
        Assert.Equal((true, false), (First.IsComplete, IsOpen));
        // The answer is no only for kinds of triggers that do not exist.
        Assert.Equal(
            [1, 2, 3],
            Enumerable
                .Range(0, 5)
                .Where(static trigger => ChapterDialogueModle.Instance.CheckIsCompleteChapterDialogue(trigger, 0, chapterId: 1))
        );
        Assert.Equal(["1"], completed);
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChapterThatWasLeftEndsOnceAndIsNotTriggeredAgain(bool skipped)
    {
        const ChapterTriggerType Unknown = (ChapterTriggerType)4;
        // Four lies just past the three kinds that the test above finds valid, and it must open
        // nothing.
        Trigger(Unknown);
        Assert.False(IsOpen);
        Trigger(ChapterTriggerType.FristEnterMap);
        Host.Step(2.8f);
        // Skipping is followed by a second way out at once, which must not tell the end twice.
        // Clearing the windows ends the chapter from outside instead.
        if (skipped)
            Do("tap skipBtn\nkey Escape");
        else
            UIManager.Instance.ClearAllWindows();
        Host.Step(2);
        Trigger(ChapterTriggerType.FristEnterMap);

        // A chapter that was left counts as entered but not as complete, and its step stays at 1.
        // Having been entered is enough to keep the second trigger from opening it.
        Assert.Equal((true, false, 1, false), (First.IsEnter, First.IsComplete, First.CurRunningSortId, IsOpen));
        Assert.False(ChapterDialogueCtrl.Instance.GetChapterDialogueRunState());
        Assert.Equal(["1"], completed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChapterThatFollowsAnotherAtOncePlays(bool destroy)
    {
        ChapterDialogueCtrl.Instance.EnterChapterDialogue(1, 2);
        Do("wait 0.6\ntap 667 300");
        // No time passes between closing and entering again, so whatever the old window still does
        // as it goes must not stop the new play. This has to hold whether the window is destroyed
        // or kept.
        UIManager.Instance.CloseWindow(ChapterDialogueCtrl.WindowPath, destroy);
        ChapterDialogueCtrl.Instance.EnterChapterDialogue(1, 2);
        Do("wait 1\ntap 667 300");
        Assert.Equal((true, 3), (IsOpen, First.CurRunningSortId));
        Assert.Equal(["1"], completed);
    }

    /// <summary>Whoever waits for the end of a chapter may begin the next one then.</summary>
    [Fact]
    public void TheEndOfAChapterCanBeginTheNext()
    {
        // This relies on the listener of the constructor running first: the list then has one
        // entry when chapter 1 ends, and chapter 2 begins. At the second end it has two, so
        // nothing is started again.
        EventDispatcher.Instance.AddEventListener(EventEnum.GUIDE_GAME_COMPLETE_EVENT, _ =>
        {
            if (completed.Count == 1)
                ChapterDialogueCtrl.Instance.EnterChapterDialogue(2, 1);
        });
        ChapterDialogueCtrl.Instance.EnterChapterDialogue(1, 2);
        Do("wait 1\ntap skipBtn\nwait 1");
        Assert.True(IsOpen);
        Do("tap skipBtn\nwait 1");
        Assert.Equal((false, "1 2"), (IsOpen, string.Join(' ', completed)));
    }

    /// <summary>
    /// Tells the event instead of calling the controller, so the way from the event to the window
    /// is tested as well.
    /// </summary>
    private static void Trigger(ChapterTriggerType type) =>
        EventDispatcher.Tell(EventEnum.CardPass_EnterChapterDialogue, type, 10001);
}
