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

    /// <summary>
    /// Sorts a dictionary's keys, which have no order of their own, by their value; those that cannot be compared stay as they are.
    /// </summary>
    public static void TrySort(object?[] keys)
    {
        try
        {
            Array.Sort(keys);
        }
        catch (Exception) { }
    }

    public static T? GetAttribute<T>(MemberInfo info) => info.GetCustomAttributes(inherit: false).OfType<T>().FirstOrDefault();

    /// <summary>The value of a public field, property or method without parameters; the default when there is none.</summary>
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
    public static string NameOf(FieldInfo field) => IsOfProperty(field) ? field.Name[1..^Backing.Length] : field.Name;

    /// <summary>
    /// The fields that a type itself declares. That of a public automatic property counts as public: most of the game's state is
    /// such.
    /// </summary>
    public static IEnumerable<FieldInfo> OwnFields(Type type, BindingFlags flags) =>
        type.GetFields(flags | BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(field => flags.HasFlag(IsPublic(field) ? BindingFlags.Public : BindingFlags.NonPublic));

    public static bool IsWritable(FieldInfo field)
    {
        if (field.IsLiteral)
            return false;
        // A value such as a colour is replaced whole, so its properties can be edited though they are set only once.
        var isPartOfValue = field is { IsStatic: false, DeclaringType.IsValueType: true } && IsOfProperty(field);
        return !field.IsInitOnly || isPartOfValue;
    }

    private static bool IsOfProperty(FieldInfo field) => field.Name.EndsWith(Backing, StringComparison.Ordinal);

    private static bool IsPublic(FieldInfo field)
    {
        if (!IsOfProperty(field))
            return field.IsPublic;
        var owner = field.IsStatic ? BindingFlags.Static : BindingFlags.Instance;
        var property = field.DeclaringType!.GetProperty(NameOf(field), owner | BindingFlags.DeclaredOnly | BindingFlags.Public);
        return property?.GetMethod is { IsPublic: true };
    }
}
