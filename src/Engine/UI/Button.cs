namespace Engine.UI;

/// <summary>Something to tap: sinks a little while pressed, clicks once.</summary>
public sealed class Button : Component
{
    /// <summary>It was clicked.</summary>
    public event Action? Clicked;

    /// <summary>False: greyed out and silent.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Sound of a click; "" is silent.</summary>
    public string Sound { get; set; } = "sfx_ui_Common_ClickButton";

    /// <summary>Clicks by code, if it is interactable.</summary>
    public void Click() { if (Interactable) Clicked?.Invoke(); }

    /// <summary>Replaces all listeners by one.</summary>
    public void OnClick(Action action) => Clicked = action;
}
