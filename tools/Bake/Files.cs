namespace Bake;

static class Files
{
    /// <summary>Nobody ever sees half a file, even when a build is stopped.</summary>
    public static void Replace(string file, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file + ".new", content);
        File.Move(file + ".new", file, overwrite: true);
    }

    public static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException;
}
