namespace Bake;

internal static class Files
{
    /// <summary>Replaces the file in one step, so that it is never half written, even when a build is stopped.</summary>
    public static void Replace(string file, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file + ".new", content);
        File.Move(file + ".new", file, overwrite: true);
    }

    public static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException;
}
