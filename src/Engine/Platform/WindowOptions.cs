namespace Engine.Platform;

/// <summary>How the window opens.</summary>
public sealed record WindowOptions
{
    /// <summary>Text in the title bar.</summary>
    public string Title { get; init; } = "";

    /// <summary>Size in window units; smaller when the screen is.</summary>
    public (int Width, int Height) Size { get; init; } = (1334, 750);

    /// <summary>Fills the screen.</summary>
    public bool Fullscreen { get; init; }

    /// <summary>Resource name of the picture in the task bar.</summary>
    public string Icon { get; init; } = "brand/app-icon";
}
