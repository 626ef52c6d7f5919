/*
 * Keeps a folder of WebP pictures and its index in step with a tree of SVG files. Run locks the
 * output folder, compares the mark of each file with the one in the index, and hands only new or
 * changed files to BakeAll, which works in parallel and goes through the shared cache. Pictures of
 * vanished sprites are then deleted, and the index is written after the pictures it lists.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Bake;

/// <summary>Turns a folder of SVG files into WebP pictures, with an index of all.</summary>
internal sealed class Baker(string sprites, string output, Cache cache)
{
    // Each holds up to 100 MB while it draws a backdrop.
    private const int MostAtOnce = 8;

    private readonly string indexFile = Path.Combine(output, "sprites.txt");
    /// <summary>
    /// Counts drawings begun here, not results found in the cache. Several threads raise it, hence
    /// the Interlocked.
    /// </summary>
    private int drawn;

    /// <summary>
    /// Gives 0 even when a sprite is broken: that costs a warning and the picture of StandIn, not
    /// the build.
    /// </summary>
    public int Run()
    {
        Directory.CreateDirectory(output);
        // Must come before ReadIndex, so that a build that waited reads the index the other one
        // left.
        using var alone = WaitForOthers();
        var known = ReadIndex();
        var all = new List<Sprite>();
        var changed = new List<Source>();
        foreach (var source in Directory.GetFiles(sprites, "*.svg", SearchOption.AllDirectories).Select(ReadSource))
        {
            // A picture that was deleted is baked again even though its mark still fits.
            if (known.TryGetValue(source.Name, out var old) && old.Mark == source.Mark && File.Exists(PictureFile(old.Name)))
                all.Add(old);
            else
                changed.Add(source);
        }
        all.AddRange(BakeAll(changed));
        // Threads finish in any order; sorting by ordinal gives the same index on every run and in
        // every culture.
        all.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));

        foreach (var gone in known.Keys.Except(all.Select(s => s.Name)))
        foreach (var file in new[] { PictureFile(gone), TwiceFile(gone) }.Where(File.Exists))
            File.Delete(file);
        // If a run stops before this, the old index still holds the old marks, and the next run
        // takes up the changed files again.
        Files.Replace(indexFile, Encoding.UTF8.GetBytes(string.Concat(all.Select(s => s.ToLine() + "\n"))));
        // An old index makes the next build come here again, which repeats the warning until the file is mended.
        if (all.Exists(s => s.Mark == Sprite.Broken))
            File.SetLastWriteTimeUtc(indexFile, DateTime.UnixEpoch);
        // With 10 changed and 7 drawn, 3 came from the cache. A broken sprite counts as drawn,
        // since the count goes up before the drawing fails.
        if (changed.Count > 0)
            Console.WriteLine($"Baked {drawn} of {all.Count} sprites, took {changed.Count - drawn} from the cache");
        // The cache grows only when something was drawn, so only then is it cleared out.
        if (drawn > 0)
            cache.ForgetUnused();
        return 0;
    }

    private string PictureFile(string name) => Path.Combine(output, name + ".webp");

    private string TwiceFile(string name) => Path.Combine(output, name + "@2.webp");

    private Source ReadSource(string file)
    {
        var content = Includes.Read(sprites, file);
        // The recipe is hashed with the content, so a new scale, quality or library version
        // changes every mark. The 24 hex digits kept are 96 bits.
        var mark = Convert.ToHexStringLower(SHA256.HashData([.. Encoding.UTF8.GetBytes(Baked.Recipe), .. content]))[..24];
        return new Source(SpriteSource.NameOf(sprites, file), file, content, mark);
    }

    /// <summary>Two builds may start at once; the second waits and then finds nothing to do.</summary>
    private FileStream WaitForOthers()
    {
        while (true)
        {
            try
            {
                // The claim lies in the open stream and not in the file, which stays behind when
                // Run disposes the stream.
                return new FileStream(Path.Combine(output, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
        }
    }

    /// <summary>
    /// Lines that FromLine turns into null are dropped, so their sprites count as new.
    /// </summary>
    private Dictionary<string, Sprite> ReadIndex() =>
        !File.Exists(indexFile)
            ? []
            : File.ReadLines(indexFile).Select(Sprite.FromLine).OfType<Sprite>().ToDictionary(s => s.Name);

    /// <summary>Sprites that another build is baking now wait for the next round, so that builds share the work.</summary>
    private ConcurrentBag<Sprite> BakeAll(IReadOnlyCollection<Source> waiting)
    {
        var baked = new ConcurrentBag<Sprite>();
        var progress = new Progress(waiting.Count);
        var options = new ParallelOptions { MaxDegreeOfParallelism = Math.Min(Environment.ProcessorCount, MostAtOnce) };
        while (true)
        {
            var later = new ConcurrentBag<Source>();
            // Length stands for drawing time. A long file begun last would keep one thread busy
            // while the others idle; without buffering, each thread takes just one file at a time.
            var longestFirst = waiting.OrderByDescending(s => s.Content.Length);
            Parallel.ForEach(Partitioner.Create(longestFirst, EnumerablePartitionerOptions.NoBuffering), options, source =>
            {
                if (TryBake(source) is not { } sprite)
                {
                    later.Add(source);
                    return;
                }
                baked.Add(sprite);
                progress.Step();
            });
            if (later.IsEmpty)
                return baked;
            // Only the sprites left over go into the next round; by then the other build may have
            // put them in the cache.
            waiting = later;
            Thread.Sleep(100);
        }
    }

    private Sprite? TryBake(Source source)
    {
        try
        {
            // Null means that the mark is claimed. Two files of equal content in this build can
            // meet that too: the second waits a round and takes the result of the first.
            var baked = cache.TryGet(source.Mark, () =>
            {
                Interlocked.Increment(ref drawn);
                return Baked.From(source.Content);
            });
            return baked is null ? null : Save(source.Name, baked, source.Mark);
        }
        catch (Exception e) when (!Files.IsTrouble(e))
        {
            var line = (e as BrokenSpriteException)?.Line ?? 1;
            Console.WriteLine($"{Path.GetFullPath(source.File)}({line}): warning SPRITE: {e.Message.ReplaceLineEndings(" ")}");
            // Drawn directly and saved under the Broken mark, so the cache never holds it under
            // the checksum of the faulty file.
            return Save(source.Name, Baked.From([StandIn.Size, StandIn.Size, 0, 0, 0, 0, 0, 0], StandIn.Draw), Sprite.Broken);
        }
    }

    private Sprite Save(string name, Baked baked, string mark)
    {
        // A sprite that is no longer exact must lose its double-size picture, or an outdated one
        // would stay beside the new.
        if (baked.Twice.Length > 0)
            Files.Replace(TwiceFile(name), baked.Twice);
        else if (File.Exists(TwiceFile(name)))
            File.Delete(TwiceFile(name));
        Files.Replace(PictureFile(name), baked.Picture);
        return new Sprite(name, baked.Measures, mark);
    }

    private sealed record Source(string Name, string File, byte[] Content, string Mark);
}
