using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A baked picture: its size in canvas units, where its drawing origin lies, and its nine-slice insets.</summary>
/// <remarks>The pixels are decoded when first needed, ahead of time after <see cref="Preload"/>, and forgotten when unused for
/// long.</remarks>
public sealed partial class Sprite
{
    // The sizes in which it can be drawn: half, once, twice (scenery: one and a half times). Half has no file of its own; it is made
    // of the one above.
    private const int Half = 0;
    private const int Once = 1;
    private const int Twice = 2;

    /// <summary>The name of a picture made at run time that was given none.</summary>
    internal const string Unnamed = "(picture)";

    // For each size: its place in the atlas with the pixels in a unit there, and what was read of its file.
    private readonly AtlasCell?[] cells = new AtlasCell?[3];
    private readonly Vector2[] scales = new Vector2[3];
    private readonly Decoded?[] decoded = new Decoded?[3];
    private SKImage? own;
    private Silhouette? silhouette;

    /// <summary>Never takes the large pictures: less memory, and softer edges in a large window.</summary>
    public static bool KeepsSmall { get; set; }

    /// <summary>Folder and name, as "icons/coin".</summary>
    public string Name { get; init; } = "";

    /// <summary>Size in canvas units.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Upper left corner of the picture in the coordinates it was drawn in (room and figure pieces).</summary>
    public Vector2 Origin { get; init; }

    /// <summary>Nine-slice insets: left, top, right, bottom; zero for a plain picture.</summary>
    public Vector4 Slice { get; init; }

    /// <summary>Path of the baked picture without its ending; null for one made at run time.</summary>
    internal string? File { get; init; }

    /// <summary>Width and height in pixels of a picture made at run time; of a baked one, its size.</summary>
    public Vector2 Pixels => own is null ? Size : new Vector2(own.Width, own.Height);

    /// <summary>True when the sprite is opaque everywhere; known once it was decoded.</summary>
    internal bool IsOpaque { get; private set; }

    internal SKImage Image => own ?? Decode(Once);

    /// <summary>A picture made at run time that soon changes: it is drawn as it is, never copied into the atlas.</summary>
    internal bool IsBrief { get; init; }

    /// <summary>Makes a sprite of a picture drawn or loaded at run time. The sprite owns the picture from now on.</summary>
    public static Sprite From(SKImage image, Vector2 size, Vector4 slice = default) => From(image, size, slice, isBrief: false);

    internal static Sprite From(SKImage image, Vector2 size, Vector4 slice, bool isBrief, string name = Unnamed) =>
        new()
        {
            Name = name,
            Size = size,
            Slice = slice,
            IsBrief = isBrief,
            IsOpaque = image.AlphaType == SKAlphaType.Opaque,
            own = image,
        };

    /// <summary>Makes a sprite of the bytes of a picture file, in its own size; null when they are none.</summary>
    public static Sprite? From(byte[] bytes, string name = Unnamed)
    {
        // A small file from outside can claim a size that fills the memory.
        const int LargestSide = 4096;
        using var packed = bytes.Length > 0 ? SKImage.FromEncodedData(bytes) : null;
        if (packed is not { Width: <= LargestSide, Height: <= LargestSide })
            return null;
        var picture = packed.ToRasterImage(true);
        return picture is null
            ? null
            : From(picture, new Vector2(picture.Width, picture.Height), slice: default, isBrief: false, name);
    }

    /// <summary>
    /// Decodes on another thread, so that the first picture with this sprite need not wait; for one that is shown larger or smaller
    /// than it is, say how much.
    /// </summary>
    public void Preload(float scale = 1) => PreloadFor(Screen.PixelsPerUnit * scale);

    /// <summary>True where the picture is solid; the place is a share of its size, from the upper left.</summary>
    public bool IsSolidAt(Vector2 share)
    {
        if (File is null)
            return true;
        silhouette ??= new Silhouette(File + ".webp", Size);
        return silhouette.Has(share);
    }

    /// <summary>Decodes ahead for this many pixels a unit.</summary>
    internal void PreloadFor(float pixels)
    {
        var level = LevelFor(pixels);
        if (File is null || IsReady(level))
            return;
        level = Math.Max(Once, level);
        if (decoded[level] is null or { IsDropped: true })
            decoded[level] = new Decoded(this, level == Twice, ahead: true);
    }

    /// <summary>Frees the pixels of a picture made at run time. A baked sprite comes back when it is drawn again.</summary>
    public void Release()
    {
        own?.Dispose();
        own = null;
        for (var level = Half; level <= Twice; level++)
        {
            cells[level]?.Free();
            Forget(level);
        }
    }

    /// <summary>Takes other pixels in place of those made at run time.</summary>
    internal void Replace(SKImage image)
    {
        Release();
        own = image;
    }

    /// <summary>True when what grows or shrinks is already drawn with the pixels that it will have at rest.</summary>
    internal bool IsSharp(float scale) => File is null || LevelInMotion(scale) == LevelFor(scale);

    /// <summary>The pixels nearest above the wanted scale. While something grows or shrinks, those at hand do.</summary>
    internal Patch Take(Atlas? atlas, float scale, bool still)
    {
        if (own is not null)
            return atlas is null || IsBrief ? Whole(own) : Share(atlas, own, scale);
        if (File is null)
            return Whole(Sprites.StandInPicture);
        if (atlas is null)
            return Whole(Decode(Math.Max(Once, LevelFor(scale))));

        var level = still ? LevelFor(scale) : LevelInMotion(scale);
        return IsReady(level) ? atlas.Use(cells[level]!, scales[level]) : Fill(atlas, level);
    }

    private bool IsReady(int level) => cells[level] is { IsGone: false };

    /// <summary>
    /// The level to draw with while a sprite grows or shrinks: one that is ready or decoded ahead, or else the level for its
    /// likely size at rest.
    /// </summary>
    private int LevelInMotion(float scale)
    {
        var wanted = LevelFor(scale);
        if (IsReady(wanted))
            return wanted;
        for (var level = Twice; level >= Once; level--)
            if (IsReady(level))
                return level;
        // The smallest picture must not be drawn much larger than it is.
        if (IsReady(Half) && scale < 0.7f)
            return Half;
        for (var level = Twice; level >= Once; level--)
            if (decoded[level] is { IsDropped: false })
                return level;
        return LevelFor(Math.Max(scale, Screen.PixelsPerUnit));
    }

    /// <summary>Pictures made in memory at run time join the others in the atlas, in half their size where that is enough.</summary>
    private Patch Share(Atlas atlas, SKImage image, float scale)
    {
        var pixels = new Vector2(image.Width, image.Height) / Size;
        var (level, shrink) = scale <= pixels.X / 2 ? (Half, 0.5f) : (Once, 1);
        if (!IsReady(level))
            cells[level] = atlas.Add(image, shrink);
        return atlas.Use(cells[level]!, pixels * shrink);
    }

    private Patch Fill(Atlas atlas, int level)
    {
        var from = Math.Max(Once, level);
        var image = Decode(from);
        var shrink = level == Half ? 0.5f : 1;
        var cell = atlas.Add(image, shrink);
        cells[level] = cell;
        scales[level] = new Vector2(image.Width, image.Height) / Size * shrink;
        Forget(from);
        return atlas.Use(cell, scales[level]);
    }

    private SKImage Decode(int level)
    {
        var picture = decoded[level];
        if (picture is null or { IsDropped: true })
        {
            picture = new Decoded(this, level == Twice, ahead: false);
            decoded[level] = picture;
        }
        var image = picture.Take();
        IsOpaque = image.AlphaType == SKAlphaType.Opaque;
        return image;
    }

    private void Forget(int level)
    {
        decoded[level]?.Drop();
        decoded[level] = null;
    }

    private static int LevelFor(float scale) =>
        scale <= 0.5f ? Half
        : scale <= 1.01f || KeepsSmall ? Once
        : Twice;

    private Patch Whole(SKImage image) =>
        new(image, new SKRect(0, 0, image.Width, image.Height), new Vector2(image.Width, image.Height) / Size);
}
