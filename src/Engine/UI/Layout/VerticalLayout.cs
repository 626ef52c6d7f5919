namespace Engine.UI;

/// <summary>Arranges the active children in a column, the first one on top.</summary>
public sealed class VerticalLayout() : LineLayout(1);
