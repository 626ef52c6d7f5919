namespace Engine.Tests;

/// <summary>Resources of a test's own: from the first file on, the game reads these and no others, until they are disposed.</summary>
public class OwnResources : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("resources").FullName;

    public void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    public void Write(string path, byte[] content)
    {
        var file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
        Resources.Use(Folder);
    }

    public virtual void Dispose()
    {
        Resources.Use();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
