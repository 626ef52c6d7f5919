using SkiaSharp;

namespace Engine.Drawing;

/// <summary>How a graphic stands in a picture. As long as all of this stays the same, it looks the same.</summary>
/// <param name="ToPixels">Its place.</param>
/// <param name="Bounds">Its size, in its own units.</param>
/// <param name="Alpha">Its own alpha and that of the groups above, as it is drawn: a slow change shows in few pictures.</param>
/// <param name="Grey">A button above does not react.</param>
/// <param name="Look">Its own number of changes.</param>
/// <param name="Cut">Stands for the masks above and how they lie.</param>
/// <param name="Area">The pixels that it can reach.</param>
internal readonly record struct Appearance(
    Matrix3x2 ToPixels,
    SKRect Bounds,
    byte Alpha,
    bool Grey,
    int Look,
    int Cut,
    SKRectI Area
);
