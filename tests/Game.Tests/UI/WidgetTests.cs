/*
 * Tests the small parts that windows are built from: counting numbers, bars, sliders, switches,
 * price cells, floating messages, dotted lines and localized labels. Most tests hang named
 * children under one shared node, since the widgets look up their parts by name, and then build
 * the widget on it. They step the host to a moment within an animation and compare values, texts
 * and the callbacks that have run.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;

namespace Game.Tests.UI;

public sealed class WidgetTests : Scene
{
    private readonly GameObject node;

    public WidgetTests()
    {
        Host.Step(0.1f);
        node = new GameObject("Widget");
    }

    /// <summary>
    /// Counting to the value already shown ends without counting, so "same" is recorded. The count
    /// to 100 is cut off near 50: its callback never runs, and the next count starts from the
    /// number reached, as the first value passed on shows.
    /// </summary>
    [Fact]
    public void ANumberCountsOnFromWhereItWasInterrupted()
    {
        var text = new GameObject("Text", node).Add<Label>();
        var number = new UINumberText(node, "Text", "x{0}");
        List<string> ended = [];
        number.AnimateTo(0, 1, () => ended.Add("same"));
        number.AnimateTo(100, 1, () => ended.Add("interrupted"));
        Host.Step(0.5f);
        var reached = number.Current;
        var passed = new List<long>();
        Assert.InRange(reached, 40, 60);
        number.AnimateTo(10, 1, () => ended.Add("down"), passed.Add);
        Assert.True(number.IsAnimating());
        Host.Step(1.1f);
        Assert.Equal(("x10", false, reached), (text.Text, number.IsAnimating(), passed[0]));
        Assert.Equal(["same", "down"], ended);
    }

    /// <summary>This atlas lies in the folder "tables", which the caller need not know.</summary>
    [Fact]
    public void AnImageTakesAPictureOfAnAtlasByNameAndKeepsItWhenTheNextIsMissing()
    {
        var image = node.Add<Image>();
        UIUtils.SetAtlasImage(image, "reef", "back");
        // A name that the atlas lacks leaves the earlier picture in place.
        UIUtils.SetAtlasImage(image, "reef", "none");
        Assert.Equal("tables/reef/back", image.Sprite?.Name);
        UIUtils.SetAtlasImage(image, "", "back");
        Assert.Null(image.Sprite);
    }

    /// <summary>
    /// From 0.2 to 0.8 in 2 seconds, the value is 0.5 after 1 second. When the start lies above the
    /// end, the slider does not run down but stands at 0 at both checks.
    /// </summary>
    [Theory, InlineData(0.2f, 0.8f, 0.5f, 0.8f), InlineData(0.8f, 0.2f, 0, 0)]
    public void ASliderFillsEvenlyAndNeverBackwards(float start, float end, float halfWay, float last)
    {
        var slider = node.Add<Slider>();
        node.Add<SliderProgressAnimation>().Play(start, end, 2);
        Host.Step(1);
        Assert.Equal(halfWay, slider.Value, 0.02f);
        Host.Step(2);
        Assert.Equal(last, slider.Value);
    }

    /// <summary>
    /// The first message is 8.5 seconds old at the count and no longer shown, while the ten later
    /// ones are 4.5 seconds old and all visible. One second later they are gone too, and the window
    /// closes with the last of them rather than with the first.
    /// </summary>
    [Fact]
    public void TenMessagesFloatAndTheLastOneKeepsTheirWindowOpen()
    {
        var window = UIManager.Instance.OpenWindow<UIPublicTextFlyController>(UIWindowType.Fixed)!;
        window._OnPopup("first");
        Host.Step(4);
        for (var more = 0; more < 10; more++)
            window._OnPopup("more");
        Host.Step(4.5f);
        Assert.Equal(10, window.Node.Children.Count(static message => message.Active));
        Host.Step(1);
        Assert.False(UIManager.Instance.IsWindowOpen(UIPublicTextFlyController.Path));
    }

    [Fact]
    public void ABarStaysWithinItsEndsAndRunsToWhereItIsTold()
    {
        new GameObject("Bar", node).Add<Slider>();
        var text = new GameObject("Text", node).Add<Label>();
        var bar = new UIProgress(node, "Bar", "Text");
        // The value is held to the maximum, so 150 of 100 reads 100/100, and lowering the maximum
        // to 50 pulls the value down with it.
        bar.SetData(150, 100, "{0}/{1}");
        Assert.Equal(("100/100", 1.0), (text.Text, bar.GetProgress()));
        bar.SetMax(50);
        Assert.Equal("50/50", text.Text);

        var ended = new List<string>();
        bar.AnimateTo(0, 1, () => ended.Add("first"));
        Host.Step(0.5f);
        Assert.InRange(bar.GetProgress(), 0.4, 0.6);
        // Animate adds to the present value while AnimateTo names the goal. Halfway from 50 to 0
        // the bar is near 25, so adding 10 ends near 35 of 50, which is 0.7. The animation it cuts
        // off never runs its callback.
        bar.Animate(10, 0.5f, () => ended.Add("second"));
        Host.Step(1);
        Assert.Equal(["second"], ended);
        Assert.InRange(bar.GetProgress(), 0.6, 0.8);
        // A duration of 0 sets the value and runs the callback inside the call, with no step: 5 of
        // 50 is 0.1.
        bar.AnimateTo(5, 0, () => ended.Add("at once"));
        Assert.Equal(("at once", 0.1), (ended[^1], bar.GetProgress()));
        bar.SetData(1, 0);
        // A bar whose end is 0 is full, and is logged as a fault.
        Assert.Equal(1, bar.GetProgress());
        Assert.Single(Lines);
    }

    /// <summary>
    /// The switch starts off, so Toggle(false) changes nothing and tells nothing. The click turns
    /// it on, is told once, and moves the knob to the place of Right, x 30, within 0.3 seconds.
    /// </summary>
    [Fact]
    public void ASwitchTellsOnlyWhatChanges()
    {
        foreach (var name in (string[])["Button", "On", "Off", "Knob", "Right", "Left"])
            new GameObject(name, node);
        node.Find("Right")!.Position = new Vector2(30, 0);
        var told = new List<bool>();
        var toggle = new UIToggleButton(
            node,
            new UIToggleButton.InitInfo
            {
                btnName = "Button",
                goStateOnName = "On",
                goStateOffName = "Off",
                goAnimName = "Knob",
                goPosOn = "Right",
                goPosOff = "Left",
                onToggle = told.Add,
            }
        );
        toggle.Toggle(false);
        node.Click("Button");
        Host.Step(0.3f);
        Assert.Equal(
            (true, true, false, 30),
            (toggle.On, node.Find("On")!.Active, node.Find("Off")!.Active, node.Find("Knob")!.Position.X)
        );
        Assert.Equal([true], told);
    }

    [Fact]
    public void APriceThatIsTooHighIsRed()
    {
        var text = new GameObject("Content", node).Add<Label>();
        var cell = new UIItemData(node);
        // With 5 in stock, a price of 5 can be paid and stays white; 6 is one too many and turns
        // red.
        UserData.Instance.SetRes(ResourceId.quick_helper, 5);
        cell.SetData(new ItemData(ResourceId.quick_helper, 5), UIItemData.ValueTextFormat.MultiNumber, redIfLack: true);
        Assert.Equal(("x 5", Color.White), (text.Text, text.Color));
        cell.SetData(new ItemData(ResourceId.quick_helper, 6), redIfLack: true);
        Assert.Equal(("6", Color.Parse("#C63B35")), (text.Text, text.Color));
        // The same cell is filled again without the check, so the red of the last price has to be
        // taken back.
        cell.SetData(new ItemData(ResourceId.quick_helper, 6));
        Assert.Equal(Color.White, text.Color);
    }

    [Fact]
    public void AMessageWithAPictureAnswersOnce()
    {
        var answers = new List<string>();
        UIMsgBoxWithTextureController.Popup(
            new PopupInfo
            {
                content = "Hello",
                onButtonOk = () => answers.Add("ok"),
                onButtonCancel = () => answers.Add("cancel"),
            }
        );
        // The node is kept because the second click comes after the box has begun to close. Only
        // the first click may answer, so "ok" is never recorded.
        var box = UIManager.Instance.Stack[0].Node;
        box.Click("BaseBoard/CloseButton");
        box.Click("BaseBoard/ButtonGroup/GoLevelButton");
        Host.Step(0.5f);
        Assert.Empty(UIManager.Instance.Stack);
        Assert.Equal(["cancel"], answers);
    }

    /// <summary>
    /// Dots stand every 32 from the end of the line, and none stands on the start or beyond it: a
    /// length of 100 gives 32, 64 and 96, but 64 gives only 32.
    /// </summary>
    [Theory]
    [InlineData(100, 3)]
    [InlineData(64, 1)]
    [InlineData(32, 0)]
    [InlineData(0, 0)]
    public void ADottedLineStopsShortOfItsStart(float length, int expected)
    {
        var node = new GameObject("Line", Root.Node);
        new GameObject("LockBullet", node);
        var target = new GameObject("LockTarget", node);
        var line = node.Add<CreatLockLine>();
        // A longer line is drawn first, so its spare dots must be switched off when the shorter
        // one follows.
        line.CreatLine(new Vector2(900, 0), Vector2.Zero);
        line.CreatLine(new Vector2(length, 0), Vector2.Zero);
        var dots = node.Children.Where(dot => dot.Active && dot != target).Select(dot => dot.Position.X).Order();
        Assert.Equal(Enumerable.Range(1, expected).Select(i => i * 32f), dots);
        Assert.True(target.Active);
        line.HideLine();
        Assert.DoesNotContain(node.Children, dot => dot.Active);
    }

    /// <summary>
    /// Switching a node off and on would be a natural moment to fill the text again, but with the
    /// same term and locale no third entry may appear.
    /// </summary>
    [Fact]
    public void ALocalizedPartIsNotFilledAgainWithoutAChange()
    {
        var part = new GameObject("Sign").Add<Sign>();
        part.SetTerm("UI_button_ok");
        part.Node.Active = false;
        part.Node.Active = true;
        Assert.Equal(["", "UI_button_ok"], part.Shown);
    }

    [Fact]
    public void ALabelTakesTheTextOfItsKeyAndKeepsItForNothing()
    {
        var label = new GameObject("Words").Add<Label>();
        var words = label.Node.Add<LocalizeText>();
        words.SetTerm("UI_button_ok");
        words.SetTerm("");
        // Null leaves the label's text as it is and does not clear it.
        words.SetText(null);
        words.SetColor(Color.Black);
        Assert.Equal(
            (Game.Config.LocalizationManager.Instance.GetLocalizedString("UI_button_ok"), Color.Black),
            (label.Text, label.Color)
        );

        // What code has written on a hidden label is still there when it is shown.
        var later = new GameObject("Later") { Active = false };
        // The component is added to a hidden node before there is a label, so it has to find the
        // label later. Text set by code wins over the term, even though the node first becomes
        // active after both were set.
        var written = later.Add<LocalizeText>();
        later.Add<Label>();
        written.Term = "UI_button_ok";
        written.SetText("7 of 9");
        later.Active = true;
        Assert.Equal("7 of 9", written.Text!.Text);
    }

    private sealed class Sign : AbstractLocalize
    {
        public List<string> Shown { get; } = [];

        protected override void Localize()
        {
            // Records each filling, and then notes the locale it was made for, so that a filling
            // for the same locale can be told from a new one.
            Shown.Add(GetTerm());
            CurrLocalize = Game.Config.LocalizationManager.Instance.GetCurrentLocale();
        }
    }
}
