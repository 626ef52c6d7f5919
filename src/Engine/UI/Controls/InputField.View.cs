using Engine.Input;

namespace Engine.UI;

public sealed partial class InputField
{
    private const double DoubleClick = 0.5;

    private static readonly Color Selected = new(36, 153, 224, 80);

    // The part of the text that has room in the field.
    private int first;
    private int last;
    private double clickedAt = double.NegativeInfinity;
    private Vector2 draggedFrom;

    // The caret, and the band behind what is selected.
    private Image? mark;
    private Image? band;

    private void Clicked(PointerEvent press)
    {
        var hadFocus = HasFocus;
        var isSecond = Time.RealNow - clickedAt < DoubleClick;
        var place = LetterAt(press.Position);
        clickedAt = Time.RealNow;
        Focus();
        // The first click of a field that selects all has done that by now.
        if (!HasFocus || !hadFocus && SelectsAll)
            return;
        if (hadFocus && isSecond)
            Select(text.AsSpan(0, place).LastIndexOf(' ') + 1, WordAfter(place));
        else
            Move(place);
    }

    private void Dragged(PointerEvent press)
    {
        var isNew = draggedFrom != press.PressPosition || !HasFocus;
        draggedFrom = press.PressPosition;
        var from = isNew ? LetterAt(draggedFrom) : anchor;
        Focus();
        if (HasFocus)
            Select(from, LetterAt(press.Position));
    }

    /// <summary>The gap nearest to a place on the canvas; beyond the field's ends, the next hidden one.</summary>
    private int LetterAt(Vector2 place)
    {
        if (!Label)
            return text.Length;
        if (Rows > 1)
            return LetterInRows(Label.Node.FromCanvas(place));
        var x = Label.Node.FromCanvas(place).X - Label.Node.RectMin.X;
        if (x < 0)
            return Before(first);
        var gap = GapAt(first, last, x);
        return gap < last ? gap : After(last);
    }

    /// <summary>The gap between two places of one row that is nearest to x, which counts from the first.</summary>
    private int GapAt(int from, int to, float x)
    {
        var at = from;
        while (at < to && x >= (Width(from, at) + Width(from, After(at))) / 2)
            at = After(at);
        return at;
    }

    private string Shown(int from, int to) => Secret ? new string('•', to - from) : text[from..to];

    private float Width(int from, int to) => Label!.WidthOf(Shown(from, to));

    private void Show()
    {
        if (!isAwake)
            return;
        if (Placeholder)
            Placeholder.Active = text.Length == 0;
        if (!Label)
            return;
        if (Rows > 1)
        {
            ShowRows(Label);
            return;
        }
        Scroll(HasFocus ? caret : 0, Label.Node.Size.X);
        Label.Text = Shown(first, last);
        // A field that never had the keyboard needs no caret yet.
        if (!HasFocus && !mark)
            return;
        var from = Math.Clamp(Selection.From, first, last);
        var to = Math.Clamp(Selection.To, first, last);
        ShowBar(ref band, "Selection", Selected, Width(first, from), Width(first, to));
        ShowCaret(Width(first, Math.Clamp(caret, first, last)));
    }

    /// <summary>Scrolls so that this place is visible, with as much around it as there is room for.</summary>
    private void Scroll(int place, float room)
    {
        var wanted = Math.Min(first, place);
        first = room > 0 ? place : 0;
        last = room > 0 ? place : text.Length;
        // Back to where the view began before.
        while (first > wanted && Width(Before(first), last) <= room)
            first = Before(first);
        // On to the right, as far as there is room.
        while (last < text.Length && Width(first, After(last)) <= room)
            last = After(last);
        // At the text's end, the rest of the room is to the left.
        while (last == text.Length && first > 0 && Width(Before(first), last) <= room)
            first = Before(first);
    }

    private void ShowCaret(float x, float y = 0) =>
        ShowBar(ref mark, "Caret", Drawing.TextStyle.Get(Label!.Style).Top, x - 1.25f, x + 1.25f, y);

    private void ShowBar(ref Image? bar, string name, Color color, float left, float right, float y = 0)
    {
        bar ??= Part<Image>(name);
        var (start, height) = Label!.LineStart;
        bar.Color = color;
        bar.Node.Active = HasFocus && right > left;
        bar.Node.Size = new Vector2(right - left, height);
        bar.Node.Position = new Vector2(start + (left + right) / 2, y);
    }

    /// <summary>A part of the label that is made when first needed; a copy of a field has it already.</summary>
    private T Part<T>(string name)
        where T : Component, new() => (Label!.Node.TryFind(name) ?? new GameObject(name, Label.Node)).GetOrAdd<T>();
}
