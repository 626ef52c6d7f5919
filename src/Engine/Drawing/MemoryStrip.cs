using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Draws rows of a picture, four pixels at a time. Each is mixed of the four that lie about its place in the picture.</summary>
/// <remarks>
/// Only speed hangs on this class: wherever <see cref="MemoryPainter.CanDraw"/> says false, Skia draws the same picture. It cannot
/// leave its memory: every place in the picture is moved between <see cref="first"/> and <see cref="last"/>, and the pixels to draw
/// come as a span.
/// </remarks>
internal readonly unsafe ref struct MemoryStrip
{
    // Places in a picture are whole numbers, and this many make a pixel.
    private const int Parts = 1 << 16;

    // Pixels that are drawn together.
    private const int Few = 4;

    private readonly uint* picture;
    private readonly int row;
    private readonly SKPointI first;
    private readonly SKPointI last;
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
        row = picture.Row;
        first = new SKPointI(part.Left * Parts, part.Top * Parts);
        // Just before the last pixel, because each is mixed with the next.
        last = new SKPointI((part.Right - 1) * Parts - 1, (part.Bottom - 1) * Parts - 1);
    }

    /// <summary>Draws these pixels of the surface; the first shows what lies at this place in the picture.</summary>
    // Without the attribute the first calls would take a hundred times as long.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(Span<uint> pixels, Vector2 place)
    {
        var isPlain = ink.IsPlain;
        var start = (place - new Vector2(0.5f)) * Parts;
        var way = step * Parts;
        var order = Vector128.Create(0f, 1, 2, 3);
        var x = Vector128.ConvertToInt32(Vector128.Create(start.X) + order * way.X);
        var y = Vector128.ConvertToInt32(Vector128.Create(start.Y) + order * way.Y);
        var wayX = Vector128.Create((int)(way.X * Few));
        var wayY = Vector128.Create((int)(way.Y * Few));
        for (; pixels.Length >= Few; pixels = pixels[Few..], x += wayX, y += wayY)
        {
            var colors = Read(x, y);
            if (colors == Vector256<ushort>.Zero)
                continue;
            ref var few = ref All(pixels);
            // Opaque pixels hide what lies behind.
            if (isPlain && colors.AsUInt64() >>> 48 == Vector256.Create(255UL))
                few = Pack(colors);
            else
                few = Over(isPlain ? colors : Inked(colors), few);
        }
        if (pixels.IsEmpty)
            return;
        // The last ones are drawn elsewhere, since what lies behind them is not theirs.
        Span<uint> rest = stackalloc uint[Few];
        pixels.CopyTo(rest);
        All(rest) = Over(Inked(Read(x, y)), All(rest));
        rest[..pixels.Length].CopyTo(pixels);
    }

    /// <summary>The colours at four places.</summary>
    /// <remarks>
    /// What it works out for all at once, with x and y for how far a place lies on the way to the next pixel, in 64ths:
    /// <code>
    /// upper  = upperLeft * (64 - x) + upperRight * x
    /// lower  = lowerLeft * (64 - x) + lowerRight * x
    /// colour = (upper + (lower - upper) * y / 64) / 64
    /// </code>
    /// </remarks>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector256<ushort> Read(Vector128<int> x, Vector128<int> y)
    {
        x = Vector128.Min(Vector128.Max(x, Vector128.Create(first.X)), Vector128.Create(last.X));
        y = Vector128.Min(Vector128.Max(y, Vector128.Create(first.Y)), Vector128.Create(last.Y));
        var index = (y >> 16) * row + (x >> 16);
        var a = picture + index[0];
        var b = picture + index[1];
        var c = picture + index[2];
        var d = picture + index[3];
        // Each with the pixel to its right.
        var upper = Vector256.Create(*(ulong*)a, *(ulong*)b, *(ulong*)c, *(ulong*)d);
        var lower = Vector256.Create(*(ulong*)(a + row), *(ulong*)(b + row), *(ulong*)(c + row), *(ulong*)(d + row));
        // Soft pictures are mostly empty.
        if ((upper | lower) == Vector256<ulong>.Zero)
            return Vector256<ushort>.Zero;
        // The bytes of each number are 64 - x, x, and two for y, where 1 << 15 is the whole way.
        var across = x >> 10 & Vector128.Create(63);
        var down = y >> 10 & Vector128.Create(63);
        var ways = Vector128.Create(64) - across | across << 8 | down << 25;
        var both = Vector256.Create(ways, ways).AsByte();
        var toRight = Avx2.Shuffle(both, EachFourTimes(0)).AsSByte();
        var toLower = Avx2.Shuffle(both, EachFourTimes(2)).AsInt16();
        var above = Avx2.MultiplyAddAdjacent(Avx2.Shuffle(upper.AsByte(), LeftBesideRight), toRight);
        var below = Avx2.MultiplyAddAdjacent(Avx2.Shuffle(lower.AsByte(), LeftBesideRight), toRight);
        var mixed = above + Avx2.MultiplyHighRoundScale(below - above, toLower);
        return (mixed + Vector256.Create((short)32)).AsUInt16() >>> 6;
    }

    // The two pixels of a place, colour by colour.
    private static Vector256<byte> LeftBesideRight
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            var two = Vector128.Create((byte)0, 4, 1, 5, 2, 6, 3, 7, 8, 12, 9, 13, 10, 14, 11, 15);
            return Vector256.Create(two, two);
        }
    }

    // Of four numbers, two bytes each, once for every colour. Shuffling doesn't cross the middle, so the numbers lie on either side.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<byte> EachFourTimes(byte at)
    {
        var two = Vector128.Create((byte)0, 1, 0, 1, 0, 1, 0, 1, 4, 5, 4, 5, 4, 5, 4, 5) + Vector128.Create(at);
        return Vector256.Create(two, two + Vector128.Create((byte)8));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector256<ushort> Inked(Vector256<ushort> colors) =>
        (ink.IsShape ? AlphaOf(colors) : colors) * Vector256.Create(ink.Share, ink.Share) >>> 8;

    /// <summary>Puts pixels over others.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector128<byte> Over(Vector256<ushort> colors, Vector128<byte> under)
    {
        var behind = Avx2.ConvertToVector256Int16(under).AsUInt16();
        if (!ink.IsLight)
            behind = behind * (Vector256.Create(Ink.Whole) - AlphaOf(colors)) >>> 8;
        return Pack(colors + behind);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<ushort> AlphaOf(Vector256<ushort> colors)
    {
        // The last of each four.
        const byte Last = 0xFF;
        return Avx2.ShuffleHigh(Avx2.ShuffleLow(colors, Last), Last);
    }

    /// <summary>Makes bytes of the numbers: too much light becomes white.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<byte> Pack(Vector256<ushort> colors) =>
        Sse2.PackUnsignedSaturate(colors.GetLower().AsInt16(), colors.GetUpper().AsInt16());

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ref Vector128<byte> All(Span<uint> few) =>
        ref Unsafe.As<uint, Vector128<byte>>(ref MemoryMarshal.GetReference(few));
}
