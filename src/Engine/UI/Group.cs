namespace Engine.UI;

/// <summary>Fades, freezes or lets pointers through for a whole branch.</summary>
public sealed class Group : Component
{
    private float alpha = 1;

    /// <summary>Alpha over everything below.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value)
                return;
            alpha = value;
            Root.Changed();
        }
    }

    /// <summary>False: buttons and fields below do not react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False: pointers pass through the branch.</summary>
    public bool BlocksPointers { get; set; } = true;

    /// <summary>
    /// True for a screen over which windows open. Taps that go on where a window has just closed do not reach its buttons.
    /// </summary>
    public bool IsScreen { get; set; }
}
