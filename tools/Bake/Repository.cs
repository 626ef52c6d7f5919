namespace Bake;

/// <summary>The repository in which this tool was built. Tools that use the engine ask its <c>Resources.Folder</c>.</summary>
internal static class Repository
{
    public static string Resources { get; } = FindResources();

    private static string FindResources()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var resources = Path.Combine(folder.FullName, "resources");
            if (Directory.Exists(Path.Combine(resources, "sprites")))
                return resources;
        }
        throw new DirectoryNotFoundException("There is no resources folder above this program.");
    }
}
