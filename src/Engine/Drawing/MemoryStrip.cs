using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Draws rows of a picture, two pixels at a time. Each is mixed of the four that lie about its place in the picture.</summary>
/// <remarks>
/// Only speed hangs on this class: wherever <see cref="MemoryPainter.CanDraw"/> says false, Skia draws the same picture. It cannot
/// leave its memory: every place in the picture is moved between <see cref="first"/> and <see cref="last"/>, and the pixels to draw
/// come as a span.
/// </remarks>
internal readonly unsafe ref struct MemoryStrip
{
    // Places in a picture are whole numbers: so many make a pixel.
    private const int Parts = 1 << 16;

    // Where a shuffle is to put a zero.
    private const byte None = 255;

    private readonly uint* picture;
    private readonly Vector128<int> toIndex;
    private readonly Vector128<int> first;
    private readonly Vector128<int> last;
    private readonly Vector2 step;
    private readonly Ink ink;

    /// <param name="picture">The texture.</param>
    /// <param name="part">Its pixels that may be used: others lie beside them.</param>
    /// <param name="step">The way in the picture from one pixel of the surface to the next.</param>
    /// <param name="ink">The colour.</param>
    public MemoryStrip(MemoryTexture picture, SKRectI part, Vector2 step, in Ink ink)
    {
        this.picture = (uint*)picture.Address;
        this.step = step;
        this.ink = ink;
        toIndex = Two(1, picture.Row);
        first = Two(part.Left * Parts, part.Top * Parts);
        // Just before the last pixel, because each is mixed with the next.
        last = Two((part.Right - 1) * Parts - 1, (part.Bottom - 1) * Parts - 1);
    }

    /// <summary>Draws these pixels of the surface; the first shows what lies at this place in the picture.</summary>
    // Without the attribute the first calls would take a hundred times as long.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(Span<uint> pixels, Vector2 place)
    {
        var isPlain = ink.IsPlain;
        var start = (place - new Vector2(0.5f)) * Parts;
        var next = start + step * Parts;
        var places = Vector128.Create((int)start.X, (int)start.Y, (int)next.X, (int)next.Y);
        var way = Two((int)(step.X * 2 * Parts), (int)(step.Y * 2 * Parts));
        for (var i = 0; i < pixels.Length; i += 2, places += way)
        {
            var colors = Read(Vector128.Min(Vector128.Max(places, first), last));
            if (!isPlain)
                colors = (ink.IsShape ? AlphaOf(colors) : colors) * ink.Share >>> 8;
            if (colors == Vector128<ushort>.Zero)
                continue;
            if (i == pixels.Length - 1)
            {
                pixels[i] = (uint)Pack(Over(colors, pixels[i]));
                return;
            }
            ref var both = ref Unsafe.As<uint, ulong>(ref pixels[i]);
            // Two opaque pixels hide what lies behind.
            if (isPlain && colors.AsUInt64() >>> 48 == Vector128.Create(255UL))
                both = Pack(colors);
            else
                both = Pack(Over(colors, both));
        }
    }

    /// <summary>The colours at two places.</summary>
    /// <remarks>
    /// What it works out for both at once, with x and y for how far a place lies on the way to the next pixel, in 256ths:
    /// <code>
    /// left   = (upperLeft  * (256 - y) + lowerLeft  * y) / 256
    /// right  = (upperRight * (256 - y) + lowerRight * y) / 256
    /// colour = (left * (256 - x) + right * x) / 256
    /// </code>
    /// </remarks>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector128<ushort> Read(Vector128<int> places)
    {
        // Each place is an x and a y. The whole pixels in x and so many rows as in y add up to the number of its pixel.
        var index = (places >> 16) * toIndex;
        index += Vector128.Shuffle(index, Vector128.Create(1, 0, 3, 2));
        var a = picture + index[0];
        var b = picture + index[2];
        var row = toIndex[1];
        // Soft pictures are mostly empty.
        if ((*(ulong*)a | *(ulong*)b | *(ulong*)(a + row) | *(ulong*)(b + row)) == 0)
            return Vector128<ushort>.Zero;
        var upper = Both(a, b);
        var lower = Both(a + row, b + row);
        var down = Vector256.Shuffle(Vector256.Create(places, places).AsByte(), WaysDown).AsUInt16();
        var half = Vector256.Create((ushort)128);
        var mixed = (upper * (Vector256.Create(Ink.Whole) - down) + lower * down + half) >>> 8;
        // So far the left and the right pixel of each place lie together. Now both left ones come first.
        mixed = Vector256.Shuffle(mixed.AsUInt64(), Vector256.Create(0UL, 2, 1, 3)).AsUInt16();
        var left = mixed.GetLower();
        var right = mixed.GetUpper();
        var across = Vector128.Shuffle(places.AsByte(), WaysAcross).AsUInt16();
        return (left * (Vector128.Create(Ink.Whole) - across) + right * across + half.GetLower()) >>> 8;
    }

    // How far each place lies on the way to the next pixel, in 256ths, is the second byte of its number. The bytes of two places are
    // x 0 to 3, y 4 to 7, x 8 to 11, y 12 to 15. Each is taken four times, once for each colour, and None makes it a whole number.
    private static Vector128<byte> WaysAcross
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => Vector128.Create(1, None, 1, None, 1, None, 1, None, 9, None, 9, None, 9, None, 9, None);
    }

    // The same for both pixels of a row. The second half repeats the places, so that 13 is found at 29.
    private static Vector256<byte> WaysDown
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get =>
            Vector256.Create(
                Vector128.Create(5, None, 5, None, 5, None, 5, None, 5, None, 5, None, 5, None, 5, None),
                Vector128.Create(29, None, 29, None, 29, None, 29, None, 29, None, 29, None, 29, None, 29, None)
            );
    }

    /// <summary>The pixel at each place and the one to its right, a number for each colour.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<ushort> Both(uint* a, uint* b) =>
        Vector256.WidenLower(Vector128.Create(*(ulong*)a, *(ulong*)b).AsByte().ToVector256Unsafe());

    /// <summary>Puts two pixels over two others.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector128<ushort> Over(Vector128<ushort> colors, ulong under)
    {
        var behind = Vector128.WidenLower(Vector128.CreateScalar(under).AsByte());
        return ink.IsLight
            ? Vector128.Min(colors + behind, Vector128.Create((ushort)255))
            : colors + (behind * (Vector128.Create(Ink.Whole) - AlphaOf(colors)) >>> 8);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<ushort> AlphaOf(Vector128<ushort> colors) =>
        Vector128.Shuffle(colors, Vector128.Create((ushort)3, 3, 3, 3, 7, 7, 7, 7));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ulong Pack(Vector128<ushort> colors) => Vector128.Narrow(colors, colors).AsUInt64().ToScalar();

    private static Vector128<int> Two(int x, int y) => Vector128.Create(x, y, x, y);
}
