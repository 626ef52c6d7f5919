namespace Engine.UI;

/// <summary>Where a filled picture begins.</summary>
public enum FillFrom
{
    /// <summary>Grows to the right.</summary>
    Left,

    /// <summary>Grows to the left.</summary>
    Right,

    /// <summary>Grows upwards.</summary>
    Bottom,

    /// <summary>Grows downwards.</summary>
    Top,

    /// <summary>Turns clockwise from the top.</summary>
    Clock,
}
