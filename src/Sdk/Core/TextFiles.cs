namespace Sdk.Core;

/// <summary>Texts of the resources folder by path: no extension, any letter case, doubled slashes allowed.</summary>
public static class TextFiles
{
    private static readonly Lazy<Dictionary<string, string>> Index = new(List);

    /// <summary>Gives the text of a path, or null when there is none. The host can put its own source here.</summary>
    public static Func<string, string?> Read { get; set; } = FromFolder;

    /// <summary>The resources folder beside the program or, in development, in the repository above it.</summary>
    public static string? Folder { get; } = FindFolder();

    private static string? FromFolder(string path) =>
        Index.Value.TryGetValue(Clean(path), out var file) ? File.ReadAllText(file) : null;

    private static string Clean(string path) => string.Join('/', path.Split(['/', '\\'], StringSplitOptions.RemoveEmptyEntries));

    private static Dictionary<string, string> List()
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (Folder == null)
            return files;
        foreach (var file in Directory.EnumerateFiles(Folder, "*.json", SearchOption.AllDirectories))
            files[Clean(Path.ChangeExtension(Path.GetRelativePath(Folder, file), null))] = file;
        return files;
    }

    private static string? FindFolder()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
        {
            var resources = Path.Combine(folder, "resources");
            if (Directory.Exists(Path.Combine(resources, "Configs")))
                return resources;
        }
        return null;
    }
}
