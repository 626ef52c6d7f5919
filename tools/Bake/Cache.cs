namespace Bake;

/// <summary>
/// The baked sprites of this machine, by the checksum of their content, for every checkout and for several builds at once.
/// </summary>
/// <remarks>It only saves time: where it cannot be read or written, the sprite is baked.</remarks>
internal sealed class Cache(string folder)
{
    private static readonly TimeSpan KeptUnused = TimeSpan.FromDays(30);

    public static string UsualFolder =>
        Environment.GetEnvironmentVariable("SPRITE_CACHE") is { Length: > 0 } chosen
            ? chosen
            : Path.Combine(UserCaches, "pelican-peaks-sprites");

    private static string UserCaches =>
        !OperatingSystem.IsLinux() ? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData)
        : Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } caches ? caches
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");

    /// <summary>
    /// The kept result, or a new one, which is kept. Null while another build is baking the same: ask again later.
    /// </summary>
    public Baked? TryGet(string mark, Func<Baked> bake)
    {
        var file = Path.Combine(folder, mark + ".baked");
        if (Read(file) is { } kept)
            return kept;

        // The system lets go of the claim when its holder dies.
        FileStream claim;
        try
        {
            Directory.CreateDirectory(folder);
            claim = new FileStream(file + ".lock", FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception e) when (Files.IsTrouble(e))
        {
            var isClaimedByOther = e is IOException && File.Exists(file + ".lock");
            return isClaimedByOther ? null : bake();
        }
        using (claim)
        {
            if (Read(file) is { } justBaked)
                return justBaked;
            var baked = bake();
            Write(file, baked);
            return baked;
        }
    }

    public void ForgetUnused()
    {
        try
        {
            foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*.baked*"))
                if (DateTime.UtcNow - file.LastWriteTimeUtc > KeptUnused)
                    file.Delete();
        }
        catch (Exception e) when (Files.IsTrouble(e))
        {
            // The next build tries again.
        }
    }

    private static Baked? Read(string file)
    {
        try
        {
            if (!File.Exists(file))
                return null;
            using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(file)));
            var measures = new float[Baked.MeasureCount];
            for (var i = 0; i < measures.Length; i++)
                measures[i] = reader.ReadSingle();
            var pictureLength = reader.ReadInt32();
            var twiceLength = reader.ReadInt32();
            var rest = reader.BaseStream.Length - reader.BaseStream.Position;
            if (pictureLength <= 0 || twiceLength < 0 || (long)pictureLength + twiceLength != rest)
                return null;
            // Marks it as used, for ForgetUnused.
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return new Baked(measures, reader.ReadBytes(pictureLength), reader.ReadBytes(twiceLength));
        }
        catch (Exception e) when (Files.IsTrouble(e))
        {
            return null;
        }
    }

    private static void Write(string file, Baked baked)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        foreach (var measure in baked.Measures)
            writer.Write(measure);
        writer.Write(baked.Picture.Length);
        writer.Write(baked.Twice.Length);
        writer.Write(baked.Picture);
        writer.Write(baked.Twice);
        try
        {
            Files.Replace(file, bytes.ToArray());
        }
        catch (Exception e) when (Files.IsTrouble(e))
        {
            // The next checkout bakes it again.
        }
    }
}
