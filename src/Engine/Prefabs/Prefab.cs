using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Prefabs;

/// <summary>Trees written as XML below "resources": one file, one tree.</summary>
public static class Prefab
{
    static Prefab() => Register(typeof(Prefab).Assembly);

#pragma warning disable CA2255 // Resources can be asked for a tree before anything else of the engine runs.
    [ModuleInitializer]
    internal static void Announce() => Resources.Register(Load, Has);
#pragma warning restore CA2255

    /// <summary>
    /// Registers the game's component classes for XML under their short names: all, or those that are parts of trees.
    /// </summary>
    public static void Register(Assembly assembly, Func<Type, bool>? isPart = null) => ComponentKind.Register(assembly, isPart);

    /// <summary>Builds a template from XML text; the file name is for log lines.</summary>
    public static GameObject Read(string xml, string file) =>
        new PrefabReader(file).Read(xml, Path.GetFileNameWithoutExtension(file));

    /// <summary>Reads the tree at a path below "resources"; null when there is no such file.</summary>
    internal static GameObject? Load(string path) =>
        Resources.FindFile(path, ".xml") is { } file
            ? Read(File.ReadAllText(file), Path.GetRelativePath(Resources.Folder, file))
            : null;

    internal static bool Has(string path) => Resources.FindFile(path, ".xml") is not null;

    /// <summary>The piece that "use" names: "Panel" is "pieces/Panel", a longer path counts from "resources".</summary>
    internal static GameObject? Piece(string use)
    {
        var path = use.Contains('/') ? use : "pieces/" + use;
        return Resources.Has<GameObject>(path) ? Resources.Load<GameObject>(path) : null;
    }
}
