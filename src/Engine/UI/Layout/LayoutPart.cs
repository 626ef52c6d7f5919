namespace Engine.UI;

/// <summary>What arranges its node or the children of that: each change of it is followed by a new arrangement.</summary>
public abstract class LayoutPart : Component
{
    /// <inheritdoc/>
    protected override void OnEnable() => Node.MarkLayout();

    /// <summary>Sets a property's field; a new value is arranged.</summary>
    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Node?.MarkLayout();
    }
}
