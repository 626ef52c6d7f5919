using System.Reflection;
using Engine.Animation;

namespace Engine.Prefabs;

/// <summary>The properties of one component class that XML can set. Each table is built once, when it is first needed.</summary>
internal sealed class ComponentKind
{
    private static readonly Dictionary<Type, ComponentKind> Kinds = [];
    private static readonly Dictionary<string, Type> Names = new(StringComparer.Ordinal);
    private static readonly HashSet<Assembly> Assemblies = [];
    private readonly Property[] properties;

    private ComponentKind(Type type)
    {
        Type = type;
        // The text key comes last, because a copy looks it up again, in the present language.
        properties =
        [
            .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
                .Select(Property.For)
                .OfType<Property>()
                .OrderBy(property => property.Name == "Key"),
        ];
    }

    public Type Type { get; }

    /// <summary>Registers the component classes of an assembly under their short names.</summary>
    public static void Register(Assembly assembly, Func<Type, bool>? isPart)
    {
        if (!Assemblies.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        {
            var isComponent = !type.IsAbstract && !type.IsGenericTypeDefinition && type.IsSubclassOf(typeof(Component));
            if (!isComponent)
                continue;
            if (isPart is not null && !isPart(type))
                continue;
            if (!Names.TryAdd(type.Name, type) && Names[type.Name] != type)
                Log.Warning($"Two components are named {type.Name}: XML finds {Names[type.Name].FullName}, not {type.FullName}");
        }
    }

    public static ComponentKind? Find(string name) => Names.TryGetValue(name, out var type) ? Of(type) : null;

    public static ComponentKind Of(Type type)
    {
        if (!Kinds.TryGetValue(type, out var kind))
        {
            kind = new ComponentKind(type);
            Kinds[type] = kind;
        }
        return kind;
    }

    /// <summary>The property for an attribute. "text" means a key that is looked up, if the class has one.</summary>
    public Property? Find(string name, bool asAttribute)
    {
        if (asAttribute && name == "text" && Find("Key", false) is { } key)
            return key;
        foreach (var property in properties)
            if (property.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return property;
        return null;
    }

    public void Copy(Component from, Component to, Cloning cloning)
    {
        foreach (var property in properties)
            property.Copy(from, to, cloning);
        if (from is IClips player)
            ((IClips)to).Clips = player.Clips;
    }
}
