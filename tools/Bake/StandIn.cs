using SkiaSharp;

namespace Bake;

/// <summary>Replaces a picture that cannot be drawn: a checked tile that is easily noticed.</summary>
internal static class StandIn
{
    public const int Size = 96;

    public static void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF9A58DF) };
        canvas.DrawRoundRect(2, 2, Size - 4, Size - 4, 14, 14, paint);
        paint.Color = new SKColor(0xFFFFE154);
        for (var y = 0; y < 3; y++)
        for (var x = y % 2; x < 3; x += 2)
            canvas.DrawRect(12 + x * 24, 12 + y * 24, 24, 24, paint);
    }
}
