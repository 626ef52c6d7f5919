/*
 * Checks the content of the game's windows and also the checkers that do so. One group of tests
 * opens the known windows and samples, gathers the faults that WindowCheck or WindowFinish reports
 * and expects none. The other builds a scene with one known flaw and expects that flaw to be
 * named, so a checker that has stopped seeing anything cannot pass. Faulty scenes are given to
 * Sockets under a name, and WindowCheck is then asked about that same name.
 */
using Engine;
using Engine.Audio;
using Engine.Input;
using Engine.UI;
using Game.Debug;
using Game.Frame;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>Opens every window there is: no node, sprite, clip, sound or text may be missing, and every text must fit.</summary>
public sealed class WindowContentTests : Scene
{
    // Windows for developers open only with this option.
    public WindowContentTests() => GameOptions.Current = GameOptions.Current with { Debug = true };

    /// <summary>
    /// Each path is opened bare, and each sample with its data. The faults are gathered first and
    /// asserted together, so one failing run names them all.
    /// </summary>
    [Fact]
    public void EveryWindowOpensCompleteWithAndWithoutData()
    {
        Host.Step(0.1f);
        List<string> faults =
        [
            .. WindowSamples.Paths.ToArray().SelectMany(static path => WindowCheck.Bare(path, Frame)),
            .. WindowSamples.All.ToArray().SelectMany(static name => WindowCheck.Sample(name, Frame)),
        ];
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// A row uses its key if that has any length, and its text otherwise. Both go into a label of
    /// 120 by 30, which is what makes the long sentence and the long unbroken word too big.
    /// </summary>
    [Theory]
    [InlineData("UI_nobody_wrote_this", "", "there is no text")]
    [InlineData("", "UI_nobody_wrote_this", "is a key without a text")]
    [InlineData("", "Level %s", "is not filled in")]
    [InlineData("", "Far more words than so small a label can ever hold, however small its letters get", "does not fit")]
    [InlineData("", "Unpartablesupercalifragilisticword", "does not fit")]
    public void TheCheckFindsWhatIsWrongWithAText(string key, string text, string fault)
    {
        Host.Step(0.1f);
        Sockets.Instance.Sample("Faulty", () =>
        {
            var label = new GameObject("Label", UIRoot.Instance.EffectRoot) { Size = new(120, 30) }.Add<Label>();
            if (key.Length > 0)
                label.Key = key;
            else
                label.Text = text;
        });
        Assert.Contains(WindowCheck.Sample("Faulty", Frame), found => found.Contains(fault, StringComparison.Ordinal));
    }

    [Fact]
    public void TheCheckFindsATextUnderAnother()
    {
        Host.Step(0.1f);
        Sockets.Instance.Sample("Faulty", static () =>
        {
            UIManager.Instance.OpenWindow(NoticeController.Path);
            // Both labels have the same size and place, so the one added later covers the first.
            foreach (var text in (string[])["500 coins", "New"])
                new GameObject("Label", UIManager.Instance.Stack[^1].Node) { Size = new(120, 30) }
                    .Add<Label>()
                    .Text = text;
            // The row lies 90 below a list that is itself 90 up, so it lands exactly on the two
            // labels. The mask cuts it away because the list is only 30 high, and a text that
            // cannot be seen must not be reported.
            var list = new GameObject("List", UIManager.Instance.Stack[^1].Node) { Size = new(120, 30), Position = new(0, 90) };
            list.Add<RectMask>();
            new GameObject("Row", list) { Size = new(120, 30), Position = new(0, -90) }
                .Add<Label>()
                .Text = "Scrolled away";
        });
        var found = WindowCheck.Sample("Faulty", Frame);
        Assert.Contains(found, static fault => fault.Contains("\"500 coins\" lies under \"New\"", StringComparison.Ordinal));
        Assert.DoesNotContain(found, static fault => fault.Contains("Scrolled away", StringComparison.Ordinal));
    }

    [Fact]
    public void TheCheckFindsAButtonUnderAnother()
    {
        Host.Step(0.1f);
        Sockets.Instance.Sample("Faulty", static () =>
        {
            UIManager.Instance.OpenWindow(NoticeController.Path);
            // Two buttons of 80 by 80 at the same spot, so a tap meant for Price would land on
            // Mail.
            foreach (var name in (string[])["Price", "Mail"])
                new GameObject(name, UIManager.Instance.Stack[^1].Node) { Size = new(80) }
                    .Add<HitArea>()
                    .Add<Button>();
        });
        Assert.Contains(WindowCheck.Sample("Faulty", Frame), static fault =>
            fault.Contains("Price reaches", StringComparison.Ordinal)
        );
    }

    /// <summary>
    /// Nothing taps this button, so its sound would never be asked for in play; the check has to
    /// look at the name that the button holds.
    /// </summary>
    [Fact]
    public void TheCheckFindsAMissingSoundOfAButtonThatNobodyTaps()
    {
        Host.Step(0.1f);
        Sockets.Instance.Sample("Faulty", static () =>
            new GameObject("Button", UIRoot.Instance.EffectRoot).Add<Button>().Sound = "sfx_nobody_made"
        );
        Assert.Contains("Faulty: there is no sound 'sfx_nobody_made'", WindowCheck.Sample("Faulty", Frame));
    }

    /// <summary>
    /// A tap may get its sound from the button or from a listener. A button without one of its own
    /// is therefore not silent if the listener plays something, and a bare listener is judged in
    /// the same way.
    /// </summary>
    [Theory]
    [InlineData("button", "", true)]
    [InlineData("toggle", "", true)]
    [InlineData("listener", "", true)]
    [InlineData("button", "sfx_ui_Common_Cancel", false)]
    [InlineData("listener", "sfx_ui_Common_Cancel", false)]
    public void TheCheckFindsASilentTap(string kind, string played, bool isSilent)
    {
        Host.Step(0.1f);
        Sockets.Instance.Sample("Quiet", () =>
        {
            UIManager.Instance.OpenWindow(NoticeController.Path);
            var node = new GameObject("Thing", UIManager.Instance.Stack[^1].Node) { Size = new(80) }
                .Add<HitArea>()
                .Node;
            if (kind == "button")
                node.Add<Button>().Sound = "";
            if (kind == "toggle")
                node.Add<Toggle>().Sound = "";
            // The listener is added for every kind, so the rows differ only in the widget beside
            // it and in the sound it plays.
            node.Listen().On(PointerKind.Click, _ => Sound.Play(played));
        });
        Assert.Equal(
            isSilent,
            WindowCheck.Sample("Quiet", Frame).Exists(static found => found.EndsWith("Thing is silent", StringComparison.Ordinal))
        );
    }

    [Fact]
    public void EveryWindowHasTheSameFinish()
    {
        Host.Step(0.1f);
        var faults = new List<string>();
        // Windows are judged one at a time: a full second lets each come to rest, and the half
        // second after clearing keeps the last one out of the next window's faults. Distinct then
        // drops faults that several windows report in the same words.
        foreach (var path in WindowSamples.Paths.ToArray())
        {
            WindowSamples.Open(path);
            Host.Step(1);
            faults.AddRange(WindowFinish.FaultsOf(UIRoot.Instance.mRoot));
            UIManager.Instance.ClearAllWindows();
            Host.Step(0.5f);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    /// <summary>
    /// The panel is 500 high, so its lower edge is at -250. A button 60 high at -220 reaches
    /// exactly to that edge, which leaves 0 where 36 is asked for; at 244 it overlaps the ribbon at
    /// the top.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(900, 0, "Stray lies outside the screen")]
    [InlineData(0, 244, "Stray lies over the title")]
    [InlineData(0, -220, "Stray is less than 36 from the edge of its frame")]
    public void TheCheckFindsAButtonThatIsOutOfPlace(float x, float y, string fault)
    {
        Host.Step(0.1f);
        var window = UIManager.Instance.OpenWindow(NoticeController.Path)!.Node;
        // The window's own parts are switched off, so the faults can come only from the panel and
        // the stray button.
        window.Children.ToList().ForEach(static part => part.Active = false);
        var panel = GameObject.Instantiate(Resources.Load<GameObject>("pieces/Panel")!, window);
        panel.Name = "Root";
        panel.Size = new(720, 500);
        panel.Find("Ribbon")!.Active = true;
        panel.Find<Label>("Ribbon/Title")!.Text = "Title";
        new GameObject("Stray", panel) { Size = new(80, 60), Position = new(x, y) }.Add<Button>();
        var faults = WindowFinish.FaultsOf(UIRoot.Instance.mRoot).ToList();
        Assert.True(
            fault.Length == 0 ? faults.Count == 0 : faults.Exists(found => found.EndsWith(fault, StringComparison.Ordinal)),
            string.Join('\n', faults)
        );
    }

    /// <summary>
    /// Loads the trees directly and not through the manager, so pieces that are no window are
    /// covered too. Load wants the path without its ending, so the four characters of ".xml" are
    /// cut off. A fault shows up as a line in the log.
    /// </summary>
    [Fact]
    public void EveryOtherTreeOfTheInterfaceLoads()
    {
        foreach (var path in Resources.FilesIn("UI").Where(static file => file.EndsWith(".xml", StringComparison.Ordinal)))
            GameObject.Instantiate(Resources.Load<GameObject>(path[..^4])!);
        Host.Step(0.1f);
        Assert.Empty(Lines);
    }

    /// <summary>
    /// The checks are given this step and so move time themselves, a sixtieth of a second per call.
    /// </summary>
    private static void Frame() => Host.Frame(1 / 60f);
}
