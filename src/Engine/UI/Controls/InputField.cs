using Engine.Input;

namespace Engine.UI;

/// <summary>A line of text that the player types, selects, copies and pastes; a long one scrolls.</summary>
public sealed partial class InputField : Component
{
    private const double Blink = 0.5;

    private string text = "";

    // The text between the two is selected.
    private int caret;
    private int anchor;
    private double typedAt;
    private bool isAwake;

    /// <summary>The text changed, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>The field gave the keyboard back: after Return, Escape, a tap elsewhere, or for another field.</summary>
    public event Action<string>? Finished;

    /// <summary>The player pressed Return.</summary>
    public event Action? Submitted;

    /// <summary>The player pressed Escape.</summary>
    public event Action? Cancelled;

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (Limit > 0)
                value = Cut(value, Limit);
            if (text == value)
                return;
            text = value;
            caret = text.Length;
            anchor = text.Length;
            Show();
            if (isAwake)
                Changed.Run(text);
        }
    }

    /// <summary>The label that shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public GameObject? Placeholder { get; set; }

    /// <summary>Longest text; 0 is any.</summary>
    public int Limit { get; set; }

    /// <summary>Shows a dot for each letter.</summary>
    public bool Secret { get; set; }

    /// <summary>Taking the keyboard selects the whole text, so that typing replaces it.</summary>
    public bool SelectsAll { get; set; }

    /// <summary>The field that the Tab key leads to.</summary>
    public InputField? Next { get; set; }

    /// <summary>Reacts to the player.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>True while typing goes here.</summary>
    public bool HasFocus => Keys.Field == this;

    /// <summary>Takes the keyboard.</summary>
    public void Focus()
    {
        if (HasFocus || !IsRunning || !Interactable)
            return;
        Keys.Field?.Finish();
        Keys.Field = this;
        anchor = SelectsAll ? 0 : text.Length;
        caret = text.Length;
        Pointer.WentDown += Leave;
        Show();
    }

    /// <summary>Gives the keyboard back and tells <see cref="Finished"/>.</summary>
    public void Finish()
    {
        if (!HasFocus)
            return;
        LoseFocus();
        Finished.Run(text);
    }

    /// <inheritdoc/>
    protected override void Awake()
    {
        isAwake = true;
        if (Label)
        {
            Label.Rich = false;
            Label.Wrap = false;
        }
        Node.Listen().On(PointerKind.Click, Clicked).On(PointerKind.Drag, Dragged).Lifts = false;
        Show();
    }

    /// <inheritdoc/>
    protected override void OnDisable() => LoseFocus();

    /// <inheritdoc/>
    protected internal override void Update(float dt)
    {
        if (!mark)
            return;
        var shown = HasFocus && (Time.RealNow - typedAt) % (2 * Blink) < Blink;
        if (mark.Node.Active != shown)
            mark.Node.Active = shown;
    }

    private void LoseFocus()
    {
        if (!HasFocus)
            return;
        Keys.Field = null;
        Pointer.WentDown -= Leave;
        Show();
    }

    private void Leave(PointerEvent press)
    {
        var isInside = press.Target is { } target && (target == Node || target.IsBelow(Node));
        if (!isInside)
            Finish();
    }

    private static string Cut(string value, int length)
    {
        if (value.Length <= length)
            return value;
        // An emoji of two characters is kept whole or left out.
        if (length > 0 && char.IsHighSurrogate(value[length - 1]))
            length--;
        return value[..length];
    }
}
