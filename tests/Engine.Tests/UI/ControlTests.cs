/*
 * Plays fingers, mouse and keys against buttons, toggles, sliders, lists, input fields and
 * particles, and checks what they tell and what state they end in. A typical test builds its nodes
 * from XML with Read, presses with Tap or Drag, lets time pass with Host.Step or Host.Frame, and
 * compares the notes from Told or a property. The tests advance the clock themselves, so the
 * pauses in their data can be reckoned with, but a Tap adds two frames of 0.016 s. Notes gather
 * until they are read or cleared, so what comes before an assertion decides what it sees.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Input;
using Engine.Prefabs;
using Engine.UI;

namespace Engine.Tests.UI;

public class ControlTests : Scene
{
    /// <summary>
    /// The expected number where no tap may count. Taps are numbered from 1, so 0 cannot be
    /// mistaken for one.
    /// </summary>
    private const int Never = 0;

    /// <summary>
    /// Scene's constructor has already reset the host when this runs. With a fixed window, pixel
    /// places such as (5, 5) and drags in pixels mean the same in all the tests here.
    /// </summary>
    public ControlTests() => Screen.Resize(1334, 750);

    /// <summary>
    /// Starts from the middle of the rectangle, wherever the pivot is. The offset is in the node's
    /// own units, before its turn and scale: on a button of 200 by 80, (-98, 38) is 2 inside the
    /// left and upper edges.
    /// </summary>
    private static Vector2 Pixel(GameObject node, Vector2 offset = default) =>
        Camera.Interface.CanvasToScreen(Vector2.Transform(node.RectMin + node.Size / 2 + offset, node.ToCanvas));

    /// <summary>
    /// A frame passes between press and lift, unlike in the Tap of Scene, so the two are handled
    /// apart. The place is worked out again for the lift and so follows a node that has moved. Taps
    /// with a pause of 0.4 s between them begin about 0.43 s apart.
    /// </summary>
    private static void Tap(GameObject node, Vector2 offset = default)
    {
        Pointer.Down(Pixel(node, offset));
        Host.Frame(0.016f);
        Pointer.Up(Pixel(node, offset));
        Host.Frame(0.016f);
    }

    /// <summary>
    /// The way is in pixels and is covered in equal parts. The frame comes before each move, so the
    /// press is handled at the start, before the finger slides; the last move and the lift share
    /// the closing frame. With lift false the finger stays down at the end of the way, and the
    /// caller has to lift it.
    /// </summary>
    private static void Drag(GameObject node, Vector2 way, int frames = 6, bool lift = true)
    {
        var start = Pixel(node);
        Pointer.Down(start);
        for (var i = 1; i <= frames; i++)
        {
            Host.Frame(0.016f);
            Pointer.Move(start + way * i / frames);
        }
        if (lift)
            Pointer.Up(start + way);
        Host.Frame(0.016f);
    }

    /// <summary>
    /// The frame lets the new components start before the test touches them. It also means that
    /// they have been there for 0.016 s when the test goes on.
    /// </summary>
    private static GameObject Read(string xml)
    {
        var node = GameObject.Instantiate(Prefab.Read(xml, "test.xml"));
        Host.Frame(0.016f);
        return node;
    }

    [Fact]
    public void ACarefulButtonTakesNoAccidentalTap()
    {
        var button = Read("""<Button size="200 80" careful="true"><Image /></Button>""").Get<Button>()!;
        button.Clicked += () => Notes.Add("bought");
        // She cannot have meant what has just appeared.
        Tap(button.Node);
        // A press that began too early does not count, however late it ends.
        Host.Step(0.2f);
        // This press begins about 0.25 s after the button appeared (0.016 + 0.032 + 0.2) and ends
        // at about 0.65 s.
        Pointer.Down(Pixel(button.Node));
        Host.Step(0.4f);
        Pointer.Up(Pixel(button.Node));
        Host.Frame(0.016f);
        Assert.Equal("", Told());

        // The second tap of two is an accident as well.
        Tap(button.Node);
        Host.Step(0.2f);
        Tap(button.Node);
        Assert.Equal("bought", Told());

        // After a second of rest a tap would count, but switching the node off and on makes the
        // button appear anew, and its wait begins again.
        Host.Step(1);
        button.Node.Active = false;
        button.Node.Active = true;
        Tap(button.Node);
        Assert.Equal("", Told());
    }

    /// <summary>
    /// She was tapping so far beside it when it came up. Who moves her finger there means it, as soon as she can have seen it; who
    /// goes on tapping in one place, after a pause.
    /// </summary>
    [Theory]
    [InlineData(300, 0.4f, 1)]
    [InlineData(300, 0.2f, 2)]
    [InlineData(300, 0.1f, 3)]
    [InlineData(40, 0.3f, Never)]
    [InlineData(0, 0.3f, Never)]
    [InlineData(0, 0.4f, 2)]
    public void WhatCostsSomethingWaitsUntilSheMeansIt(float beside, float pause, int tapThatBuys)
    {
        // With 300 beside and pauses of 0.2 s, the taps on the button begin about 0.2 s and 0.43 s
        // after it has appeared: the first is too early, the second buys. With 40 beside they
        // count as going on in the same place, and pauses of 0.3 s are then too short, however
        // many follow.
        var button = Read("""<Button size="200 80" careful="true" active="false" />""").Get<Button>()!;
        var bought = false;
        button.Clicked += () => bought = true;
        Tap(button.Node, new Vector2(beside, 0));
        button.Node.Active = true;
        var taps = 0;
        // The limit ends the loop in the cases where no tap ever buys.
        while (!bought && taps < 20)
        {
            Host.Step(pause);
            Tap(button.Node);
            taps++;
        }
        Assert.Equal(tapThatBuys, bought ? taps : Never);
    }

    /// <summary>
    /// The second tap of two is an accident, and so is a drumroll, also with two thumbs on both ends. At a steady pace every second
    /// tap counts at least.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 1)]
    [InlineData(0.3f, 1)]
    [InlineData(0.4f, 3)]
    [InlineData(0.6f, 6)]
    [InlineData(0.1f, 1, 150)]
    [InlineData(0.4f, 3, 150)]
    public void QuickTapsPayOnce(float pause, int counted, float apart = 0)
    {
        var button = Read("""<Button size="200 80" careful="true" />""").Get<Button>()!;
        var bought = 0;
        button.Clicked += () => bought++;
        // The button has long been in sight after this, so the first tap pays and just the pace of
        // the taps is tested.
        Host.Step(2);
        for (var taps = 0; taps < 6; taps++)
        {
            // With 150 apart the taps alternate between -75 and 75, both within the 100 to either
            // side of the middle. Of six taps, pauses of 0.3 s let one pay, 0.4 s every second
            // one, which makes three, and 0.6 s all six.
            Tap(button.Node, new Vector2((taps % 2 - 0.5f) * apart, 0));
            Host.Step(pause);
        }
        Assert.Equal(counted, bought);
    }

    [Fact]
    public void WhoComesBackFromElsewhereWithoutAPausePaysAgain()
    {
        var button = Read("""<Button size="200 80" careful="true" />""").Get<Button>()!;
        var bought = 0;
        button.Clicked += () => bought++;
        Host.Step(2);
        // The middle tap goes 300 aside, past the button's edge at 100, and so breaks the row. The
        // two taps on the button begin about 0.72 s apart and both pay, while in QuickTapsPayOnce
        // six taps on the button with pauses of 0.3 s pay once.
        foreach (var beside in (float[])[0, 300, 0])
        {
            Tap(button.Node, new Vector2(beside, 0));
            Host.Step(0.33f);
        }
        Assert.Equal(2, bought);
    }

    [Fact]
    public void TwoFingersAtOncePayOnce()
    {
        var button = Read("""<Button size="200 80" careful="true" />""").Get<Button>()!;
        var bought = 0;
        button.Clicked += () => bought++;
        Host.Step(2);
        // The second finger lands 80 to the right, still on the button. Both are down before
        // either lifts, and both lift before the same frame, so two complete presses compete for
        // one payment.
        foreach (var finger in (int[])[0, 1])
            Pointer.Down(Pixel(button.Node, new Vector2(finger * 80, 0)), finger);
        Host.Step(0.1f);
        foreach (var finger in (int[])[0, 1])
            Pointer.Up(Pixel(button.Node, new Vector2(finger * 80, 0)), finger);
        Host.Frame(0.016f);
        Assert.Equal(1, bought);
    }

    /// <summary>
    /// A finger that slides before it lifts means what it has pressed, even a little beside it. Who wants out goes further, to the
    /// next button, or just off what costs something.
    /// </summary>
    [Theory]
    [InlineData(true, -80, 80, "clicked")]
    [InlineData(true, 60, 110, "")]
    [InlineData(false, 60, 130, "clicked")]
    [InlineData(false, 60, 150, "")]
    [InlineData(false, -60, -110, "")]
    public void APressThatSlidesMeansWhatItHasMet(bool careful, float from, float to, string told)
    {
        // The tested button reaches from -100 to 100 and its neighbour begins right at -100. A
        // careful button drops a press that ends 10 past its edge. The other one still takes it 30
        // past the edge but not 50, and not at -110, where the neighbour lies.
        var button = Read("""<Node><Button size="200 80" /><Button size="200 80" at="-200 0" /></Node>""").GetBelow<Button>()[0];
        button.Careful = careful;
        button.Clicked += () => Notes.Add("clicked");
        Host.Step(2);
        Pointer.Down(Pixel(button.Node, new Vector2(from, 0)));
        Host.Frame(0.016f);
        // No move is sent in between; the place of the lift alone tells how far the finger has
        // slid.
        Pointer.Up(Pixel(button.Node, new Vector2(to, 0)));
        Host.Frame(0.016f);
        Assert.Equal(told, Told());
    }

    /// <summary>
    /// She goes on tapping in one place, where something else has come up over the first, in its stead, or from under it. It takes
    /// neither the second of two slow taps nor the third of three quick ones, but the next. What matters waits until she has paused.
    /// </summary>
    [Theory]
    [InlineData("replaces", "button", 0.1f, 5)]
    [InlineData("covers", "button", 0.2f, 3)]
    [InlineData("covers", "button", 0.4f, 2)]
    [InlineData("covers", "button", 0.6f, 1)]
    [InlineData("uncovered", "button", 0.2f, 3)]
    [InlineData("uncovered", "button", 0.4f, 2)]
    [InlineData("returns", "button", 0.2f, 3)]
    [InlineData("covers", "page", 0.2f, 3)]
    [InlineData("covers", "page", 0.4f, 2)]
    [InlineData("replaces", "price", 0.1f, Never)]
    [InlineData("covers", "price", 0.3f, Never)]
    [InlineData("covers", "price", 0.4f, 2)]
    [InlineData("covers", "price", 0.6f, 1)]
    [InlineData("uncovered", "price", 0.3f, Never)]
    [InlineData("uncovered", "price", 0.4f, 2)]
    [InlineData("returns", "price", 0.2f, Never)]
    [InlineData("returns", "price", 0.4f, 2)]
    [InlineData("covers", "switch", 0.2f, Never)]
    [InlineData("covers", "switch", 0.4f, 2)]
    public void ATapIsMeantForWhatSheHasSeen(string how, string what, float pause, int tapThatCounts)
    {
        const string First = """<Button name="First" size="200 80" />""";
        var next = what switch
        {
            "price" => """<Button name="Next" size="200 80" careful="true" />""",
            "switch" => """<Toggle name="Next" size="200 80" careful="true" />""",
            "page" => """<HitArea name="Next" size="200 80" />""",
            _ => """<Button name="Next" size="200 80" />""",
        };
        // In the uncovered case the next control lies in a screen of its own below First. In the
        // others it comes after First and so lies on top of it as soon as it is active.
        var all = Read(
            how == "uncovered"
                ? $"""<Node><Node name="Below"><Group isScreen="true" />{next}</Node>{First}</Node>"""
                : $"<Node>{First}{next}</Node>"
        );
        var first = all.Find<Button>("First")!;
        var found = all.TryFind("Below/Next") ?? all.Find("Next")!;
        found.Active = how is "uncovered" or "returns";
        // Listening for the click on the node itself works alike for the button, the toggle and
        // the bare hit area.
        found.Listen().On(PointerKind.Click, _ => Notes.Add("found"));
        // First stays active just when it is to be covered; otherwise it goes as the next control
        // comes.
        first.Clicked += () =>
        {
            first.Node.Active = how == "covers";
            found.Active = true;
        };
        Host.Step(2);
        // This is the tap that makes the change. In the uncovered case the found node is already
        // active, but First lies over the same place and takes it. In the returning case the found
        // node takes it itself.
        Tap(found.Active ? found : first.Node, new Vector2(-95, 0));
        if (how == "returns")
        {
            // The click that has just been noted belongs to the opening tap and must not end the
            // loop below. A frame passes while the node is away, so it really goes before it
            // returns.
            found.Active = false;
            Notes.Clear();
            Host.Frame(0.016f);
            found.Active = true;
        }
        // The opening tap is not counted here. So a covering button that expects 3 at pauses of
        // 0.2 s takes the fourth tap of the whole row, and one that expects 2 at 0.4 s takes the
        // third.
        var taps = 0;
        while (Notes.Count == 0 && taps < 50)
        {
            Host.Step(pause);
            // Her finger wanders a little.
            Tap(found, new Vector2(3 * taps - 95, 0));
            taps++;
        }
        Assert.Equal(tapThatCounts, Notes.Count > 0 ? taps : Never);
    }

    /// <summary>Where one thumb drums, a price has come up; the other one drums far away.</summary>
    [Theory]
    [InlineData(0.1f, Never)]
    [InlineData(0.5f, 1)]
    public void TwoThumbsMeanTwoThings(float pause, int tapThatBuys)
    {
        var buttons = Read(
                """
                <Node>
                  <Button name="First" size="200 80" /><Button name="Other" size="200 80" at="400 0" />
                  <Button name="Price" size="200 80" careful="true" active="false" />
                </Node>
                """
            )
            .GetBelow<Button>();
        var first = buttons[0];
        var other = buttons[1];
        var price = buttons[2];
        var bought = false;
        price.Clicked += () => bought = true;
        // The price takes First's place within the same click, so the thumb that drums there meets
        // it next.
        first.Clicked += () => (first.Node.Active, price.Node.Active) = (false, true);
        Host.Step(2);
        Tap(first.Node);
        var taps = 0;
        while (!bought && taps < 20)
        {
            // Two pauses and a tap on the other button lie between two taps on the price: they
            // begin about 0.26 s apart at a pause of 0.1 s, too quick to buy, and about 1.06 s
            // apart at 0.5 s, where the first one buys.
            Host.Step(pause);
            Tap(other.Node);
            Host.Step(pause);
            Tap(price.Node);
            taps++;
        }
        Assert.Equal(tapThatBuys, bought ? taps : Never);
    }

    /// <summary>What a double tap has opened stays, also when she has tapped elsewhere just before.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.5f)]
    public void ATapElsewhereMakesNoneOfTheNextCount(float before)
    {
        var window = Read(
            """
            <Node>
              <Button name="Earlier" size="200 80" at="-300 0" /><Button name="Opener" size="200 80" at="300 0" />
              <Button name="Cover" size="1000 600" careful="true" active="false" />
            </Node>
            """
        );
        var opener = window.Find<Button>("Opener")!;
        var cover = window.Find<Button>("Cover")!;
        opener.Clicked += () => cover.Node.Active = true;
        cover.Clicked += () => Notes.Add("closed");
        Host.Step(2);
        Tap(window.Find("Earlier")!);
        Host.Step(before);
        Tap(opener.Node);
        Host.Step(0.4f);
        // The cover reaches 500 to either side, so it lies over the opener at 300 and takes this
        // tap. As the second of a double tap it must close nothing, whichever pause came after the
        // tap on Earlier.
        Tap(opener.Node);
        Assert.Empty(Notes);
        // A further 0.4 s on, the next tap does close it, just as a careful button that covers
        // another takes the second tap after the opening one.
        Host.Step(0.4f);
        Tap(opener.Node);
        Assert.Single(Notes);
    }

    /// <summary>
    /// A cover opens the window below it, as the button of a level does, and she taps at once what she wants there. Several taps
    /// may fall into one long frame. The first that can be meant for the window counts, however many came before.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.016f, 5)]
    [InlineData(0.25f, 0.016f, 3)]
    [InlineData(0.5f, 0.016f, 2)]
    [InlineData(1f, 0.016f, 2)]
    [InlineData(0.1f, 0.4f, 12)]
    [InlineData(0.5f, 0.4f, 4)]
    [InlineData(1.1f, 0.4f, 2)]
    public void WhatAFingerMeantIsToldByTheTimeOfItsOwnPress(float secondsBetweenTaps, float frame, int tapThatBuys)
    {
        var button = Read("""<Button size="200 80" careful="true" active="false" />""").Get<Button>()!;
        var cover = Read("""<Button size="stretch" />""").Get<Button>()!;
        // What is expected is a number of presses since here, with the one that opens the cover
        // included. At one tap a second, the first opens and the second buys, which gives 2.
        var earlier = Pointer.Presses;
        var bought = 0;
        cover.Clicked += () =>
        {
            cover.Node.Active = false;
            button.Node.Active = true;
        };
        button.Clicked += () => bought = Pointer.Presses - earlier;
        var taps = 0;
        var nextTap = Time.Wall + secondsBetweenTaps;
        while (bought == 0 && taps < 50)
        {
            var frameEnd = Time.Wall + frame;
            // The taps that fall within the coming frame are all sent before it, each with its age
            // at the frame's end. With a tap each 0.1 s and a frame of 0.4 s, those at 0.1, 0.2
            // and 0.3 s get ages of about 0.3, 0.2 and 0.1 s. Without the age they would all seem
            // to come at the same moment.
            while (nextTap <= frameEnd)
            {
                // The first tap meets the cover 300 away from the button, so the later ones do not
                // go on in its place. They alternate between 20 and -20, both on the button.
                var place = Pixel(button.Node, new Vector2(taps == 0 ? 300 : taps % 2 * 40 - 20, 0));
                Pointer.Down(place, age: (float)(frameEnd - nextTap));
                Pointer.Up(place);
                taps++;
                nextTap += secondsBetweenTaps;
            }
            Host.Frame(frame);
        }
        Assert.Equal(tapThatBuys, bought);
    }

    [Theory]
    [InlineData("""<Button size="200 80" />""", true)]
    [InlineData("""<Toggle size="200 80" />""", true)]
    [InlineData("""<Button size="200 80" interactable="false" />""", false)]
    [InlineData("""<Button size="200 80"><Group interactable="false" /></Button>""", false)]
    [InlineData("""<Button size="stretch" />""", false)]
    public void WhatCanBeClickedAnswersTheMouse(string xml, bool answers)
    {
        var node = Read(xml);
        Pointer.Move(Pixel(node));
        Host.Step(0.2f);
        // The node's own state and the pointer's must agree, so both are compared at once.
        Assert.Equal((answers, answers), (node.Listen().IsLifted, Pointer.IsInvited));

        // Also when the mouse rests and something comes between.
        Read("""<HitArea size="stretch" />""");
        Host.Step(0.2f);
        Assert.Equal((false, false), (node.Listen().IsLifted, Pointer.IsInvited));
    }

    [Fact]
    public void AButtonThatFillsTheScreenDoesNotSink()
    {
        var button = Read("""<Button size="stretch"><Image /></Button>""").Get<Button>()!;
        // The same press for the same time makes the button of 200 by 80 in the next test sink.
        Pointer.Down(Pixel(button.Node));
        Host.Step(0.2f);
        Assert.False(button.IsSunk);
        Pointer.Up(Pixel(button.Node));
    }

    [Fact]
    public void AButtonClicksOnceSinksAndRisesAgain()
    {
        var button = Read("""<Button size="200 80" at="100 0"><Image /></Button>""").Get<Button>()!;
        button.Clicked += () => Notes.Add("click");
        // Near the edge: what sinks must not slip away from under the finger.
        Tap(button.Node, new Vector2(-98, 38));
        Assert.Equal("click", Told());

        Pointer.Down(Pixel(button.Node));
        Host.Step(0.2f);
        // The node keeps its scale while it is sunk, so the area that takes the finger does not
        // shrink with what is seen.
        Assert.True(button.IsSunk);
        Assert.Equal(Vector2.One, button.Node.Scale);
        // Even with its tweens killed halfway, the button has to rise again. The lift far away
        // from it must not click.
        button.Node.KillTweens();
        Pointer.Up(new Vector2(5, 5));
        Host.Step(0.4f);
        Assert.False(button.IsSunk);
        Assert.Equal("", Told());

        // A button that is not interactable takes neither a finger nor a click from code.
        button.Interactable = false;
        Tap(button.Node);
        button.Click();
        Assert.Equal("", Told());
        button.Interactable = true;
        // OnClick replaces the handler added before: a click now notes "only" and no longer
        // "click".
        button.OnClick(() => Notes.Add("only"));
        button.Click();
        Assert.Equal("only", Told());
    }

    [Fact]
    public void OneTabOfAGroupIsOn()
    {
        var tabs = Read(
            """
            <Node><ToggleGroup />
              <Toggle name="A" size="100 50" at="-100 0" isOn="true" onNode="On" offNode="Off" group="..">
                <Node name="On" /><Node name="Off" />
              </Toggle>
              <Toggle name="B" size="100 50" at="100 0" onNode="On" offNode="Off" group=".."><Node name="On" /><Node name="Off" /></Toggle>
            </Node>
            """
        );
        var a = tabs.Find<Toggle>("A")!;
        var b = tabs.Find<Toggle>("B")!;
        string State() => $"{(a.IsOn ? 'A' : '-')}{(b.IsOn ? 'B' : '-')}";
        a.Changed += on => Notes.Add($"a {on}");
        b.Changed += on => Notes.Add($"b {on}");
        // A shows its On node and B its Off node from the start, before anything has been tapped.
        Assert.True(a.OnNode!.Active && !a.OffNode!.Active && b.OffNode!.Active && !b.OnNode!.Active);
        Tap(b.Node);
        Assert.Equal("-B", State());
        // The tab that goes off tells it before the one that comes on.
        Assert.Equal("a False, b True", Told());
        Assert.True(a.OffNode!.Active && b.OnNode!.Active);
        // While the group does not allow none, a tap on the tab that is on leaves it on.
        Tap(b.Node);
        Assert.Equal("-B", State());
        // She may go back and forth as quickly as she likes.
        Tap(a.Node);
        Tap(b.Node);
        Assert.Equal("-B", State());
        // Setting a tab from code switches the other one off too, as a tap does.
        a.IsOn = true;
        Assert.Equal("A-", State());
        Assert.Same(a, tabs.Get<ToggleGroup>()!.Current);
        // Now the same tap on the tab that is on switches it off, and none is left.
        tabs.Get<ToggleGroup>()!.AllowNone = true;
        Notes.Clear();
        Tap(a.Node);
        Assert.Equal("-- a False", State() + " " + Told());
        // B comes on without telling it, so nothing follows the state in the compared text.
        b.SetSilently(true);
        Assert.Equal("-B", State() + Told());
    }

    [Fact]
    public void ASliderFollowsTheFingerAndItsEnds()
    {
        var slider = Read(
                """
                <Slider size="240 40" value="30" max="20" min="10" whole="true" fillNode="Fill" knob="Knobs/Knob">
                  <Node name="Fill" size="stretch" /><Node name="Knobs" margin="20 0"><Node name="Knob" size="40 40" /></Node>
                </Slider>
                """
            )
            .Get<Slider>()!;
        // The value of 30 stands before its bounds in the XML and still ends at the maximum.
        Assert.Equal(20, slider.Value);
        slider.Changed += value => Notes.Add($"{value}");
        slider.Value = 15;
        // Rounded to a whole number this is 15 again, so no second change is told.
        slider.Value = 15.2f;
        Assert.Equal("15", Told());
        // 15 is halfway from 10 to 20: half of the width of 240 is filled, and the knob stands in
        // the middle.
        Assert.Equal(120, slider.FillNode!.Size.X, 0.01f);
        Assert.Equal(0, slider.Knob!.CanvasPosition.X, 0.01f);
        // The margins leave the knob 200 to travel for 10 steps of value, so 60 to the right is 3
        // more than 15.
        Drag(slider.Node, new Vector2(60, 0), 1);
        Assert.Equal("18", Told());
        // The press in the middle first sets 15 again; the move far beyond the left end then stops
        // at 10.
        Drag(slider.Node, new Vector2(-900, 0), 1);
        Assert.Equal("15, 10", Told());
        slider.Max = 12;
        slider.Interactable = false;
        // The middle would now mean 11, so a slider that still listened would tell a change.
        Tap(slider.Node);
        Assert.Equal("", Told());
    }

    /// <summary>A view three rows high onto a list of rows of 100.</summary>
    private static GameObject MakeList(int rows) =>
        Read(
            $"""
            <Node name="View" size="200 300"><ScrollView content="Content" /><RectMask />
              <Node name="Content" size="200 {rows * 100}" anchor="top" pivot="top"><VerticalLayout />
                {string.Concat(Enumerable.Range(0, rows).Select(i => $"<Button name=\"{i}\" size=\"200 100\"/>"))}
              </Node>
            </Node>
            """
        );

    /// <summary>How far a list has moved up from its top.</summary>
    private static float Scrolled(ScrollView scroll) => scroll.Content!.Position.Y - 150;

    [Fact]
    public void AListLiesOnWholePixelsAndLosesNoSmallStep()
    {
        var scroll = MakeList(10).Get<ScrollView>()!;
        // Ten rows, of which three are seen.
        const int hidden = 700;
        Host.Step(0.1f);
        scroll.Normalised = new Vector2(0, 0.5f);
        var start = scroll.Content!.Position.Y;
        for (var step = 1; step <= 10; step++)
        {
            // One step is 0.3 of a unit, and less of Normalised moves the content up. Ten steps
            // must add up to 3, although the content lies on a whole pixel after each. If the
            // rounded place were the start of the next step, each 0.3 would be lost and the list
            // would never move.
            scroll.Normalised -= new Vector2(0, 0.3f / hidden);
            Assert.Equal(MathF.Round(scroll.Content.Position.Y), scroll.Content.Position.Y, 0.01f);
        }
        Assert.Equal(start + 3, scroll.Content.Position.Y, 0.01f);
    }

    [Fact]
    public void AListOfRowsRestsOnlyWhereNoneIsCutOff()
    {
        var view = MakeList(10);
        var scroll = view.Get<ScrollView>()!;
        scroll.Step = 100;
        foreach (var way in (int[])[30, 90, 260, -130])
        {
            Drag(view, new Vector2(0, way), 5);
            Host.Step(3);
            // The remainder is the distance to the nearest multiple of 100, with its sign, so
            // 399.8 gives -0.2 and passes, where % would give 99.8.
            Assert.Equal(0, MathF.IEEERemainder(Scrolled(scroll), 100), 0.5f);
        }
        scroll.ShowNode(scroll.Content!.Find("5")!);
        Host.Step(1);
        // Row 5 has its middle 550 below the top of the content, and the middle of the view is 150
        // below its own top: 550 - 150 = 400.
        Assert.Equal(400, Scrolled(scroll), 0.5f);
    }

    [Fact]
    public void AListFollowsTheFingerGlidesAndStaysWithinItsEnds()
    {
        var view = MakeList(10);
        var scroll = view.Get<ScrollView>()!;
        scroll.Changed += at => Notes.Add($"{at.Y:0.0}");
        foreach (var button in view.GetBelow<Button>())
            button.Clicked += () => Notes.Add("click " + button.Node.Name);
        // The middle of the view is 150 below the top, within row 1, which reaches from 100 to
        // 200.
        Tap(view);
        Assert.Equal("click 1", Told());

        Drag(view, new Vector2(0, 70), 7, lift: false);
        Assert.Equal(70, Scrolled(scroll), 0.1f);
        Pointer.Up(Pointer.ScreenPosition);
        Host.Step(2);
        // The finger had moved the list by 70, so at least 60 of this comes from the glide after
        // the lift.
        Assert.InRange(Scrolled(scroll), 130, 600);
        Assert.False(scroll.IsMoving);
        Assert.DoesNotContain("click", Told());

        // Held still before the finger leaves: no flick.
        Drag(view, new Vector2(0, 50), 5, lift: false);
        Host.Step(0.5f);
        // The list took the press away from the button, which rose again.
        Assert.DoesNotContain(view.GetBelow<Button>(), static button => button.IsSunk);
        var before = Scrolled(scroll);
        Pointer.Up(Pointer.ScreenPosition);
        Host.Step(0.5f);
        Assert.Equal(before, Scrolled(scroll), 1f);

        Drag(view, new Vector2(0, -3000), 4, lift: false);
        // Pulled far beyond the top, an elastic list gives way by no more than 0.2 of its 700,
        // which is 140, and returns to 1 once the finger lifts.
        Assert.InRange(scroll.Normalised.Y, 1.01f, 1.2f);
        Pointer.Up(Pointer.ScreenPosition);
        Host.Step(1.5f);
        Assert.Equal(1, scroll.Normalised.Y, 0.001f);

        Notes.Clear();
        scroll.Normalised = new Vector2(0, 0.5f);
        Host.Frame(0.016f);
        Assert.Equal("0.5", Told());
        Pointer.Wheel(Pixel(view), new Vector2(0, -1));
        Host.Step(0.5f);
        // A notch of the wheel is 90 of the 700 that the list can move.
        Assert.Equal(0.5f - 90 / 700f, scroll.Normalised.Y, 0.01f);
        scroll.ShowNode(view.Find("Content/5")!);
        Host.Step(0.5f);
        Assert.Equal(0, view.Find("Content/5")!.CanvasPosition.Y, 0.5f);
        // With 0 the list is there at once, without a step of time. The last row cannot come to
        // the middle, so the list stops at its end.
        scroll.ShowNode(view.Find("Content/9")!, 0);
        Assert.Equal(0, scroll.Normalised.Y, 0.001f);
    }

    /// <summary>The row that she taps comes to the middle. The second tap of two meets the next row on its way.</summary>
    [Fact]
    public void ADoubleTapDoesNotHoldAListOnItsWay()
    {
        var scroll = MakeList(10).Get<ScrollView>()!;
        var row = scroll.Content!.Find("2")!;
        row.Get<Button>()!.Clicked += () => scroll.ShowNode(row);
        // The place is taken once, before the list moves. Tap would work it out again and follow
        // the row, and the second tap would not meet another one.
        var place = Pixel(row);
        for (var taps = 0; taps < 2; taps++)
        {
            Pointer.Down(place);
            Host.Frame(0.016f);
            Pointer.Up(place);
            Host.Step(0.15f);
        }
        Host.Step(1);
        // Row 2 has its middle at 250, and 250 - 150 = 100. The second tap has neither stopped the
        // list nor sent it elsewhere.
        Assert.Equal(100, Scrolled(scroll), 0.5f);
    }

    [Fact]
    public void AStiffListStopsAtItsEndsUnderTheFingerAndInAGlide()
    {
        var view = MakeList(10);
        var scroll = view.Get<ScrollView>()!;
        scroll.Elastic = false;
        Drag(view, new Vector2(0, -100), 4, lift: false);
        Assert.Equal(1, scroll.Normalised.Y, 0.001f);
        Pointer.Up(Pointer.ScreenPosition);
        // The finger covers 600 of the 700 and lifts at speed, so the end is reached in the glide.
        // Each frame is checked, because a short overshoot would be gone by the end.
        Drag(view, new Vector2(0, 600), 4, lift: true);
        for (var i = 0; i < 60; i++)
        {
            Host.Frame(1 / 60f);
            Assert.InRange(scroll.Normalised.Y, -0.001f, 1.001f);
        }
        Assert.Equal(0, scroll.Normalised.Y, 0.001f);
    }

    [Fact]
    public void AShortListStaysAtTheTopAndASlideThatScrollsNothingIsAPress()
    {
        var view = MakeList(2);
        view.GetBelow<Button>()[1].Clicked += () => Notes.Add("second");
        // Two rows fill 200 of the 300, so there is nothing to scroll. The finger starts on the
        // second row and lifts above the view, so nothing is clicked either.
        Drag(view, new Vector2(0, 200));
        Host.Step(1);
        Assert.Equal((0, ""), (MathF.Round(Scrolled(view.Get<ScrollView>()!), 1), Told()));
        // The slide ends 60 and 20 from the row's middle, still within its 100 and 50, and so it
        // is a click.
        Drag(view.GetBelow<Button>()[1].Node, new Vector2(60, 20));
        Assert.Equal("second", Told());

        // A long list scrolls, but not sideways.
        var scrolls = MakeList(10);
        scrolls.GetBelow<Button>()[1].Clicked += () => Notes.Add("one of ten");
        // 40 up or down also ends within the row. It is no click here, because the list scrolls
        // and takes the press.
        Drag(scrolls.GetBelow<Button>()[1].Node, new Vector2(0, 40));
        Drag(scrolls.GetBelow<Button>()[1].Node, new Vector2(0, -40));
        Host.Step(1);
        Assert.Equal("", Told());
        Drag(scrolls.GetBelow<Button>()[1].Node, new Vector2(40, 5));
        Assert.Equal("one of ten", Told());
    }

    private static InputField MakeField() =>
        Read(
                """
                <InputField size="300 60" label="Text" placeholder="Hint" limit="8">
                  <Label name="Text" size="stretch" align="left" /><Label name="Hint" size="stretch" />
                </InputField>
                """
            )
            .Get<InputField>()!;

    [Fact]
    public void AFieldTakesWhatIsTyped()
    {
        var field = MakeField();
        // The field has no focus yet, so this must not turn up in it later.
        Keys.Type("lost");
        Host.Frame(0.016f);
        Assert.True(field.Placeholder!.Active);

        Tap(field.Node);
        // Focus alone does not hide the placeholder; the field is still empty.
        Assert.True(field.HasFocus && field.Placeholder.Active);
        // What is typed (after a plus) or pressed, and what the field then shows; it takes 8 letters.
        foreach (
            var (keys, text) in new[]
            {
                ("+Ann", "Ann"),
                ("+a<b>", "Anna<b>"),
                ("Backspace", "Anna<b"),
                ("Home", "Anna<b"),
                ("+J", "JAnna<b"),
                ("Delete", "Jnna<b"),
                ("Right", "Jnna<b"),
                ("Right", "Jnna<b"),
                ("+\t123456", "Jnn12a<b"),
                ("+x", "Jnn12a<b"),
                ("End", "Jnn12a<b"),
                ("Backspace", "Jnn12a<"),
                ("+\U0001F600", "Jnn12a<"),
                ("Backspace", "Jnn12a"),
                ("+\U0001F600", "Jnn12a\U0001F600"),
                ("Backspace", "Jnn12a"),
                ("+e\u0301", "Jnn12ae\u0301"),
                ("Backspace", "Jnn12a"),
                ("Shift+Left", "Jnn12a"),
                ("Shift+Left", "Jnn12a"),
                ("Ctrl+X", "Jnn1"),
                ("Ctrl+A", "Jnn1"),
                ("Ctrl+V", "2a"),
                ("Ctrl+Z", "Jnn1"),
                ("+ я", "Jnn1 я"),
                ("Ctrl+Backspace", "Jnn1 "),
                ("Backspace", "Jnn1"),
                ("Ctrl+V", "Jnn12a"),
            }
        )
        {
            // The steps build on one another: text, caret, selection and clipboard carry over.
            // After Home and "J", Delete takes the "A"; two steps right put the caret behind
            // "Jnn", and of the tab and six digits just "12" goes in, as 6 + 2 letters reach the
            // limit. The emoji counts as two, so it is refused after 7 letters and taken after 6,
            // and one Backspace removes it whole.
            if (keys[0] == '+')
                Keys.Type(keys[1..]);
            else
                Keys.Press(keys);
            Host.Frame(0.016f);
            Assert.Equal(text, field.Text);
            // The label has to show the typed characters themselves, even where they look like
            // markup, as "<b>" does.
            Assert.Equal(text, field.Label!.Text);
        }
        field.Text = "far too long a text";
        Assert.Equal("far too ", field.Text);
    }

    [Fact]
    public void AFieldIsLeftByReturnATapElsewhereTheBackKeyOrForAnother()
    {
        var field = MakeField();
        field.Text = "Ann";
        field.Changed += text => Notes.Add(text);
        field.Finished += text => Notes.Add("done " + text);
        Tap(field.Node);
        Keys.Press("Return");
        Host.Frame(0.016f);
        Keys.Type("late");
        Host.Frame(0.016f);
        // Return ends the typing, and "late" is no longer taken: it would have been noted as a
        // change before this.
        Assert.Equal("done Ann", Told());

        Tap(field.Node);
        // The press alone takes the focus away, before the finger lifts.
        Pointer.Down(new Vector2(5, 5));
        Host.Frame(0.016f);
        Assert.False(field.HasFocus);
        Assert.Equal("done Ann", Told());

        // The back key only leaves the field; the window around it hears of the next one.
        Keys.Pressed += key => Notes.Add("window " + key);
        Tap(field.Node);
        // Both presses fall into one frame. The field takes the first and is left by it, so the
        // second already goes to the window.
        Keys.Press("Escape");
        Keys.Press("Escape");
        Host.Frame(0.016f);
        Assert.Equal("done Ann, window Escape", Told());
        field.Focus();
        // Focus moves to the other field without a press or a key.
        new GameObject("other").Add<InputField>().Focus();
        Assert.False(field.HasFocus);
    }

    [Fact]
    public void WithOneSeedTheGameGoesTheSameWithOrWithoutSparks()
    {
        new GameObject("sparks").Add<Particles>().Emit(9);
        // Scene resets the host with the seed 1. Emitting must not draw from Host.Random, or its
        // next number would no longer be the first of that seed.
        Assert.Equal(new Random(1).Next(), Host.Random.Next());
    }

    [Fact]
    public void ParticlesLiveAndEnd()
    {
        var particles = new GameObject("sparks").Add<Particles>();
        particles.Sprites.Add(Engine.Drawing.Sprites.StandIn);
        Assert.False(particles.IsAlive);
        particles.Emit(20);
        Host.Step(0.3f);
        Assert.True(particles.IsAlive);
        Host.Step(1.2f);
        Assert.False(particles.IsAlive);
        particles.Rate = 50;
        particles.Duration = 0.5f;
        particles.Restart();
        // At 0.4 s the particles are still coming, as they do for 0.5 s. Two seconds later the
        // last ones have ended too.
        Host.Step(0.4f);
        Assert.True(particles.IsAlive);
        Host.Step(2);
        Assert.False(particles.IsAlive);
        // One slow frame may last as long as all of them come.
        particles.Duration = 0.1f;
        particles.Restart();
        // At a rate of 50, five particles are due within this one frame, which also ends the
        // duration. They must still come.
        Host.Frame(0.1f);
        Assert.True(particles.IsAlive);
    }
}
