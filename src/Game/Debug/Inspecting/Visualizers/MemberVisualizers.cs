/*
 * Shows objects through their fields and properties, found by reflection. InspectMembers is the
 * common path: each value goes to the inspector under a path made of the member's name, with a
 * callback that writes an edit back where the field is writable. The boolean results are gathered
 * on the way up, so that the holder learns of an edit further down. The visualizer for nodes and
 * components reuses that path with a wider choice of members, the one for small value types passes
 * its children to the composite one, and the one for save records goes through properties or
 * SetValue instead of fields.
 */
using System.Reflection;
using Engine;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>Any object: its fields, and its properties where they are asked for.</summary>
public class CompositeVisualizer : VisualizerBase
{
    protected const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic;

    public override bool HasChildren() => true;

    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        Tell(data is null ? $"null [{type?.Name}]" : type!.Name);

    /// <summary>
    /// Without sorting, static fields come before instance ones, then public before non-public,
    /// then those of base types first. For a class B derived from A this gives A's public fields,
    /// B's public fields, A's private ones and B's private ones.
    /// </summary>
    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type)
    {
        var options = inspector.options;
        BindingFlags[] owners = options.showStaticFields ? [BindingFlags.Static, BindingFlags.Instance] : [BindingFlags.Instance];
        BindingFlags[] sights = options.showNonPublicFields
            ? [BindingFlags.Public, BindingFlags.NonPublic]
            : [BindingFlags.Public];
        // Each ancestor is asked for its own fields, because reflection on the derived type leaves
        // out the private fields of its base types.
        var fields =
            from owner in owners
            from sight in sights
            from ancestor in TypeTools.Ancestry(type).Reverse()
            from field in TypeTools.OwnFields(ancestor, owner | sight)
            select field;
        // The sort is stable, so fields of the same name in a base and a derived type keep their
        // order.
        if (options.sortFields)
            fields = fields.OrderBy(TypeTools.NameOf, StringComparer.Ordinal);
        return InspectMembers(inspector, path, data, [.. fields], options.showProperties ? SafeProperties(data, type) : []);
    }

    // These getters are left out because they end the process instead of throwing.
    private static PropertyInfo[] SafeProperties(object data, Type type)
    {
        // A handle of 0 means that the native object is gone, so none of its properties is read.
        if (data is SkiaSharp.SKNativeObject { Handle: 0 })
            return [];
        // Types of the core library and of SkiaSharp show their public properties only.
        var isForeign = type.Assembly == typeof(object).Assembly || data is SkiaSharp.SKNativeObject;
        return type.GetProperties(BindingFlags.Instance | (isForeign ? BindingFlags.Public : Any));
    }

    protected virtual bool CanInspect(PropertyInfo property) => true;

    /// <summary>
    /// The mark is the first attribute on the field that implements IMark, or null when there is
    /// none.
    /// </summary>
    protected virtual IMark? MarkOf(FieldInfo field) => TypeTools.GetAttribute<IMark>(field);

    /// <summary>
    /// A property that shares its name with a field already shown is left out, so an automatic
    /// property appears once, as its editable field. The |= keeps drawing the rest after a change.
    /// </summary>
    protected bool InspectMembers(Inspector inspector, string path, object data, FieldInfo[] fields, PropertyInfo[] properties)
    {
        var changed = false;
        foreach (var field in fields)
            changed |= InspectField(inspector, path, data, field);
        foreach (var property in properties.ExceptBy(fields.Select(TypeTools.NameOf), static property => property.Name))
            changed |= InspectProperty(inspector, path, data, property);
        return changed;
    }

    /// <summary>
    /// For a struct, data is a boxed copy and SetValue changes just that box. The true result is
    /// what tells the holder of the edit. For a static field, reflection ignores data.
    /// </summary>
    private bool InspectField(Inspector inspector, string path, object data, FieldInfo field)
    {
        var name = TypeTools.NameOf(field);
        var isWritable = TypeTools.IsWritable(field);
        var changed = inspector.Inspect(
            name,
            $"{path}.{name}",
            field.GetValue(data),
            field.FieldType,
            MarkOf(field),
            isWritable ? edited => field.SetValue(data, edited) : null
        );
        // What holds the object hears only of fields that were written.
        return changed && isWritable;
    }

    /// <summary>
    /// No callback is passed, so a property's value cannot be replaced here, while an object it
    /// returns can still be edited inside.
    /// </summary>
    private bool InspectProperty(Inspector inspector, string path, object data, PropertyInfo property)
    {
        if (!property.CanRead || !CanInspect(property))
        {
            GUITools.LabelField(property.Name, "unreadable");
            return false;
        }
        object? value;
        // The getter runs code of the game and may throw. An indexer ends up here too, because it
        // is read without its index. Either way the property gets no row.
        try
        {
            value = property.GetValue(data);
        }
        catch (Exception)
        {
            return false;
        }
        return inspector.Inspect(property.Name, $"{path}.{property.Name}", value);
    }
}

/// <summary>Nodes, components and sprites, with all that they hold whatever the options say.</summary>
public sealed class ZephraObjectVisualizer : CompositeVisualizer
{
    /// <summary>
    /// The row itself edits the reference: what ObjectField returns is compared with the old object
    /// and takes its place.
    /// </summary>
    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type) =>
        ApplyValueIfNotEqual(ref data, GUITools.ObjectField(data, type!));

    /// <summary>
    /// Obsolete getters are not called; their row says "unreadable".
    /// </summary>
    protected override bool CanInspect(PropertyInfo property) => !property.IsDefined(typeof(ObsoleteAttribute));

    // Here every field is shown by its type.
    protected override IMark? MarkOf(FieldInfo field) => null;

    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type)
    {
        // The components of a node come before its own members.
        var changed = false;
        if (data is GameObject node)
            foreach (var component in node.Components)
                changed |= inspector.Inspect(component.GetType().Name, $"{path}.{component.GetType().Name}", component);
        // Inherited public and protected fields are included, but not the private ones of base
        // types. An inherited automatic property is therefore missing among the fields and is
        // shown through its getter instead.
        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Static | Any);
        var properties = type.GetProperties(BindingFlags.Instance | Any);
        changed |= InspectMembers(inspector, path, data, fields, properties);
        return changed;
    }
}

/// <summary>Colours, vectors and rectangles: too small to be worth a foldout.</summary>
public sealed class ZephraTypeVisualizer : VisualizerBase
{
    public override bool HasChildren() => true;

    public override bool AlwaysShowChildren() => true;

    public override bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type)
    {
        // A rectangle gets its values as text beside the name. A label edits nothing, hence false.
        if (data is not SkiaSharp.SKRect)
            return Tell(name);
        GUITools.LabelField(name, $"{data}");
        return false;
    }

    /// <summary>
    /// The same box is passed on by reference, so an edited part such as one coordinate reaches the
    /// holder with the whole value.
    /// </summary>
    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type) =>
        inspector.GetSpecialVisualizer(Inspector.SpecialVisualizer.Composite).InspectChildren(inspector, path, ref data, type);
}

/// <summary>A record of the save, edited through its properties as the game does it.</summary>
public sealed class SaveRecordVisualizer : CompositeVisualizer
{
    public override bool InspectChildren(Inspector inspector, string path, ref object data, Type type)
    {
        // A ref parameter cannot be captured by a lambda, so the callbacks below use this local.
        var record = data;
        var changed = false;
        // A record with a SetValue method is shown as a single number and written through that
        // method, and its other properties are not listed. The number comes from GetValue, and is
        // 0 if that gives no int.
        if (type.GetMethod(nameof(StorageAmount<>.SetValue)) is { } set)
            return inspector.Inspect(
                "Value",
                path + ".Value",
                TypeTools.GetValueEx<int>(record, nameof(StorageAmount<>.GetValue)),
                OnValueChanged: amount => set.Invoke(record, [amount])
            );
        // Only plain values can be replaced, because the game needs every container and text.
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            // A container gets no callback and so cannot be replaced, but its contents can still
            // be edited. A text set to null is stored as "".
            var isPlain = property.PropertyType.IsValueType || property.PropertyType == typeof(string);
            changed |= inspector.Inspect(
                property.Name,
                $"{path}.{property.Name}",
                property.GetValue(record),
                OnValueChanged: property.CanWrite && isPlain ? value => property.SetValue(record, value ?? "") : null
            );
        }
        return changed;
    }
}
