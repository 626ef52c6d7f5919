/*
 * Draws lists, arrays, dictionaries, sets and the static members of a type as rows that can be
 * unfolded. For all but sets, InspectChildren in the base class first offers a new size where the
 * collection allows one, and otherwise passes itself to GUIContainerTools.EditDict, with Keys
 * naming the entries and Get and Set reaching them. Sets have no keys, so HashSetVisualizer
 * numbers the elements and passes them straight to the inspector. StaticVisualizer keeps what it
 * found in a cache that Keys fills and that Get and Set merely read, so Keys has to run first for
 * a type.
 */
using System.Collections;
using System.Reflection;

namespace Game.Debug;

/// <summary>A collection's row and its size; <see cref="GUIContainerTools"/> draws the entries through it.</summary>
public abstract class CollectionVisualizerBase : VisualizerBase, GUIContainerTools.IDictParser
{
    // A larger size is refused, because a typing mistake could use up all memory.
    private const int Longest = 10_000_000;

    /// <summary>
    /// Each key is handed back to Get and Set as it is: an index for a list, a member's name for a
    /// type.
    /// </summary>
    public abstract object?[] Keys(Inspector.Options options, object collection);

    public abstract object? Get(object dict, object? key);

    public abstract void Set(object dict, object? key, object? value);

    /// <summary>
    /// Null means that the type of the entries is unknown. InspectChildren then refuses to grow the
    /// collection while the inspector allows no nulls.
    /// </summary>
    public virtual Type? ValueType(object dict) => null;

    public virtual bool ShowSize() => true;

    public virtual int Size(object collection) => 0;

    public virtual bool Resizable(object collection) => false;

    /// <summary>
    /// The result takes the place of the old collection. It may be the same object, as for a list,
    /// or a new one, as for an array, so a caller must go on with what is returned.
    /// </summary>
    public virtual object Resize(object collection, int size) => collection;

    public override bool HasChildren() => true;

    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        Tell(
            data is null ? "null"
            : ShowSize() ? $"Count: {Size(data)}"
            : ""
        );

    /// <summary>
    /// In a pass that changes the size the entries are not drawn. The new collection goes back
    /// through data, and true reports the edit.
    /// </summary>
    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type)
    {
        var size = Size(data);
        // A negative entry counts as 0, so typing -5 empties the collection. Where no resizing is
        // possible, wanted equals size and the entries are drawn at once.
        var wanted = Resizable(data) ? Math.Max(GUITools.IntField("Size", size), 0) : size;
        // What is added is empty, and not every collection may hold that.
        var canGrow = wanted <= Longest && (inspector.AllowsNull || ValueType(data) is { IsValueType: true });
        // Shrinking adds nothing, so it needs none of the conditions for growing. With nulls
        // forbidden, a List<int> can go from 3 to 5, but a List<string> stays at 3 and its entries
        // are drawn instead.
        var canResize = wanted < size || canGrow;
        if (wanted == size || !canResize)
            return GUIContainerTools.EditDict(inspector, path, data, this);
        data = Resize(data, wanted);
        return true;
    }
}

public class ListVisualizer : CollectionVisualizerBase
{
    /// <summary>
    /// The keys are boxed numbers from 0 to the size less one, so Get and Set can cast them back to
    /// int. An empty list gives no keys.
    /// </summary>
    public override object?[] Keys(Inspector.Options options, object collection) =>
        [.. Enumerable.Range(0, Size(collection)).Cast<object>()];

    public override int Size(object collection) => ((ICollection)collection).Count;

    public override object? Get(object dict, object? key) => ((IList)dict)[(int)key!];

    public override void Set(object dict, object? key, object? value) => ((IList)dict)[(int)key!] = value;

    /// <summary>
    /// The search goes up through the base types, so a class derived from List&lt;T&gt; is
    /// recognised too. Other lists give null.
    /// </summary>
    public override Type? ValueType(object dict) => TypeTools.FindGenericParamType(dict.GetType(), typeof(List<>), 0);

    public override bool Resizable(object collection) => true;

    /// <summary>
    /// Works on the list itself and returns the same instance, so other references to it see the
    /// new size as well.
    /// </summary>
    public override object Resize(object collection, int size)
    {
        var list = (IList)collection;
        var element = ValueType(collection)!;
        // Taking entries off the end leaves the indices of the remaining ones as they were.
        while (list.Count > size)
            list.RemoveAt(list.Count - 1);
        // A value type cannot be null, so it is added with its default value, such as 0 for int.
        // For other types null is added, which is why InspectChildren asks AllowsNull before
        // growing.
        while (list.Count < size)
            list.Add(element.IsValueType ? TypeTools.CreateInstance(element) : null);
        return list;
    }
}

/// <summary>One of several dimensions is shown row after row, and keeps its size.</summary>
public sealed class ArrayVisualizer : ListVisualizer
{
    /// <summary>
    /// The key is one running number over all dimensions, because Count of an array is its total
    /// length. Place turns it into one index for each dimension.
    /// </summary>
    public override object? Get(object dict, object? key) => ((Array)dict).GetValue(Place((Array)dict, (int)key!));

    public override void Set(object dict, object? key, object? value) =>
        ((Array)dict).SetValue(value, Place((Array)dict, (int)key!));

    public override Type? ValueType(object dict) => dict.GetType().GetElementType();

    /// <summary>
    /// ResizeArray builds arrays of one dimension, so those of a higher rank must not get there.
    /// </summary>
    public override bool Resizable(object collection) => ((Array)collection).Rank == 1;

    /// <summary>
    /// An array cannot change its length, so this is a new one with the old entries copied, and the
    /// holder has to store it. Added strings are "" here, not null as in a list.
    /// </summary>
    public override object Resize(object collection, int size) => TypeTools.ResizeArray((Array)collection, size);

    public override bool HasCustomCreator(Type type, IMark? mark) => true;

    /// <summary>
    /// The lengths are left at 0 in each dimension, so a type int[,] gives an array of 0 by 0.
    /// </summary>
    public override object CustomCreateInstance(Type type, IMark? mark) =>
        Array.CreateInstance(type.GetElementType()!, new int[type.GetArrayRank()]);

    /// <summary>
    /// The last dimension runs fastest. In an array of 2 by 3, index 4 gives 4 % 3 = 1 for the last
    /// one, then 4 / 3 = 1 is carried on and 1 % 2 = 1 for the first, so the place is [1, 1]. A
    /// dimension of length 0 would divide by zero, but such an array has no keys.
    /// </summary>
    private static int[] Place(Array array, int index)
    {
        var place = new int[array.Rank];
        for (var dimension = array.Rank - 1; dimension >= 0; dimension--)
        {
            place[dimension] = index % array.GetLength(dimension);
            index /= array.GetLength(dimension);
        }
        return place;
    }
}

/// <summary>
/// Its size is shown but cannot be edited, because a new entry would need a key.
/// </summary>
public sealed class DictionaryVisualizer : CollectionVisualizerBase
{
    /// <summary>
    /// The keys are copied into an array, which can be sorted without touching the dictionary.
    /// </summary>
    public override object?[] Keys(Inspector.Options options, object collection)
    {
        object?[] keys = [.. ((IDictionary)collection).Keys];
        TypeTools.TrySort(keys);
        return keys;
    }

    public override int Size(object collection) => ((ICollection)collection).Count;

    public override object? Get(object dict, object? key) => ((IDictionary)dict)[key!];

    public override void Set(object dict, object? key, object? value) => ((IDictionary)dict)[key!] = value;

    public override Type? ValueType(object dict) => TypeTools.FindGenericParamType(dict.GetType(), typeof(Dictionary<,>), 1);
}

/// <summary>Shows a collection without keys by numbering its elements. They cannot be replaced.</summary>
public sealed class HashSetVisualizer : VisualizerBase
{
    public override bool HasChildren() => true;

    /// <summary>
    /// Count is read by reflection, because HashSet&lt;T&gt; does not implement the ICollection
    /// without a type parameter. A collection without a public Count shows 0.
    /// </summary>
    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        data is IEnumerable && Tell($"Count: {TypeTools.GetValueEx<int>(data, "Count")}");

    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type)
    {
        if (data is not IEnumerable elements)
            return false;
        // Null for a collection that does not derive from HashSet<T>.
        var elementType = TypeTools.FindGenericParamType(type, typeof(HashSet<>), 0);
        var changed = false;
        // The |= calls Inspect for each element even after one has reported a change; with || the
        // rest would not be drawn in that pass. No callback is passed, so an edit can reach into
        // an element but not replace it.
        foreach (var (number, element) in elements.Cast<object?>().Index())
            changed |= inspector.Inspect($"{number}", $"{path}.{number}", element, elementType);
        return changed;
    }
}

/// <summary>A type, as the collection of the static members that it declares itself, by their names.</summary>
public sealed class StaticVisualizer : CollectionVisualizerBase
{
    /// <summary>
    /// Shared by all instances, with one entry for each type. An entry is replaced when the options
    /// ask for other members than it was built with.
    /// </summary>
    private static readonly Dictionary<Type, TypeData> cached = [];

    public override bool ShowSize() => false;

    public override object?[] Keys(Inspector.Options options, object collection)
    {
        var type = (Type)collection;
        var flags =
            BindingFlags.Static
            | BindingFlags.DeclaredOnly
            | BindingFlags.Public
            | (options.showNonPublicFields ? BindingFlags.NonPublic : 0);
        if (!cached.TryGetValue(type, out var known) || known.Flags != flags || known.HasProperties != options.showProperties)
        {
            // The hidden field of an automatic property is entered under the property's name. With
            // properties shown, the loop below overwrites that entry, so the member appears once
            // and is edited through its setter.
            var fields = TypeTools.OwnFields(type, flags).ToDictionary(TypeTools.NameOf, static field => (MemberInfo)field);
            var properties = options.showProperties ? type.GetProperties(flags) : [];
            foreach (var property in properties)
                fields[property.Name] = property;
            known = new(flags, options.showProperties, [.. fields.Keys], fields);
            cached[type] = known;
        }
        return known.MemberNames;
    }

    /// <summary>
    /// A getter that throws gives a text in place of the value, so one failing member does not keep
    /// the others from being shown.
    /// </summary>
    public override object? Get(object dict, object? key)
    {
        try
        {
            return MemberOf(dict, key) switch
            {
                null => null,
                FieldInfo field => field.GetValue(null),
                PropertyInfo { CanRead: true } property => property.GetValue(null),
                _ => "not readable",
            };
        }
        catch (Exception)
        {
            return "read failed";
        }
    }

    /// <summary>
    /// Constants and read-only fields are passed over without a message, as are properties without
    /// a setter.
    /// </summary>
    public override void Set(object dict, object? key, object? value)
    {
        var member = MemberOf(dict, key);
        if (member is FieldInfo field && TypeTools.IsWritable(field))
            field.SetValue(null, value);
        if (member is not PropertyInfo { CanWrite: true } property)
            return;
        try
        {
            property.SetValue(null, value);
        }
        catch (Exception error) when (error is TargetInvocationException or ArgumentException)
        {
            // The property refuses the value, and the next pass shows the old one again.
        }
    }

    /// <summary>
    /// Null when Keys has not yet run for this type, or when the name is not among the members last
    /// found.
    /// </summary>
    private static MemberInfo? MemberOf(object type, object? name) =>
        cached.GetValueOrDefault((Type)type)?.Members.GetValueOrDefault((string)name!);

    /// <summary>What was found with these flags.</summary>
    private sealed record TypeData(
        BindingFlags Flags,
        bool HasProperties,
        object?[] MemberNames,
        Dictionary<string, MemberInfo> Members
    );
}
