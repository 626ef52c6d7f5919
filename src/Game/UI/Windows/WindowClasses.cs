using System.Reflection;
using System.Text.RegularExpressions;

namespace Game.UI;

/// <summary>Which class runs the window at a path: "Osk3UI/Level/LevelResult" belongs to LevelResultController.</summary>
public static partial class WindowClasses
{
    // Built once a run, in a few milliseconds, so that there is no list of windows to maintain.
    private static readonly Lazy<Dictionary<string, Type>> Table = new(() =>
    {
        var table = new Dictionary<string, Type>();
        foreach (var type in typeof(WindowClasses).Assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(UIWindow)))
                continue;
            // A class with [WindowPath] is found by that path alone, and no longer by its own name.
            var keys = type.GetCustomAttributes<WindowPathAttribute>().Select(static at => at.Path).DefaultIfEmpty(type.Name);
            foreach (var key in keys)
                if (!table.TryAdd(key, type))
                    throw new InvalidOperationException(
                        $"{table[key]} and {type} are both the window '{key}': give one another name, or a path with [WindowPath]."
                    );
        }
        return table;
    });

    /// <summary>The class of the window, or null when the tree at that path is no window.</summary>
    public static Type? Find(string path) =>
        Table.Value.GetValueOrDefault(path)
        ?? Table.Value.GetValueOrDefault(NameFor(path))
        ?? Table.Value.GetValueOrDefault(EventNumber().Replace(path, "*"));

    /// <summary>The name of the window's class, unless the class names the path itself.</summary>
    public static string NameFor(string path) => path[(path.LastIndexOf('/') + 1)..] + "Controller";

    /// <summary>The path that a class names for itself.</summary>
    public static string PathOf<T>()
        where T : UIWindow =>
        typeof(T).GetCustomAttributes<WindowPathAttribute>().FirstOrDefault()?.Path
        ?? throw new InvalidOperationException($"{typeof(T).Name} names no path");

    [GeneratedRegex(@"\d+(?=/)")]
    private static partial Regex EventNumber();
}
