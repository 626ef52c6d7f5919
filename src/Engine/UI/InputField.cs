/*
 * Edits one line of text with a caret and shows it through a label, a placeholder and a caret
 * image. Keys.Field holds the one field with the focus: Focus sets it and Drop clears it, each
 * together with the listener for presses elsewhere. Typed text and keys come in through Type and
 * Press, which change the text through Edit, while code sets it through Text. Each path ends in
 * Show, which brings the visible parts up to date.
 */
using System.Text;
using Engine.Input;

namespace Engine.UI;

/// <summary>A line of text that the player types.</summary>
public sealed class InputField : Component
{
    private const double Blink = 0.5;

    private string text = "";
    private int caret;
    private double typedAt;
    private bool isAwake;
    private Image? mark;

    /// <summary>The text changed, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>The player finished: Return or a tap elsewhere.</summary>
    public event Action<string>? Finished;

    /// <summary>The player pressed Return.</summary>
    public event Action? Submitted;

    /// <summary>The text.</summary>
    public string Text
    {
        get => text;
        set
        {
            // Shortened before the comparison, so a value that differs only beyond the limit
            // changes nothing. Null counts as empty.
            value = Cut(value ?? "");
            if (text == value) return;
            text = value;
            caret = text.Length;
            Show();
            // Text set before Awake is kept but not announced.
            if (isAwake) Changed.Run(text);
        }
    }

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public GameObject? Placeholder { get; set; }

    /// <summary>Longest text; 0 is any.</summary>
    public int Limit { get; set; }

    /// <summary>Shows a dot for each letter.</summary>
    public bool Secret { get; set; }

    /// <summary>The field that the Tab key leads to.</summary>
    public InputField? Next { get; set; }

    /// <summary>Reacts to the player.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>True while typing goes here.</summary>
    public bool HasFocus => Keys.Field == this;

    /// <summary>Takes the keyboard.</summary>
    public void Focus()
    {
        if (HasFocus || !IsRunning || !Interactable) return;
        // The other field must finish before this one takes over, because its Drop sets Keys.Field
        // to null.
        Keys.Field?.Finish();
        Keys.Field = this;
        caret = text.Length;
        Pointer.WentDown += Leave;
        Show();
    }

    /// <summary>Gives the keyboard back and tells <see cref="Finished"/>.</summary>
    public void Finish()
    {
        if (!HasFocus) return;
        // Focus goes first, so listeners of Finished find the field released and may focus another
        // one.
        Drop();
        Finished.Run(text);
    }

    /// <inheritdoc/>
    protected override void Awake()
    {
        isAwake = true;
        if (Label) (Label.Rich, Label.Wrap) = (false, false);
        Node.Listen().On(PointerKind.Click, _ => Focus()).Lifts = false;
        Show();
    }

    /// <inheritdoc/>
    protected override void OnDisable() => Drop();

    /// <inheritdoc/>
    protected internal override void Update(float dt)
    {
        if (!mark) return;
        // Counts from the last edit, so the caret stays visible while the player types: shown at
        // 0.3 seconds, hidden at 0.7, shown again at 1.2.
        var shown = HasFocus && (Time.RealNow - typedAt) % (2 * Blink) < Blink;
        if (mark.Node.Active != shown) mark.Node.Active = shown;
    }

    /// <summary>
    /// Ends the focus without telling Finished, which is what disabling the field does.
    /// </summary>
    private void Drop()
    {
        if (!HasFocus) return;
        Keys.Field = null;
        Pointer.WentDown -= Leave;
        Show();
    }

    private void Leave(PointerEvent press)
    {
        // A press on the field itself or on a node below it keeps the focus; one that hits nothing
        // ends it.
        if (press.Target is not { } target || target != Node && !target.IsBelow(Node)) Finish();
    }

    internal void Type(string typed)
    {
        var clean = new StringBuilder();
        foreach (var letter in typed)
            if (!char.IsControl(letter)) clean.Append(letter);
        // With a limit of 10 and 8 characters present, 2 of 5 typed ones fit. If the second is the
        // first half of a pair, it goes too, since half a letter is no valid text.
        var left = Limit > 0 ? Math.Max(0, Limit - text.Length) : clean.Length;
        if (clean.Length > left) clean.Length = left > 0 && char.IsHighSurrogate(clean[left - 1]) ? left - 1 : left;
        Edit(text.Insert(caret, clean.ToString()), caret + clean.Length);
    }

    internal void Press(string key)
    {
        switch (key)
        {
            // Listeners of Finished run before those of Submitted.
            case "Return" or "Keypad Enter": Finish(); Submitted.Run(); break;
            case "Escape": Finish(); break;
            // Focus on the next field finishes this one; without a next field the focus stays
            // here.
            case "Tab": Next?.Focus(); break;
            // With the caret at 3 behind a letter of two characters, Before gives 1 and both are
            // removed.
            case "Backspace" when caret > 0: Edit(text.Remove(Before(caret), caret - Before(caret)), Before(caret)); break;
            case "Delete" when caret < text.Length: Edit(text.Remove(caret, After(caret) - caret), caret); break;
            case "Left": Edit(text, Before(caret)); break;
            case "Right": Edit(text, After(caret)); break;
            case "Home": Edit(text, 0); break;
            case "End": Edit(text, text.Length); break;
            case "Ctrl+V": Type(Host.Device.Clipboard); break;
        }
    }

    /// <summary>
    /// Caret moves come here too, with the text unchanged: they restart the blinking but do not
    /// raise Changed. All fields are set before listeners run, so these see the new state.
    /// </summary>
    private void Edit(string now, int place)
    {
        var changed = now != text;
        (text, caret, typedAt) = (now, place, Time.RealNow);
        Show();
        if (changed) Changed.Run(text);
    }

    // A letter outside the basic plane is two characters.
    private int Before(int at) => at <= 0 ? 0 : at > 1 && char.IsLowSurrogate(text[at - 1]) ? at - 2 : at - 1;

    private int After(int at) => at >= text.Length ? text.Length : char.IsHighSurrogate(text[at]) && at + 1 < text.Length ? at + 2 : at + 1;

    /// <summary>
    /// Cuts to the limit without splitting a pair: with a limit of 5 and the first half of a pair
    /// in fifth place, 4 characters remain.
    /// </summary>
    private string Cut(string value)
    {
        if (Limit <= 0 || value.Length <= Limit) return value;
        return value[..(char.IsHighSurrogate(value[Limit - 1]) ? Limit - 1 : Limit)];
    }

    private void Show()
    {
        // Awake calls this again, so earlier changes show up then.
        if (!isAwake) return;
        if (Placeholder) Placeholder.Active = text.Length == 0 && !HasFocus;
        if (!Label) return;
        // One dot for each character, not each letter, so that the caret's index fits the dots as
        // well as the text.
        Label.Text = Secret ? new string('•', text.Length) : text;
        if (HasFocus && !mark)
        {
            // A copy of a field has its caret already.
            mark = (Label.Node.TryFind("Caret") ?? new GameObject("Caret", Label.Node)).GetOrAdd<Image>();
            mark.Color = TextStyleColor();
        }
        if (!mark) return;
        mark.Node.Active = HasFocus;
        // The label must have its new text by now, because it is asked where the caret stands.
        var (x, height) = Label.CaretAt(caret);
        mark.Node.Size = new Vector2(2.5f, height);
        mark.Node.Position = new Vector2(x, 0);
    }

    private Color TextStyleColor() => Drawing.TextStyle.Get(Label!.Style).Top;
}
