using System.Reflection;
using Engine;

namespace Game.UI;

/// <summary>Names the node whose component a private field of a window holds after <see cref="AutoBind"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TransformBind(string path) : Attribute
{
    private static readonly Dictionary<Type, List<(FieldInfo Field, string Path)>> BindCache = [];

    public string Path { get; } = path;

    /// <summary>The marked fields of a class, looked for once a run.</summary>
    public static List<(FieldInfo Field, string Path)> BuildCache(Type type)
    {
        if (BindCache.TryGetValue(type, out var known))
            return known;
        var marked =
            from member in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
            let mark = member.GetCustomAttribute<TransformBind>()
            where mark is not null
            select (member, mark.Path);
        BindCache[type] = [.. marked];
        return BindCache[type];
    }

    /// <summary>Looks for the marked fields of all windows ahead of their first use.</summary>
    public static void BuildAllCache()
    {
        foreach (var type in typeof(UIWindow).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(UIWindow))))
            BuildCache(type);
    }

    /// <summary>Fills the marked fields. One that cannot be filled is logged and left as it is.</summary>
    public static void AutoBind(UIWindow window)
    {
        if (!BindCache.ContainsKey(window.GetType()))
            Log.Error($"{window.GetType()} would open faster if its fields had been looked for ahead");
        foreach (var (field, at) in BuildCache(window.GetType()))
        {
            var name = $"{field.DeclaringType}.{field.Name}";
            if (!field.FieldType.IsAssignableTo(typeof(Component)))
                Log.Warning($"{name} is no component and cannot be bound");
            else if (window.Node.TryFind(at) is not { } node)
                Log.Error($"{name}: there is no node '{at}'");
            else if (node.Components.FirstOrDefault(field.FieldType.IsInstanceOfType) is { } found)
                field.SetValue(window, found);
            else
                Log.Error($"{name}: '{at}' has no {field.FieldType.Name}");
        }
    }
}
