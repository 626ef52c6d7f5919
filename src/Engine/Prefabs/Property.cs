using System.Collections;
using System.Reflection;

namespace Engine.Prefabs;

/// <summary>One property of a component class that XML can set and a clone takes over.</summary>
internal abstract class Property(string name, Type type)
{
    private static readonly Dictionary<PropertyInfo, Property> Known = [];

    public string Name => name;

    public Type Type => type;

    /// <summary>Sets a value that <see cref="Values"/> has read.</summary>
    public abstract void Set(Component component, object? value);

    /// <summary>Gives the copy the original's value.</summary>
    public abstract void Copy(Component from, Component to, Cloning cloning);

    /// <summary>The property for a member, or null when XML cannot hold its value.</summary>
    public static Property? For(PropertyInfo info)
    {
        // An inherited property is the same one for all classes.
        if (info.DeclaringType != info.ReflectedType)
            info = info.DeclaringType!.GetProperty(info.Name, info.PropertyType)!;
        if (Known.TryGetValue(info, out var known))
            return known;
        if (info.GetMethod is not { IsPublic: true } || info.GetIndexParameters().Length > 0)
            return null;
        // Without a setter only a list can take over values: it is filled.
        var canSet = info.SetMethod is { IsPublic: true } || typeof(IList).IsAssignableFrom(info.PropertyType);
        if (!canSet || !Values.CanRead(info.PropertyType))
            return null;
        var kind = typeof(Property<,>).MakeGenericType(info.DeclaringType!, info.PropertyType);
        var made = (Property)Activator.CreateInstance(kind, info)!;
        Known[info] = made;
        return made;
    }
}

/// <summary>A property with its types, which reads and writes through delegates.</summary>
internal sealed class Property<TOwner, TValue>(PropertyInfo info) : Property(info.Name, info.PropertyType)
    where TOwner : Component
{
    private readonly Func<TOwner, TValue> get = info.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();

    // A list without a setter is filled.
    private readonly Action<TOwner, TValue>? set = info.SetMethod is { IsPublic: true } setter
        ? setter.CreateDelegate<Action<TOwner, TValue>>()
        : null;

    public override void Set(Component component, object? value)
    {
        if (set is not null)
        {
            set((TOwner)component, (TValue)value!);
            return;
        }
        var list = (IList)get((TOwner)component)!;
        list.Clear();
        foreach (var item in (IEnumerable)value!)
            list.Add(item);
    }

    public override void Copy(Component from, Component to, Cloning cloning)
    {
        var value = get((TOwner)from);
        // Values that follow from others are the same by now. Setting them again could undo earlier ones.
        if (EqualityComparer<TValue>.Default.Equals(value, get((TOwner)to)))
            return;
        if (typeof(TValue).IsValueType || typeof(TValue) == typeof(string))
            set!((TOwner)to, value);
        else
            Set(to, cloning.Twin(value));
    }
}
