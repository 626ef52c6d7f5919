/*
 * Checks the steps that a Script can play, such as tap, drag or wait, against a small shop window.
 * The script drives the game through the frame callback, while pictures, printed text and the
 * nodes' listeners all write to Notes. Each test runs a line and compares what Told gives, or the
 * failure's message.
 */
using System.Numerics;
using Engine.Input;
using Engine.Platform;
using Engine.UI;

namespace Engine.Tests.Platform;

public class ScriptTests : Scene
{
    private readonly Script script;

    public ScriptTests()
    {
        // The window is half of 1334 x 750, so steps that took their numbers for window pixels
        // would miss their nodes.
        Screen.Resize(667, 375);
        // The frame callback returns false once the game quits, which tells the script to stop.
        script = new Script(
            frame: () =>
            {
                Host.Frame(1 / 60f);
                return !Host.IsQuitting;
            },
            save: Notes.Add,
            print: Notes.Add
        );
        // The name ends as that of an instantiated prefab does, yet steps may call it just Shop.
        var window = new GameObject("Shop(Clone)") { Size = new(600, 400) };
        var root = new GameObject("Root", window);
        new GameObject("Title", root) { Anchored = new(0, 150) }
            .Add<Label>()
            .Text = "Beach shop";
        // The middle of the canvas is 667 375 from the upper left; 100 right and 50 up makes 767
        // 325. Steps count y downwards and pointers count it upwards, so dragging to 867 425
        // reports 100, -100.
        var button = new GameObject("BuyButton", root) { Anchored = new(100, 50), Size = new(80, 40) };
        button
            .Listen()
            .On(PointerKind.Click, _ => Notes.Add("buy"))
            .On(PointerKind.LongPress, _ => Notes.Add("held"))
            .On(PointerKind.EndDrag, pointer => Notes.Add($"dragged {pointer.Position - pointer.PressPosition}"));
        new GameObject("Back", root) { Size = new(10) }
            .Listen()
            .On(PointerKind.Wheel, pointer => Notes.Add($"wheel {pointer.Delta.Y}"));
        new GameObject("Late", root) { Active = false };
        Keys.Pressed += Notes.Add;
    }

    /// <summary>
    /// Steps that only look, such as text, see and gone, leave no notes when they succeed.
    /// </summary>
    [Theory]
    [InlineData("tap Shop/Root/BuyButton", "buy")]
    [InlineData("tap Root/BuyButton", "buy")]
    // The button's middle, from the upper left of 1334 x 750.
    [InlineData("tap 767 325", "buy")]
    [InlineData("hold BuyButton", "held")]
    [InlineData("drag BuyButton to 867 425", "dragged <100, -100>")]
    [InlineData("wheel Back -2", "wheel -2")]
    [InlineData("key Escape", "Escape")]
    [InlineData("type \"two words\"", "two words")]
    // A picture is saved, then its name is printed.
    [InlineData("shot a.png", "a.png, a.png")]
    [InlineData("film a 2 50", "a00.png, a01.png, a00.png to a01.png")]
    [InlineData("text Title \"Beach shop\"", "")]
    [InlineData("see Shop", "")]
    [InlineData("gone Late", "")]
    [InlineData("  # a remark", "")]
    [InlineData("quit", "")]
    public void StepsPlayTheGame(string line, string expected)
    {
        if (line.StartsWith("type", StringComparison.Ordinal))
        {
            // Typed text goes to the field that has the focus, so these cases need one before the
            // script runs.
            var field = new GameObject("Field").Add<InputField>();
            field.Changed += Notes.Add;
            field.Focus();
        }
        script.Run(line);
        Assert.Equal(expected, Told());
        Assert.Equal(line == "quit", script.IsOver);
    }

    [Theory]
    [InlineData("tap Nowhere", "there is no node 'Nowhere'")]
    [InlineData("tap Late", "Shop(Clone)/Root/Late is switched off")]
    [InlineData("tap Title", "nothing catches taps on Shop(Clone)/Root/Title")]
    [InlineData("tap Far", "Far is outside the picture")]
    [InlineData("tap Hidden", "Hidden is covered by Cover")]
    [InlineData("text Title Shop", "Title shows \"Beach shop\"")]
    [InlineData("gone Title", "it can still be seen")]
    [InlineData("wait long", "'long' is no number")]
    [InlineData("dance", "no such step")]
    public void AStepThatFailsSaysWhy(string line, string expected)
    {
        // Half the canvas is 667 wide, so 2000 lies outside. Cover is made after Hidden at the
        // same place, so it lies on top and takes the tap.
        new GameObject("Far") { Anchored = new(2000, 0), Size = new(10) }.Add<HitArea>();
        new GameObject("Hidden") { Anchored = new(-300, 0), Size = new(10) }.Add<HitArea>();
        new GameObject("Cover") { Anchored = new(-300, 0), Size = new(50) }.Add<HitArea>();
        var failure = Assert.Throws<ScriptException>(() => script.Run(line));
        Assert.StartsWith(expected, failure.Message);
    }

    [Fact]
    public void StepsWaitForWhatIsAboutToCome()
    {
        var late = Root.Find("Shop(Clone)/Root/Late")!;
        late.Size = new Vector2(20);
        late.Listen().On(PointerKind.Click, _ => Notes.Add("late"));
        // The node comes on after a second of game time, which passes only because the waiting
        // step keeps running frames.
        Engine.Animation.Tweens.Delay(1, () => late.Active = true);
        script.Run("tap Late");
        Assert.Equal("late", Told());
    }
}
