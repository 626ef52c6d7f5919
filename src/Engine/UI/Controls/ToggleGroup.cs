namespace Engine.UI;

/// <summary>Keeps one of several toggles on, as with tabs.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>True: the last one can be switched off as well.</summary>
    public bool AllowNone { get; set; }

    public Toggle? Current { get; private set; }

    internal void Take(Toggle toggle)
    {
        var before = Current;
        Current = toggle;
        if (before && before != toggle)
            before.IsOn = false;
    }

    internal void Leave(Toggle toggle)
    {
        if (Current == toggle)
            Current = null;
    }
}
