/*
 * Turns dice throws into player input. Act draws one deed from a weighted table, sends it through
 * the pointer, the keys, the screen or the host, and then lets some time pass on the outing, whose
 * checks end the run by an exception. Deeds that need a place get it from Aim, which asks the
 * targets and notes the choice in the trail. The dice are shared with the outing and the targets,
 * so one throw more or less changes everything that follows for the same seed.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;

namespace Play;

/// <summary>One random action at a time, reported as the window would report it.</summary>
internal sealed class Hands
{
    // Other keys, without those of the developers' tools. What stands twice, here and below, comes twice as often.
    private static readonly string[] OtherKeys =
    [
        "Return",
        "Tab",
        "Space",
        "Backspace",
        "Backspace",
        "Delete",
        "Left",
        "Right",
        "Up",
        "Down",
        "Home",
        "End",
        "Ctrl+A",
        "Ctrl+C",
        "Ctrl+X",
        "Ctrl+V",
        "Ctrl+Z",
        "Ctrl+Backspace",
    ];

    /// <summary>
    /// Chosen to strain input fields: a number too large for 64 bits, unclosed markup,
    /// placeholders, right-to-left script, joined emoji, a combining accent, line breaks and a very
    /// long word.
    /// </summary>
    private static readonly string[] Texts =
    [
        "Mia",
        "a",
        " ",
        "0",
        "-1",
        "99999999999999999999",
        "mia@example.org",
        "Secret123",
        "{0}",
        "<b>",
        "<color=#",
        "</size>",
        "%s\\n",
        "'; --",
        "../..",
        "\"",
        "a|b,c",
        "Zoë",
        "日本語",
        "مرحبا",
        "👩‍👩‍👧🎉",
        "e\u0301\u200b",
        "one\ntwo\t",
        new('W', 300),
    ];

    private static readonly (int Width, int Height)[] Sizes =
    [
        (1334, 750),
        (1334, 750),
        (1334, 750),
        (1024, 768),
        (1920, 1080),
        (2560, 1080),
        (320, 180),
        (600, 900),
    ];

    private readonly Outing outing;
    private readonly Random dice;
    private readonly Targets targets;
    /// <summary>
    /// Holds each deed as often as its share says, so that one even throw picks by weight.
    /// </summary>
    private readonly Action[] deeds;

    public Hands(Outing outing, Random dice, Targets targets)
    {
        this.outing = outing;
        this.dice = dice;
        this.targets = targets;
        (int Share, Action Deed)[] shares =
        [
            (120, Tap),
            (14, DoubleTap),
            (4, TapTwoThings),
            (3, Hold),
            (16, Drag),
            (2, Pinch),
            (8, Wheel),
            (4, Point),
            (12, Escape),
            (6, Type),
            (2, Resize),
            (1, Minimise),
        ];
        // The shares add up to 192 entries, so Tap is drawn in 120 of 192 throws, or 62.5%, and
        // Minimise in one of 192. Shares need not add up to a round number.
        deeds = [.. shares.SelectMany(static each => Enumerable.Repeat(each.Deed, each.Share))];
    }

    /// <summary>
    /// Every deed is followed by at least one frame, as the shortest wait is one frame long. The
    /// waits average about 0.28 s.
    /// </summary>
    public void Act()
    {
        deeds[dice.Next(deeds.Length)]();
        // Mostly as on a touch screen: a resting mouse is looked up in every frame.
        if (dice.Next(5) > 0)
            Pointer.Leave();
        // Often before anything has come to rest, at times long enough for a careful button.
        outing.Wait(
            dice.Next(20) switch
            {
                < 5 => 1 / 60f,
                < 12 => 0.1f,
                < 16 => 0.3f,
                < 19 => 0.7f,
                _ => 1.5f,
            }
        );
    }

    /// <summary>
    /// Half of the taps are held for no time at all: down and up then fall between the same two
    /// frames.
    /// </summary>
    private void Tap()
    {
        Press(Aim("tap", PointerKind.Click), dice.Next(2) * 0.05f);
        // Aim has left its choice in Last. Typing straight after the tap gets text into the field
        // far more often than the rare draw of Type would.
        if (targets.Last?.Get<InputField>() is not null)
            Type();
    }

    /// <summary>
    /// The second tap is not aimed again, so it hits whatever the first one has brought up at that
    /// pixel. The gap is 0 to 0.18 s; at 0 no frame runs between the taps.
    /// </summary>
    private void DoubleTap()
    {
        var pixel = Aim("double tap", PointerKind.Click);
        Press(pixel, 0);
        outing.Wait(dice.Next(4) * 0.06f);
        Press(pixel, 0);
    }

    // Two fingers that lift in the same frame.
    private void TapTwoThings()
    {
        var first = Aim("tap", PointerKind.Click);
        var second = Aim("  and with another finger", PointerKind.Click);
        Pointer.Down(first);
        Pointer.Down(second, 1);
        // One frame with both fingers down, so that the game sees them held together.
        outing.Frame();
        Pointer.Up(first);
        Pointer.Up(second, 1);
    }

    /// <summary>
    /// The extra 0.2 s makes sure that the press passes the long-press limit.
    /// </summary>
    private void Hold() => Press(Aim("hold", PointerKind.Click), Pointer.LongPressTime + 0.2f);

    private void Drag()
    {
        var from = Aim("drag", PointerKind.BeginDrag);
        var to = targets.Anywhere();
        Pointer.Down(from);
        var moves = dice.Next(1, 5);
        // Counts from 1 so that the last move lands exactly on the goal: four moves reach 25, 50,
        // 75 and 100% of the way.
        for (var i = 1; i <= moves; i++)
        {
            outing.Frame(1 / 30f);
            Pointer.Move(Vector2.Lerp(from, to, (float)i / moves));
        }
        // One drag in twenty meets Escape while the finger is still down.
        if (dice.Next(20) == 0)
            Escape();
        outing.Frame();
        Pointer.Up(to);
    }

    /// <summary>
    /// Only the second finger moves; the first stays where it was aimed. Both lift without a frame
    /// in between.
    /// </summary>
    private void Pinch()
    {
        var first = Aim("pinch", PointerKind.BeginDrag);
        var second = targets.Anywhere();
        var to = targets.Anywhere();
        Pointer.Down(first);
        Pointer.Down(second, 1);
        outing.Frame();
        Pointer.Move(to, 1);
        outing.Frame();
        Pointer.Up(first);
        Pointer.Up(to, 1);
    }

    /// <summary>
    /// The upper bound is exclusive, so the wheel turns by -10 to 10, and 0 can occur.
    /// </summary>
    private void Wheel() => Pointer.Wheel(Aim("wheel", PointerKind.Wheel), new Vector2(0, dice.Next(-10, 11)));

    private void Point() => Pointer.Move(Aim("point", PointerKind.Click));

    private void Escape()
    {
        outing.Note("Escape");
        Keys.Press("Escape");
    }

    /// <summary>
    /// Sends one to three pieces, a third of them keys, without running a frame between them.
    /// </summary>
    private void Type()
    {
        for (var left = dice.Next(1, 4); left > 0; left--)
        {
            var isKey = dice.Next(3) == 0;
            var what = isKey ? OtherKeys[dice.Next(OtherKeys.Length)] : Texts[dice.Next(Texts.Length)];
            // Noted before it is sent, so that the trail names the cause if this fails. The cut at
            // 24 characters keeps the longest text from flooding the trail.
            outing.Note(isKey ? $"key {what}" : $"type \"{what[..Math.Min(what.Length, 24)]}\"");
            if (isKey)
                Keys.Press(what);
            else
                Keys.Type(what);
        }
    }

    /// <summary>
    /// A quarter of the sizes are free, from 320x180 up to 2599x1499; the rest come from the list.
    /// </summary>
    private void Resize()
    {
        var (width, height) = dice.Next(4) == 0 ? (dice.Next(320, 2600), dice.Next(180, 1500)) : Sizes[dice.Next(Sizes.Length)];
        outing.Note($"resize to {width}x{height}");
        Screen.Resize(width, height);
    }

    private void Minimise()
    {
        outing.Note("minimise and restore");
        Pointer.Cancel();
        Host.Focus(false);
        Host.Pause(true);
        // No frame has run since the pause was ordered, so the log, the balances and the diary of
        // the kills are looked at here by hand.
        outing.Check();
        outing.Wait(0.2f);
        // Undone in the reverse order: first the pause ends, then the focus returns.
        Host.Pause(false);
        Host.Focus(true);
    }

    /// <summary>
    /// Last is read only after Choose has set it. Where nothing was hit, the note gives the rounded
    /// pixel instead of a path.
    /// </summary>
    private Vector2 Aim(string deed, PointerKind kind)
    {
        var pixel = targets.Choose(kind);
        outing.Note($"{deed} {targets.Last?.PathInTree ?? $"at {pixel.X:0} {pixel.Y:0}"}");
        return pixel;
    }

    /// <summary>
    /// The pointer moves there first, so that it never goes down at a place it has not reached.
    /// With zero seconds, Wait runs no frame.
    /// </summary>
    private void Press(Vector2 pixel, float seconds)
    {
        Pointer.Move(pixel);
        Pointer.Down(pixel);
        outing.Wait(seconds);
        Pointer.Up(pixel);
    }
}
