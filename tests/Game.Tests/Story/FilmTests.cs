/*
 * Checks the film with its subtitles: how it starts, the ways in which it ends, and what happens
 * when it cannot play. The tests hand CGVideoManager a callback for the start and one for the end,
 * let time pass with Host.Step, and compare the two counters with what is on the screen. The
 * subtitle parser is tested on its own, with a text that has broken blocks in it.
 */
using Engine;
using Engine.UI;
using Game.Story;
using Game.UI;

namespace Game.Tests.Story;

public sealed class FilmTests : Scene
{
    private int starts;
    private int ends;

    public FilmTests() => Host.Step(0.1f);

    private static CGVideoManager Film => CGVideoManager.Instance;

    /// <summary>
    /// Single fails when there is no video player or more than one, so a film must have been
    /// started or preloaded before.
    /// </summary>
    private static GameObject View => Root.Node.GetBelow<VideoPlayer>().Single().Node;

    [Theory]
    [InlineData("watched")]
    [InlineData("skipped")]
    [InlineData("escaped")]
    public void TheFilmPlaysOnceAndLeavesTheScreen(string how)
    {
        Film.TryStartCG(
            () =>
            {
                starts++;
                Film.ShowSubtitles();
            },
            () => ends++
        );
        var skip = View.ButtonAt("SkipButton");
        Host.Step(2.5f);
        // The picture is there after 2.5 seconds but the button for skipping is not; it has come
        // by 7.5 seconds.
        Assert.Equal((true, false), (View.Find("RawImage_Video")!.Active, skip.Node.Active));
        Host.Step(5);
        Assert.True(skip.Node.Active);
        Assert.StartsWith(
            "For forty",
            View.GetBelow<Label>().Single(static label => label.Alpha == 1 && label.Node.Parent == View).Text,
            StringComparison.Ordinal
        );

        if (how == "skipped")
            skip.Click();
        else if (how == "escaped")
            BackEventManager.Instance.Back();
        else
            Host.Step(18);
        Assert.Equal((1, 1, false), (starts, ends, View.Active));
        // Stopping a film that has ended calls nobody. Asking for it again does not play it but
        // runs the end at once, so ends goes to 2 while starts stays at 1.
        Film.StopVideo();
        Film.TryStartCG(() => starts++, () => ends++);
        Host.Step(1);
        Assert.Equal((1, 2, false), (starts, ends, Film.IsVideoPlaying()));
        Assert.Empty(Lines);
    }

    [Fact]
    public void AFilmThatCannotBeShownEndsAtOnce()
    {
        Film.PreloadVideo(UIRoot.Instance.mRoot, null);
        var player = View.Get<VideoPlayer>()!;
        // The clip is swapped for one that does not exist and prepared again, so playing has to
        // fail. The end must still run, or whoever waits for the film would be stuck.
        player.Clip = "Video/Lost";
        player.Prepare();
        Film.SetVideoCallback(() => starts++, () => ends++);
        Film.PlayVideo();
        Host.Step(0.2f);
        Assert.Equal((0, 1, false), (starts, ends, View.Active));
    }

    [Fact]
    public void SubtitlesComeAtTheirTimesAndBadTimingsArePassedOver()
    {
        var parser = new CGSubtitleParser(
            "1\r\n00:00:01,000 --> 00:00:03,500\rHello\n\nstray\n2\n00:00:04,000 -> 00:00:05,000\nLost\n"
                + "0:0:1 --> 0:0:2 --> 0:0:3\n00:00:05,000 --> 00:01:02,500\nBye\nnow"
        );

        // At 4 seconds the screen is blank because the block with the short arrow was dropped, and
        // dropped blocks take no number: "Bye" is the second. It ends at one minute and 2.5
        // seconds, which is 62.5. After the last block the answer is null, not blank.
        Assert.Equal(
            [SubtitleBlock.Blank, new(1, 1, 3.5, "Hello\r\n"), SubtitleBlock.Blank, new(2, 5, 62.5, "Bye\r\nnow"), null],
            new[] { 0.5, 2, 4, 5.5, 63 }.Select(parser.GetForTime).ToList()
        );
        Assert.Null(CGSubtitleParser.FromResource("CG/Lost").GetForTime(0));
    }

    [Fact]
    public void AFilmThatIsTakenAwayTellsNobody()
    {
        Film.TryStartCG(() => starts++, () => ends++);
        Host.Step(2.5f);
        Film.DestoryVideo();
        Host.Step(30);
        // Taking the film away is no end: even after 30 seconds the callback has not run.
        Assert.Equal((1, 0, false), (starts, ends, Film.IsVideoPlaying()));
        Assert.Empty(Root.Node.GetBelow<VideoPlayer>());
        Assert.Empty(Lines);
    }
}
