using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The decoded pixels of one file. They are dropped when they were not used for long.</summary>
internal sealed class Decoded
{
    private static readonly List<Decoded> All = [];

    // Counts the calls of DropOld.
    private static long round;

    private readonly Task<SKImage>? task;
    private SKImage? image;
    private long lastTaken = round;

    /// <summary>Decodes a sprite's picture.</summary>
    /// <param name="sprite">The sprite.</param>
    /// <param name="twice">The largest picture, about two pixels a unit; else one pixel a unit.</param>
    /// <param name="ahead">On another thread.</param>
    public Decoded(Sprite sprite, bool twice, bool ahead)
    {
        if (ahead)
            task = Task.Run(() => Read(sprite, twice));
        else
            image = Read(sprite, twice);
        All.Add(this);
    }

    public bool IsDropped { get; private set; }

    /// <summary>The pixels; waits when they are still being decoded.</summary>
    public SKImage Take()
    {
        lastTaken = round;
        image ??= task!.GetAwaiter().GetResult();
        return image;
    }

    public void Drop()
    {
        if (IsDropped)
            return;
        IsDropped = true;
        All.Remove(this);
        if (task is not null)
            task.ContinueWith(static done => Free(done.Result), TaskScheduler.Default);
        else
            Free(image);
    }

    /// <summary>Called now and then: drops what was not taken since the call before the last.</summary>
    public static void DropOld()
    {
        round++;
        for (var i = All.Count - 1; i >= 0; i--)
            if (All[i].lastTaken < round - 1)
                All[i].Drop();
    }

    /// <summary>Drops all: what is drawn again is decoded again.</summary>
    public static void DropAll()
    {
        for (var i = All.Count - 1; i >= 0; i--)
            All[i].Drop();
    }

    private static void Free(SKImage? image)
    {
        if (image != Sprites.StandInPicture)
            image?.Dispose();
    }

    // Large sprites have one file, which the decoder shrinks where less is wanted.
    private static SKImage Read(Sprite sprite, bool twice)
    {
        var ending = twice && File.Exists(sprite.File + "@2.webp") ? "@2.webp" : ".webp";
        var path = sprite.File + ending;
        try
        {
            using var codec = SKCodec.Create(path);
            if (codec is not null)
            {
                var info = codec.Info.WithAlphaType(codec.Info.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
                if (!twice)
                    info = info.WithSize(
                        Math.Min(info.Width, (int)MathF.Ceiling(sprite.Size.X)),
                        Math.Min(info.Height, (int)MathF.Ceiling(sprite.Size.Y))
                    );
                using var pixels = SKBitmap.Decode(codec, info);
                pixels?.SetImmutable();
                if (pixels is not null)
                    return SKImage.FromBitmap(pixels);
            }
            Log.Warning($"The picture '{path}' is missing or damaged");
        }
        catch (IOException error)
        {
            Log.Warning($"The picture '{path}' cannot be read: {error.Message}");
        }
        return Sprites.StandInPicture;
    }
}
