/*
 * Implements the rows with the cells of Gui.Current. A row usually opens a horizontal scope, draws
 * its indented label and returns what its editor gives back, so the caller stores the value and
 * passes it in again on the next pass. Number fields share one path through PrimitiveField, which
 * turns unreadable text into a default. Depth and label width come from the static fields of
 * GUITools.
 */
using System.Globalization;
using Engine;
using Engine.Drawing;

namespace Game.Debug;

/// <summary>The rows of the running game: names in one column, editors in the next, whatever the depth.</summary>
public sealed class GameGUITools : IGUITools
{
    private static Gui Gui => Gui.Current;

    /// <summary>
    /// Width of a foldout's sign, and also the least width of a label.
    /// </summary>
    private static float SignWidth => Gui.FontSize;

    private static int Inset => GUITools.indentLevel * GUITools.indentOffset;

    /// <summary>Does nothing in a line that has begun already.</summary>
    public static void ShowIndent()
    {
        if (Gui.IsAtLineStart)
            Gui.Space(Inset);
    }

    public static void LayoutIndentedLabel(string label)
    {
        ShowIndent();
        // The label gives up what the inset takes, so editors line up at any depth. With a label
        // width of 420 at level 2, the inset is 30 and the label 390. The lower limit keeps the
        // width positive when the inset exceeds the label width or none was set.
        Gui.Label(label, Math.Max(GUITools.labelWidth - Inset, SignWidth));
    }

    /// <summary>A named row with a number.</summary>
    /// <param name="default">Counts when <paramref name="parse"/> fails.</param>
    public static T PrimitiveField<T>(string label, T value, Func<string, T> parse, T @default)
        where T : struct, INumber<T>
    {
        using var row = Gui.Horizontal();
        LayoutIndentedLabel(label);
        return PrimitiveField(value, parse, @default);
    }

    public static T PrimitiveField<T>(T value, Func<string, T> parse, T @default)
        where T : struct, INumber<T>
    {
        // Written in the invariant culture, as NumberField parses it; otherwise a decimal comma of
        // the system's language would be misread on the way back.
        var typed = Gui.Field(value.ToString(null, CultureInfo.InvariantCulture));
        try
        {
            return parse(typed);
        }
        catch (Exception)
        {
            // Any failure ends here, overflow included: in an int field both "abc" and
            // "3000000000" give 0 through NumberField.
            return @default;
        }
    }

    public bool Foldout(bool foldout, string content)
    {
        using var row = Gui.Horizontal();
        ShowIndent();
        var isSignClicked = Gui.Fold(foldout ? "-" : "+ ", SignWidth);
        // Both cells are drawn before the results are combined. Inside the || the name would be
        // skipped in the pass in which the sign is clicked.
        var isNameClicked = Gui.Fold(content);
        return isSignClicked || isNameClicked ? !foldout : foldout;
    }

    /// <summary>After a foldout, which has named the line, the label is the line's value.</summary>
    public void LabelField(string label)
    {
        using var row = Gui.Horizontal();
        if (Gui.IsAtLineStart)
            LayoutIndentedLabel(label);
        else
            Gui.Value(label);
    }

    public void LabelField(string label, string label2)
    {
        using var row = Gui.Horizontal();
        LayoutIndentedLabel(label);
        Gui.Value(label2);
    }

    public int IntField(string label, int value) => NumberField(label, value);

    public long LongField(string label, long value) => NumberField(label, value);

    /// <summary>
    /// A comma only groups digits in the invariant culture: "1.5" is one and a half, but "1,5" is
    /// read as 15.
    /// </summary>
    public float FloatField(string label, float value) => NumberField(label, value);

    public double DoubleField(string label, double value) => NumberField(label, value);

    // The running game only shows an enumeration or an object; an editor could let the developer choose another.
    public Enum EnumMaskField(string label, Enum enumValue) => EnumPopup(label, enumValue);

    public Enum EnumPopup(string label, Enum enumValue)
    {
        LabelField(label, enumValue.ToString());
        return enumValue;
    }

    public string TextField(string text) => Gui.Field(text);

    public string? TextField(string label, string? text)
    {
        using var row = Gui.Horizontal();
        LayoutIndentedLabel(label);
        // Null is shown as a word and returned as null, so a caller that compares values sees no
        // change. An empty string does get a field.
        if (text is not null)
            return Gui.Field(text);
        Gui.Value("null");
        return null;
    }

    public string SearchField(string label, string text)
    {
        using var row = Gui.Horizontal();
        LayoutIndentedLabel(label);
        return Gui.Search(text);
    }

    public object? ObjectField(object? obj, Type objType)
    {
        // Destroyed nodes and components fall through to "-", so their names are not read. The
        // one-argument LabelField puts the name beside a foldout when the line has already begun.
        LabelField(
            obj switch
            {
                GameObject { IsDestroyed: false } node => node.Name,
                Component { IsDestroyed: false } component => component.Node.Name,
                Sprite sprite => sprite.Name,
                _ => "-",
            }
        );
        return obj;
    }

    public bool Toggle(string label, bool value)
    {
        // When read-only, the flag becomes plain text in the editors' column and comes back
        // unchanged.
        if (Gui.IsReadOnly)
        {
            LabelField(label, value ? "true" : "false");
            return value;
        }
        using var row = Gui.Horizontal();
        // The toggle draws its own label, so the row is indented by hand: 37 at level 2, which is
        // 7 and twice 15.
        Gui.Space(GUITools.toggleExtraIndent + Inset);
        return Gui.Toggle(label, value);
    }

    public void SetLabelWidth(int labelWidth) => GUITools.labelWidth = labelWidth;

    public int GetIndentLevel() => GUITools.indentLevel;

    public IDisposable Indent() => new GUIEditorIndent();

    // What is no number of this type counts as zero: a whole number has neither point nor comma.
    private static T NumberField<T>(string label, T value)
        where T : struct, INumber<T> =>
        PrimitiveField(label, value, static text => T.Parse(text, CultureInfo.InvariantCulture), T.Zero);

    /// <summary>
    /// Deepens the shared level while it lives. Each instance must be disposed exactly once: a
    /// forgotten one shifts all later rows, and a second Dispose would take away another scope's
    /// level.
    /// </summary>
    public sealed class GUIEditorIndent : IDisposable
    {
        public GUIEditorIndent() => GUITools.indentLevel++;

        public void Dispose() => GUITools.indentLevel--;
    }
}
