namespace Engine.UI;

/// <summary>A line of text that the player types.</summary>
public sealed class InputField : Component
{
    /// <summary>The text changed.</summary>
    public event Action<string>? Changed;

    /// <summary>The player finished: Return or a tap elsewhere.</summary>
    public event Action<string>? Finished;

    /// <summary>The text.</summary>
    public string Text { get; set; } = "";

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public GameObject? Placeholder { get; set; }

    /// <summary>Longest text; 0 is any.</summary>
    public int Limit { get; set; }

    /// <summary>True while typing goes here.</summary>
    public bool HasFocus { get; private set; }

    /// <summary>Takes the keyboard.</summary>
    public void Focus() => HasFocus = true;

    private void Tell() { Changed?.Invoke(Text); Finished?.Invoke(Text); }
}
