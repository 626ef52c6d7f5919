using System.Reflection;

namespace Game.UI;

/// <summary>Names the node whose component a private field of a window holds after <see cref="AutoBind"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed partial class TransformBind(string path) : Attribute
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
}
