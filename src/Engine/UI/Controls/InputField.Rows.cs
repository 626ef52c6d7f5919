namespace Engine.UI;

public sealed partial class InputField
{
    // Where each row begins in the text that was wrapped last.
    private readonly List<int> starts = [];
    private readonly List<(Label Text, Image? Band)> rowNodes = [];
    private string? wrapped;
    private int topRow;

    /// <summary>With more than one row, a long text wraps into this many rows and scrolls up and down.</summary>
    public int Rows { get; set; } = 1;

    private float RowHeight => Label!.Node.Size.Y / Rows;

    private int RowOf(int place) => starts.FindLastIndex(start => start <= place);

    private int EndOf(int row) => row + 1 < starts.Count ? starts[row + 1] : text.Length;

    private float MiddleOf(int row) => Label!.Node.RectMin.Y + Label.Node.Size.Y - (row - topRow + 0.5f) * RowHeight;

    private int LetterIn(int row, float x)
    {
        row = Math.Clamp(row, 0, starts.Count - 1);
        // The end of a row is the start of the next.
        var end = row + 1 < starts.Count ? Before(EndOf(row)) : text.Length;
        return GapAt(starts[row], end, x);
    }

    private int LetterInRows(Vector2 place)
    {
        var row = topRow + (int)MathF.Round((MiddleOf(topRow) - place.Y) / RowHeight);
        return LetterIn(row, place.X - Label!.Node.RectMin.X);
    }

    /// <summary>The place in the text this many rows below the caret, or above it for a negative number.</summary>
    private int PlaceRowsAway(int count) => LetterIn(RowOf(caret) + count, Width(starts[RowOf(caret)], caret));

    private void WrapRows(float room)
    {
        // Rows well before a change need not be wrapped again.
        var kept = wrapped is null ? 1 : Math.Max(1, RowOf(text.AsSpan().CommonPrefixLength(wrapped)) - 1);
        if (starts.Count == 0)
            starts.Add(0);
        starts.RemoveRange(kept, starts.Count - kept);
        wrapped = text;
        // Takes word after word into the last row, until one does not fit: it begins the next row.
        var at = starts[^1];
        while (at < text.Length)
        {
            var start = starts[^1];
            var end = WordAfter(at);
            if (Width(start, end) <= room)
            {
                at = end;
                continue;
            }
            // A word longer than a row is broken.
            if (at == start)
            {
                at = After(at);
                while (at < end && Width(start, After(at)) <= room)
                    at = After(at);
            }
            if (at < text.Length && text[at] == ' ')
                at++;
            if (at < text.Length)
                starts.Add(at);
        }
    }

    private void ShowRows(Label label)
    {
        if (wrapped != text)
            WrapRows(label.Node.Size.X);
        var row = RowOf(caret);
        // Scrolls only as far as the caret's row needs.
        topRow = Math.Clamp(Math.Min(topRow, starts.Count - Rows), Math.Max(0, row - Rows + 1), row);
        for (var i = 0; i < Rows; i++)
        {
            if (i == rowNodes.Count)
                rowNodes.Add((Part<Label>($"Row{i}"), null));
            var (line, bar) = rowNodes[i];
            var shown = topRow + i;
            var start = shown < starts.Count ? starts[shown] : text.Length;
            var end = EndOf(shown);
            line.Style = label.Style;
            line.FontSize = label.FontSize;
            line.Align = TextAlign.Left;
            line.Rich = false;
            line.Wrap = false;
            line.BestFit = false;
            line.Text = text[start..end];
            line.Node.Size = label.Node.Size with { Y = RowHeight };
            line.Node.Position = new Vector2(0, MiddleOf(shown));
            ShowBar(
                ref bar,
                $"Selection{i}",
                Selected,
                Width(start, Math.Clamp(Selection.From, start, end)),
                Width(start, Math.Clamp(Selection.To, start, end)),
                MiddleOf(shown)
            );
            rowNodes[i] = (line, bar);
        }
        ShowCaret(Width(starts[row], caret), MiddleOf(row));
    }
}
