using System.Reflection;

namespace Game.Debug;

/// <summary>The inspector's reflection helpers.</summary>
public static class TypeTools
{
    private const string Backing = ">k__BackingField";

    /// <summary>The type, then its base types.</summary>
    public static IEnumerable<Type> Ancestry(Type? type)
    {
        for (; type is not null; type = type.BaseType)
            yield return type;
    }

    public static Type? FindGenerticAncestor(Type type, Type wantedType) =>
        Ancestry(type).FirstOrDefault(ancestor => ancestor.IsGenericType && ancestor.GetGenericTypeDefinition() == wantedType);

    public static Type? FindGenericParamType(Type type, Type generic, int paramIndex) =>
        FindGenerticAncestor(type, generic)?.GetGenericArguments().ElementAtOrDefault(paramIndex);

    public static Array ResizeArray(Array array, int newCount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(newCount);
        ArgumentNullException.ThrowIfNull(array);
        var element = array.GetType().GetElementType()!;
        var resized = Array.CreateInstance(element, newCount);
        Array.Copy(array, resized, Math.Min(array.Length, newCount));
        for (var i = array.Length; i < newCount; i++)
            resized.SetValue(CreateInstance(element), i);
        return resized;
    }

    public static object? CreateInstance(Type type) => type == typeof(string) ? "" : Activator.CreateInstance(type);

    /// <summary>Keys that cannot be compared stay as they are by then.</summary>
    public static void TrySort(object?[] keys)
    {
        try
        {
            Array.Sort(keys);
        }
        catch (InvalidOperationException) { }
    }

    public static T? GetAttribute<T>(MemberInfo info) => info.GetCustomAttributes(inherit: false).OfType<T>().FirstOrDefault();

    /// <summary>A public field, property or method without parameters, by its name.</summary>
    public static T? GetValueEx<T>(object? obj, string name)
    {
        if (obj?.GetType() is not { } type)
            return default;
        if (type.GetField(name) is { } field && field.FieldType.IsAssignableTo(typeof(T)))
            return (T?)field.GetValue(obj);
        var reader = new[] { type.GetProperty(name)?.GetGetMethod(), type.GetMethod(name, []) }.FirstOrDefault(static method =>
            method?.ReturnType.IsAssignableTo(typeof(T)) == true
        );
        return reader is null ? default : (T?)reader.Invoke(obj, null);
    }

    /// <summary>The hidden field of an automatic property goes by the property's name.</summary>
    public static string NameOf(FieldInfo field) =>
        field.Name.EndsWith(Backing, StringComparison.Ordinal) ? field.Name[1..^Backing.Length] : field.Name;

    /// <summary>
    /// The fields that a type itself declares. That of a public automatic property counts as public: most of the game's state is
    /// such.
    /// </summary>
    public static IEnumerable<FieldInfo> OwnFields(Type type, BindingFlags flags) =>
        from field in type.GetFields(flags | BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic)
        let isPublic = field.IsPublic
            || NameOf(field) != field.Name
                && type.GetMember(NameOf(field), MemberTypes.Property, flags | BindingFlags.Public)
                    is [PropertyInfo { GetMethod.IsPublic: true }, ..]
        where flags.HasFlag(isPublic ? BindingFlags.Public : BindingFlags.NonPublic)
        select field;

    /// <summary>A value such as a colour is replaced whole, so its parts can be edited though they are set only once.</summary>
    public static bool IsWritable(FieldInfo field) =>
        !field.IsLiteral
        && (!field.IsInitOnly || field is { IsStatic: false, DeclaringType.IsValueType: true } && NameOf(field) != field.Name);
}
