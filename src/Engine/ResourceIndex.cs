namespace Engine;

/// <summary>Finds every file below the resource folders by its path, in any letter case.</summary>
internal sealed class ResourceIndex
{
    private readonly Dictionary<string, string> files = new(4096, StringComparer.OrdinalIgnoreCase);

    // The index before any of its files were replaced; null for that index itself.
    private readonly ResourceIndex? shipped;

    /// <summary>A path that several folders have is taken from the first.</summary>
    public ResourceIndex(params string[] folders)
    {
        Folder = folders[0];
        foreach (var folder in folders)
        {
            if (!Directory.Exists(folder))
                continue;
            var start = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)).Length + 1;
            foreach (var file in Directory.EnumerateFiles(Path.GetFullPath(folder), "*", SearchOption.AllDirectories))
                files.TryAdd(file[start..].Replace('\\', '/'), file);
        }
    }

    /// <summary>
    /// A copy of an index in which other files replace some of its own. No path is removed, because the program needs every file
    /// that it came with.
    /// </summary>
    public ResourceIndex(ResourceIndex before, IReadOnlyList<KeyValuePair<string, string>> cover)
    {
        shipped = before.shipped ?? before;
        Folder = before.Folder;
        Cover = cover;
        files = new(shipped.files, StringComparer.OrdinalIgnoreCase);
        foreach (var (path, file) in cover)
            files[path] = file;
    }

    public string Folder { get; }

    public IReadOnlyList<KeyValuePair<string, string>> Cover { get; } = [];

    /// <summary>The shipped file of a path that another file replaces; else null.</summary>
    public string? FindCovered(string path, ReadOnlySpan<string> endings)
    {
        var file = shipped?.FindFile(path, endings);
        return file == FindFile(path, endings) ? null : file;
    }

    /// <summary>
    /// Looks next to the program, then in the folders above, so that a build in the repository finds the repository's resources.
    /// </summary>
    public static ResourceIndex Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var resources = Path.Combine(folder.FullName, "resources");
            if (Directory.Exists(resources))
                return new ResourceIndex(resources, Path.Combine(folder.FullName, "build"));
        }
        Log.Error("The folder 'resources' is missing: nothing can be loaded.");
        return new ResourceIndex(Path.Combine(AppContext.BaseDirectory, "resources"));
    }

    public string? FindFile(string path, ReadOnlySpan<string> endings)
    {
        path = Tidy(path);
        if (endings.IsEmpty)
            return files.GetValueOrDefault(path);
        foreach (var ending in endings)
            if (files.TryGetValue(path + ending, out var file))
                return file;
        return null;
    }

    public IEnumerable<string> FilesIn(string folder)
    {
        folder = Tidy(folder + "/");
        return files
            .Keys.Where(path => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase))
            .Order(StringComparer.OrdinalIgnoreCase);
    }

    internal static string Tidy(string path)
    {
        if (path.Contains('\\'))
            path = path.Replace('\\', '/');
        while (path.Contains("//", StringComparison.Ordinal))
            path = path.Replace("//", "/", StringComparison.Ordinal);
        return path.StartsWith('/') ? path[1..] : path;
    }
}
