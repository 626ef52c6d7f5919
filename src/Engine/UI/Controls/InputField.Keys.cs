/*
 * Turns typed text and key names into edits of the field's text, caret and anchor. Type and Press
 * work out a range from Selection and hand it to Replace, which builds the new text for Edit. Edit
 * keeps the undo state and raises Changed; it ends, as plain caret moves do, in Move and Select,
 * which redraw through Show. Places are character indexes that step over whole visible letters.
 */
using System.Globalization;

namespace Engine.UI;

public sealed partial class InputField
{
    /// <summary>
    /// Holds one step. Ctrl+Z goes through Edit too, which stores the state being left, so a second
    /// Ctrl+Z brings the change back.
    /// </summary>
    private (string Text, int Caret)? undo;

    private (int From, int To) Selection => (Math.Min(anchor, caret), Math.Max(anchor, caret));

    internal void Type(string typed)
    {
        // Breaks at the ends go first, so that a copied line gains no space; inner ones become
        // spaces before control characters are dropped, or words would join: "a\r\nb\n" gives "a
        // b".
        var clean = string.Concat(typed.Trim('\r', '\n').ReplaceLineEndings(" ").Where(static letter => !char.IsControl(letter)));
        var (from, to) = Selection;
        // Selected letters count as room because they are replaced: limit 10, length 9 and 3
        // selected leave 4.
        var left = Limit > 0 ? Math.Max(0, Limit - text.Length + to - from) : clean.Length;
        clean = Cut(clean, left);
        if (clean.Length > 0)
            Replace(from, to, clean);
    }

    internal void Press(string key)
    {
        var (from, to) = Selection;
        var selects = key.Contains("Shift+", StringComparison.Ordinal);
        // An arrow that ends a selection only goes to its edge.
        var leaves = from < to && !selects;
        switch (key.Replace("Shift+", "", StringComparison.Ordinal))
        {
            case "Return" or "Keypad Enter":
                Finish();
                Submitted.Run();
                break;
            case "Escape":
                Finish();
                Cancelled.Run();
                break;
            case "Tab":
                Next?.Focus();
                break;
            // Must stand before the single cases below, which then can rely on nothing being
            // selected.
            case "Backspace" or "Ctrl+Backspace" or "Delete" or "Ctrl+Delete" when from < to:
                Replace(from, to, "");
                break;
            case "Backspace":
                Replace(Before(caret), caret, "");
                break;
            case "Delete":
                Replace(caret, After(caret), "");
                break;
            case "Ctrl+Backspace":
                Replace(WordBefore(caret), caret, "");
                break;
            case "Ctrl+Delete":
                Replace(caret, WordAfter(caret), "");
                break;
            case "Left":
                Move(leaves ? from : Before(caret), selects);
                break;
            case "Right":
                Move(leaves ? to : After(caret), selects);
                break;
            case "Ctrl+Left":
                Move(WordBefore(caret), selects);
                break;
            case "Ctrl+Right":
                Move(WordAfter(caret), selects);
                break;
            case "Up" when Rows > 1:
                Move(PlaceRowsAway(-1), selects);
                break;
            case "Down" when Rows > 1:
                Move(PlaceRowsAway(1), selects);
                break;
            case "Home":
                Move(0, selects);
                break;
            case "End":
                Move(text.Length, selects);
                break;
            case "Ctrl+A":
                Select(0, text.Length);
                break;
            case "Ctrl+C" or "Ctrl+X" when from < to && !Secret:
                Host.Device.Clipboard = text[from..to];
                if (key == "Ctrl+X")
                    Replace(from, to, "");
                break;
            case "Ctrl+V":
                Type(Host.Device.Clipboard);
                break;
            case "Ctrl+Z" when undo is { } before:
                Edit(before.Text, before.Caret);
                break;
        }
    }

    private void Replace(int from, int to, string with) => Edit(text[..from] + with + text[to..], from + with.Length);

    /// <summary>
    /// An edit that changes nothing, such as Backspace at the start, only moves the caret: no undo
    /// step, no Changed. Otherwise the caret is moved before Changed runs, so listeners find it
    /// inside the new text.
    /// </summary>
    private void Edit(string now, int place)
    {
        if (now == text)
        {
            Move(place);
            return;
        }
        undo = (text, caret);
        text = now;
        Move(place);
        Changed.Run(text);
    }

    private void Move(int place, bool selects = false) => Select(selects ? anchor : place, place);

    private void Select(int from, int to)
    {
        anchor = from;
        caret = to;
        // Restarts the blinking, so the caret is visible right after each move.
        typedAt = Time.RealNow;
        Show();
    }

    // One visible letter may be many characters: an accent, an emoji with a skin tone.
    private int Before(int at) => StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start < at);

    private int After(int at) => at + StringInfo.GetNextTextElementLength(text, at);

    /// <summary>
    /// Skips spaces before the place, then goes to the word's start: "one two " from 8 gives 4.
    /// With no space left, -1 + 1 gives 0.
    /// </summary>
    private int WordBefore(int at) => text.AsSpan(0, at).TrimEnd().LastIndexOf(' ') + 1;

    /// <summary>
    /// Stops at the end of the next word, before its space: "one two six" from 3 leaves "two six",
    /// so 11 - 7 + 3 = 7. Row wrapping and double clicks use it as well.
    /// </summary>
    private int WordAfter(int at)
    {
        var rest = text.AsSpan(at).TrimStart();
        var gap = rest.IndexOf(' ');
        return gap < 0 ? text.Length : text.Length - rest.Length + gap;
    }
}
