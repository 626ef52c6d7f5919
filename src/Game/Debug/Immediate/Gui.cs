using System.Runtime.InteropServices;
using Engine;

namespace Game.Debug;

/// <summary>
/// An immediate-mode sheet: a pass calls its controls anew, and each answers with what the developer did to it.
/// It only lays out lines of cells; <see cref="GuiPanel"/> shows them.
/// </summary>
public sealed class Gui
{
    // What a line is higher than its text.
    private const float Leading = 8;

    // A width that takes a share of what the others leave.
    private const float Flexible = -1;

    private readonly List<GuiCell> cells = [];
    private readonly Dictionary<string, int> taken = [];
    private GuiInput? input;
    private string name = "";
    private float width;
    private int depth;
    private int lineStart;
    private float farthest;

    /// <summary>The sheet whose pass is running.</summary>
    public static Gui Current
    {
        get => field ?? throw new InvalidOperationException("Controls are drawn during a pass only.");
        private set;
    }

    public float FontSize { get; init; } = 16;

    public float LineHeight => FontSize + Leading;

    public IReadOnlyList<GuiCell> Cells => cells;

    public int LineCount { get; private set; }

    /// <summary>The colour of texts.</summary>
    public Color Tint { get; set; } = Color.Black;

    /// <summary>Shows fields as plain values, which cannot be edited.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>True when no control of this pass can return an input.</summary>
    public bool IsLayout => input is null;

    public bool IsAtLineStart => cells.Count == lineStart;

    /// <summary>How much of the sheet can be seen at once.</summary>
    public float ViewHeight { get; set; } = float.PositiveInfinity;

    /// <summary>How far the sheet is scrolled down.</summary>
    public float Top { get; private set; }

    /// <summary>The way that the next scroll view goes.</summary>
    public float ScrollBy { get; set; }

    /// <summary>Lays the sheet out anew.</summary>
    /// <param name="done">What the developer did: the control with that id answers with it.</param>
    public void Pass(float sheetWidth, Action draw, GuiInput? done = null)
    {
        // How far the lines of the last pass can be scrolled.
        farthest = Math.Max(0, LineCount * LineHeight - ViewHeight);
        cells.Clear();
        taken.Clear();
        Current = this;
        input = done;
        width = sheetWidth;
        name = "";
        depth = 0;
        lineStart = 0;
        LineCount = 0;
        Tint = Color.Black;
        IsReadOnly = false;
        try
        {
            draw();
        }
        finally
        {
            Current = null!;
        }
    }

    /// <summary>The controls inside take their ids from this name.</summary>
    public IDisposable Named(string inner)
    {
        var outer = name;
        name = inner;
        return new Scope(() => name = outer);
    }

    /// <summary>The outermost group is a line. A group with a width shares it among its own cells.</summary>
    public IDisposable Horizontal(float groupWidth = Flexible)
    {
        var start = cells.Count;
        depth++;
        return new Scope(() =>
        {
            if (groupWidth >= 0)
                Share(start, groupWidth);
            depth--;
            if (depth == 0)
                EndLine();
        });
    }

    public IDisposable Vertical(float groupWidth = Flexible)
    {
        var outer = width;
        if (groupWidth >= 0)
            width = Math.Min(width, groupWidth);
        return new Scope(() => width = outer);
    }

    public Vector2 BeginScroll(Vector2 position)
    {
        Top = Math.Clamp(position.Y + ScrollBy, 0, farthest);
        ScrollBy = 0;
        return position with { Y = Top };
    }

    public void Space(float room) => Add(GuiKind.Space, "", room);

    public void FlexibleSpace() => Add(GuiKind.Space, "", Flexible);

    public void Label(string text, float room = Flexible) => Add(GuiKind.Label, text, room);

    /// <summary>A text that cannot be edited, set apart from the names.</summary>
    public void Value(string text) => Add(GuiKind.Value, text, Flexible);

    public void Heading(string text) => Add(GuiKind.Heading, text, Flexible);

    public bool Button(string text, float room = Flexible) => Add(GuiKind.Button, text, room) is not null;

    /// <summary>A button that looks like a label.</summary>
    public bool Fold(string text, float room = Flexible) => Add(GuiKind.Fold, text, room) is not null;

    public bool Toggle(string text, bool isOn)
    {
        var isClicked = Add(GuiKind.Toggle, text, Flexible, isOn) is not null;
        return isClicked ? !isOn : isOn;
    }

    /// <summary>
    /// Answers with the new text once it is finished: typing 100 into a list's size must not cut the list to 1 first.
    /// </summary>
    public string Field(string text) => Add(IsReadOnly ? GuiKind.Value : GuiKind.Field, text, Flexible) ?? text;

    /// <summary>A field that answers at every key.</summary>
    public string Search(string text) => Add(GuiKind.Search, text, Flexible) ?? text;

    private string? Add(GuiKind kind, string text, float room, bool isOn = false)
    {
        var id = kind == GuiKind.Space ? "" : NewId($"{name} {kind}");
        cells.Add(new(id, kind, text, LineCount, 0, room, Tint, isOn));
        if (depth == 0)
            EndLine();
        return input is { } done && done.Id == id ? done.Text : null;
    }

    /// <summary>The second of a kind with the same name gets a 2 behind it, and so on.</summary>
    private string NewId(string plain)
    {
        var count = taken.GetValueOrDefault(plain) + 1;
        taken[plain] = count;
        return count > 1 ? plain + count : plain;
    }

    private void Share(int start, float room)
    {
        var group = CollectionsMarshal.AsSpan(cells)[start..];
        var texts = 0;
        var spaces = 0;
        foreach (var cell in group)
            if (cell.Width >= 0)
                room -= cell.Width;
            else if (cell.Kind == GuiKind.Space)
                spaces++;
            else
                texts++;
        // A space gets only what no text wants.
        var each = Math.Max(room, 0) / (texts > 0 ? texts : spaces);
        foreach (ref var cell in group)
            if (cell.Width < 0)
                cell = cell with { Width = cell.Kind == GuiKind.Space && texts > 0 ? 0 : each };
    }

    private void EndLine()
    {
        if (IsAtLineStart)
            return;
        Share(lineStart, width);
        var x = 0f;
        foreach (ref var cell in CollectionsMarshal.AsSpan(cells)[lineStart..])
        {
            cell = cell with { X = x };
            x += cell.Width;
        }
        lineStart = cells.Count;
        LineCount++;
    }

    private sealed class Scope(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
