namespace Engine.UI;

/// <summary>A value between two ends, set by dragging a knob, or shown as a progress bar without one.</summary>
public sealed class Slider : Component
{
    /// <summary>The value changed.</summary>
    public event Action<float>? Changed;

    /// <summary>Lower end.</summary>
    public float Min { get; set; }

    /// <summary>Upper end.</summary>
    public float Max { get; set; } = 1;

    /// <summary>Present value.</summary>
    public float Value { get; set; }

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set; }

    /// <summary>The part that grows with the value; its anchors are set.</summary>
    public GameObject? FillNode { get; set; }

    /// <summary>The part that is dragged.</summary>
    public GameObject? Knob { get; set; }

    /// <summary>False: only shows.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Sets the value without telling anybody.</summary>
    public void SetSilently(float value) => Value = value;

    private void Tell() => Changed?.Invoke(Value);
}
