using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Letters that look alike, one sprite in the text, or the end of a line.</summary>
internal readonly record struct TextRun(
    int Start,
    int Length,
    SKTypeface Face,
    float Size,
    Color? Color,
    string Link,
    Sprite? Sprite,
    bool NewLine
);
