using Engine;

namespace Game.Tests.Config;

/// <summary>A resources folder of its own, with a log to read, until it is disposed.</summary>
internal sealed class ResourceFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("resources").FullName;
    private readonly Action<LogLevel, string>? log = Log.Sink;

    public ResourceFolder()
    {
        Log.Sink = (_, line) => Lines.Add(line);
        Resources.Use(folder);
    }

    public List<string> Lines { get; } = [];

    public void Write(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        Resources.Use(folder);
    }

    public void Dispose()
    {
        Log.Sink = log;
        Resources.Use();
        Directory.Delete(folder, recursive: true);
    }
}
