namespace Engine.Platform;

/// <summary>How the window opens.</summary>
public sealed record WindowOptions
{
    /// <summary>Text in the title bar.</summary>
    public string Title { get; init; } = "";

    /// <summary>Size in window units; smaller when the screen is.</summary>
    public (int Width, int Height) Size { get; init; } = (1334, 750);

    /// <summary>
    /// File that keeps size, place and full screen until the next start. It is preferred to <see cref="Size"/>. At the first
    /// start the window has the shape of that, and four fifths of the screen's height.
    /// </summary>
    public string? Memory { get; init; }

    /// <summary>Fills the screen.</summary>
    public bool Fullscreen { get; init; }

    /// <summary>Draws with OpenGL, or else in the window's own memory; null chooses what suits the machine.</summary>
    public bool? OpenGl { get; init; }

    /// <summary>File that tells the next start when OpenGL ran on the processor; null asks anew each time.</summary>
    public string? CardNote { get; init; }

    /// <summary>Resource name of the picture in the task bar.</summary>
    public string Icon { get; init; } = "brand/app-icon";
}
