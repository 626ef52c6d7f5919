/*
 * Turns attribute text into a value of a wanted type. CanRead tells whether a type is supported,
 * and Read then picks the parser by that type; a list is split and each part goes back through
 * Read with the item type. Mistakes come back as a sentence in fault, so a caller has to look at
 * fault and not only at the value. Nodes and components are looked up from the owner, so Read
 * needs a finished tree for them, and IsReference lets a caller put them off until then.
 */
using System.Collections;
using System.Globalization;
using Engine.Drawing;

namespace Engine.Prefabs;

/// <summary>Reads the values of XML attributes.</summary>
internal static class Values
{
    /// <summary>
    /// Each type here has its own branch in Read. A type added only here would pass CanRead and
    /// then end in the fault at the end of Read.
    /// </summary>
    private static readonly HashSet<Type> Plain =
    [
        typeof(string),
        typeof(bool),
        typeof(int),
        typeof(long),
        typeof(float),
        typeof(double),
        typeof(Vector2),
        typeof(Vector4),
        typeof(Color),
        typeof(Sprite),
    ];

    /// <summary>
    /// Lists are judged by their items: List&lt;Vector2&gt; is readable because Vector2 is, while a
    /// Dictionary has no item type here and is refused.
    /// </summary>
    public static bool CanRead(Type type) =>
        Plain.Contains(type) || type.IsEnum || IsReference(type) || ItemOf(type) is { } item && CanRead(item);

    /// <summary>True for nodes, components and lists of them: their paths are followed once the whole tree is built.</summary>
    public static bool IsReference(Type type) =>
        type == typeof(GameObject) || typeof(Component).IsAssignableFrom(type) || ItemOf(type) is { } item && IsReference(item);

    /// <summary>The value, or a sentence that describes the mistake.</summary>
    public static object? Read(Type type, string text, GameObject owner, out string? fault)
    {
        // Null can be a good result, for an empty sprite name or an empty path, so only fault
        // tells success from failure.
        fault = null;
        // Lists go first because IsReference is also true for a list of nodes; Follow would take
        // the whole text, semicolons included, as one path.
        if (ItemOf(type) is { } item)
            return ReadList(type, item, text, owner, out fault);
        if (type == typeof(string))
            return text;
        if (type == typeof(bool) && TryBool(text, out var flag))
            return flag;
        if (type == typeof(int) && int.TryParse(text, CultureInfo.InvariantCulture, out var whole))
            return whole;
        if (type == typeof(long) && long.TryParse(text, CultureInfo.InvariantCulture, out var large))
            return large;
        if (type == typeof(float) && TryNumber(text, out var number))
            return number;
        if (type == typeof(double) && TryNumber(text, out number))
            return (double)number;
        if (type == typeof(Vector2) && TryPair(text, out var pair))
            return pair;
        if (type == typeof(Vector4) && TryFour(text, out var four))
            return four;
        if (type == typeof(Color) && Color.TryParse(text, out var color))
            return color;
        // "top right" is TopRight.
        if (type.IsEnum && Enum.TryParse(type, text.Replace(" ", "", StringComparison.Ordinal), ignoreCase: true, out var named))
            return named;
        if (type == typeof(Sprite))
            return ReadSprite(text, out fault);
        if (IsReference(type))
            return Follow(type, text, owner, out fault);
        // Reached when the parser for the type refused the text or no branch fits. "abc" for an
        // int gives "'abc' is no Int32"; an enum also lists its names.
        var wanted = type.IsEnum ? $"{type.Name} ({string.Join(", ", Enum.GetNames(type))})" : type.Name;
        fault = $"'{text}' is no {wanted}";
        return null;
    }

    public static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    public static bool TryBool(string text, out bool flag)
    {
        // The result tells whether the text was understood, not the flag: "0" returns true with
        // flag false. Case counts, so "True" is refused.
        flag = text is "true" or "1";
        return flag || text is "false" or "0";
    }

    /// <summary>"3 4"; "3" alone is used for both.</summary>
    public static bool TryPair(ReadOnlySpan<char> text, out Vector2 pair)
    {
        Span<float> numbers = stackalloc float[2];
        var count = Numbers(text, numbers);
        // Set even when the count is wrong, so pair means something only if the method returns
        // true.
        pair = count == 1 ? new Vector2(numbers[0]) : new Vector2(numbers[0], numbers[1]);
        return count is 1 or 2;
    }

    /// <summary>
    /// Left, top, right, bottom. One number is used for all; of two, the first for the sides and the second for top and bottom.
    /// </summary>
    public static bool TryFour(ReadOnlySpan<char> text, out Vector4 four)
    {
        Span<float> numbers = stackalloc float[4];
        var count = Numbers(text, numbers);
        four = count switch
        {
            1 => new Vector4(numbers[0]),
            2 => new Vector4(numbers[0], numbers[1], numbers[0], numbers[1]),
            _ => new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]),
        };
        // "10 5" becomes 10, 5, 10, 5. Three numbers are refused, as is empty text, which counts
        // 0.
        return count is 1 or 2 or 4;
    }

    /// <summary>How many numbers the text holds; -1 when it holds anything else or too many.</summary>
    public static int Numbers(ReadOnlySpan<char> text, Span<float> into)
    {
        var count = 0;
        foreach (var part in text.SplitAny(' ', ','))
        {
            // Neighbouring separators leave empty parts: "3, 4" splits into three and still counts
            // 2.
            if (text[part].IsEmpty)
                continue;
            // The length is tested first, because into[count] would otherwise be out of range at
            // one number too many.
            if (count == into.Length || !TryNumber(text[part], out into[count]))
                return -1;
            count++;
        }
        return count;
    }

    private static Sprite? ReadSprite(string name, out string? fault)
    {
        fault = null;
        if (name.Length == 0)
            return null;
        // Asked before Load, which would log a warning of its own for a missing name.
        if (!Resources.Has<Sprite>(name))
        {
            fault = $"there is no sprite '{name}'";
            // Here a value comes together with a fault, so a single sprite can still be shown;
            // ReadList leaves such an item out.
            return Sprites.StandIn;
        }
        return Resources.Load<Sprite>(name);
    }

    /// <summary>Follows a path from the owner's node; "/" begins at the top of the file's tree, "." is the node itself.</summary>
    private static object? Follow(Type type, string path, GameObject owner, out string? fault)
    {
        fault = null;
        if (path.Length == 0)
            return null;
        var from = owner;
        if (path[0] == '/')
            while (from.Parent is { } above)
                from = above;
        if (from.TryFind(path == "." ? "" : path) is not { } node)
        {
            fault = $"there is no node '{path}' from '{owner.PathInTree}'";
            return null;
        }
        if (type == typeof(GameObject))
            return node;
        // The first component that is of the type or derived from it wins, in the node's order.
        foreach (var component in node.Components)
            if (type.IsInstanceOfType(component))
                return component;
        fault = $"'{path}' has no {type.Name}";
        return null;
    }

    private static IList ReadList(Type type, Type item, string text, GameObject owner, out string? fault)
    {
        fault = null;
        var items = new List<object?>();
        foreach (var part in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var value = Read(item, part, owner, out var wrong);
            // Only the first fault is kept and bad items are dropped: "1;x;y;3" as int[] gives 1
            // and 3 with the fault for "x".
            fault ??= wrong;
            if (wrong is null)
                items.Add(value);
        }
        // The array has the exact item type, so it can be returned for T[] and IReadOnlyList<T>,
        // and the constructor of List<T> accepts it as its source.
        var array = Array.CreateInstance(item, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(items[i], i);
        return type.IsArray || type.IsInterface ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    /// <summary>The type of a list's items; null for what is no list.</summary>
    private static Type? ItemOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        if (!type.IsGenericType)
            return null;
        var kind = type.GetGenericTypeDefinition();
        return kind == typeof(List<>) || kind == typeof(IReadOnlyList<>) ? type.GetGenericArguments()[0] : null;
    }
}
