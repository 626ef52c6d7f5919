using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The decoded pixels of one file. Those that nobody takes for long are dropped.</summary>
internal sealed class Decoded
{
    private static readonly List<Decoded> All = [];
    private static long round;

    private readonly Task<SKImage>? task;
    private SKImage? image;
    private long lastTaken = round;

    public Decoded(string file, bool twice, bool ahead)
    {
        var path = file + (twice ? "@2.webp" : ".webp");
        if (ahead) task = Task.Run(() => Read(path));
        else image = Read(path);
        All.Add(this);
    }

    public bool IsDropped { get; private set; }

    /// <summary>The pixels; waits when they are still being decoded.</summary>
    public SKImage Take()
    {
        lastTaken = round;
        return image ??= task!.GetAwaiter().GetResult();
    }

    public void Drop()
    {
        if (IsDropped) return;
        IsDropped = true;
        All.Remove(this);
        if (task is not null) task.ContinueWith(static done => Free(done.Result), TaskScheduler.Default);
        else Free(image);
    }

    /// <summary>Called now and then: drops what was not taken since the call before the last.</summary>
    public static void DropOld()
    {
        round++;
        for (var i = All.Count - 1; i >= 0; i--)
            if (All[i].lastTaken < round - 1) All[i].Drop();
    }

    private static void Free(SKImage? image)
    {
        if (image != Sprites.StandInPicture) image?.Dispose();
    }

    private static SKImage Read(string path)
    {
        try
        {
            using var packed = SKImage.FromEncodedData(path);
            if (packed is not null) return packed.ToRasterImage(true);
            Log.Warning($"The picture '{path}' is missing or damaged");
        }
        catch (IOException error)
        {
            Log.Warning($"The picture '{path}' cannot be read: {error.Message}");
        }
        return Sprites.StandInPicture;
    }
}
