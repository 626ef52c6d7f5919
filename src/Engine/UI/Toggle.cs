namespace Engine.UI;

/// <summary>A switch with a picture for on and one for off.</summary>
public sealed class Toggle : Component
{
    /// <summary>It was switched, by the player or by code.</summary>
    public event Action<bool>? Changed;

    /// <summary>Its state.</summary>
    public bool IsOn { get; set; }

    /// <summary>Shown while on.</summary>
    public GameObject? OnNode { get; set; }

    /// <summary>Shown while off.</summary>
    public GameObject? OffNode { get; set; }

    /// <summary>Only one toggle of a group is on.</summary>
    public ToggleGroup? Group { get; set; }

    /// <summary>False: does not react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Sets the state without telling anybody.</summary>
    public void SetSilently(bool on) => IsOn = on;

    private void Tell() => Changed?.Invoke(IsOn);
}
