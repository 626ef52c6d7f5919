namespace Engine.UI;

/// <summary>Arranges the active children in a row.</summary>
public sealed class HorizontalLayout() : LineLayout(0);
