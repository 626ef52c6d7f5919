using System.Collections.Concurrent;
using System.Security.Cryptography;
using SkiaSharp;

namespace Bake;

/// <summary>Turns a folder of SVG files into WebP pictures at one and two times their size, with an index of all.</summary>
sealed class Baker(string sprites, string output)
{
    // Counts up when the same SVG would give another picture than before, so that all are baked again.
    const string Version = "1";

    // Above this size a picture is scenery: soft, and quicker to load when a little is lost.
    const float SceneryArea = 500_000;

    readonly string indexFile = Path.Combine(output, "sprites.txt");

    public int Run()
    {
        Directory.CreateDirectory(output);
        using var alone = WaitForOthers();
        var known = ReadIndex();
        var files = Directory.GetFiles(sprites, "*.svg", SearchOption.AllDirectories);
        var baked = new ConcurrentBag<Sprite>();
        var changed = 0;
        Parallel.ForEach(
            Partitioner.Create(files.OrderByDescending(f => new FileInfo(f).Length), EnumerablePartitionerOptions.NoBuffering),
            file =>
            {
                var name = Path.GetRelativePath(sprites, file).Replace('\\', '/')[..^4];
                var content = File.ReadAllBytes(file);
                var hash = Version + "-" + Convert.ToHexStringLower(SHA256.HashData(content))[..16];
                if (known.TryGetValue(name, out var old) && old.Hash == hash && File.Exists(PictureFile(name, 2)))
                {
                    baked.Add(old);
                    return;
                }
                Interlocked.Increment(ref changed);
                baked.Add(Bake(name, file, content, hash));
            });

        var all = baked.OrderBy(s => s.Name, StringComparer.Ordinal).ToList();
        foreach (var gone in known.Keys.Except(all.Select(s => s.Name)))
            for (var scale = 1; scale <= 2; scale++)
                File.Delete(PictureFile(gone, scale));
        Replace(indexFile, stream =>
        {
            using var writer = new StreamWriter(stream);
            foreach (var sprite in all)
                writer.Write(sprite.ToLine() + "\n");
        });
        // An old index makes the next build come here again, which repeats the warning until the file is mended.
        if (all.Exists(s => s.Hash == Sprite.Broken))
            File.SetLastWriteTimeUtc(indexFile, DateTime.UnixEpoch);
        if (changed > 0)
            Console.WriteLine($"Baked {changed} of {all.Count} sprites");
        return 0;
    }

    string PictureFile(string name, int scale) => Path.Combine(output, name + (scale == 1 ? "" : "@2") + ".webp");

    /// <summary>Two builds may start at once; the second waits and then finds nothing to do.</summary>
    FileStream WaitForOthers()
    {
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(output, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
        }
    }

    Dictionary<string, Sprite> ReadIndex() => !File.Exists(indexFile)
        ? []
        : File.ReadLines(indexFile).Select(Sprite.FromLine).OfType<Sprite>().ToDictionary(s => s.Name);

    Sprite Bake(string name, string file, byte[] content, string hash)
    {
        try
        {
            using var source = new SpriteSource(content);
            Save(name, source.Width, source.Height, source.Draw);
            return new Sprite(name, source.Width, source.Height, source.X, source.Y, source.Slice, hash);
        }
        catch (Exception e) when (e is not IOException)
        {
            var line = (e as BrokenSpriteException)?.Line ?? 1;
            Console.WriteLine($"{Path.GetFullPath(file)}({line}): warning SPRITE: {e.Message.ReplaceLineEndings(" ")}");
            Save(name, StandIn.Size, StandIn.Size, StandIn.Draw);
            return new Sprite(name, StandIn.Size, StandIn.Size, 0, 0, new float[4], Sprite.Broken);
        }
    }

    void Save(string name, float width, float height, Action<SKCanvas> draw)
    {
        for (var scale = 1; scale <= 2; scale++)
        {
            var size = new SKSizeI((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale));
            using var bitmap = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(bitmap);
            canvas.Scale(scale);
            draw(canvas);
            canvas.Flush();
            using var pixels = bitmap.PeekPixels();
            var options = width * height < SceneryArea
                ? new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 60)
                : new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 92);
            Directory.CreateDirectory(Path.GetDirectoryName(PictureFile(name, scale))!);
            Replace(PictureFile(name, scale), stream => pixels.Encode(stream, options));
        }
    }

    /// <summary>The game never sees half a file, even when a build is stopped.</summary>
    static void Replace(string file, Action<Stream> write)
    {
        using (var stream = File.Create(file + ".new"))
            write(stream);
        File.Move(file + ".new", file, overwrite: true);
    }
}
