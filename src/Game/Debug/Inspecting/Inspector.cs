using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Debug;

/// <summary>
/// Draws any live object as a tree and lets it be edited. Only what is unfolded is read, so an object that holds itself does no
/// harm.
/// An edit travels upwards: each parent writes its child's new value into itself.
/// </summary>
public sealed class Inspector
{
    private const int ButtonWidth = 20;

    private readonly Dictionary<Type, VisualizerBase> cachedVisualizer = [];
    private readonly Dictionary<Type, VisualizerBase> rules = [];
    private readonly Dictionary<Type, VisualizerBase> markRules = [];
    private readonly VisualizerBase[] special = [new PrimitiveVisualizer(), new EnumVisualizer(), new CompositeVisualizer()];
    private readonly Stack<bool> parentIsAlwaysShow = [];

    public Inspector()
    {
        (Type[] Types, VisualizerBase Visualizer)[] defaults =
        [
            ([typeof(Type)], new StaticVisualizer()),
            ([typeof(string)], new StringVisualizer()),
            ([typeof(MulticastDelegate)], new MulticastDelegateVisualizer()),
            ([typeof(DateTime)], new DateTimeVisualizer()),
            ([typeof(TimeSpan)], new TimeSpanVisualizer()),
            ([typeof(Array)], new ArrayVisualizer()),
            ([typeof(List<>)], new ListVisualizer()),
            ([typeof(System.Collections.IDictionary)], new DictionaryVisualizer()),
            ([typeof(HashSet<>), typeof(LiveList<>)], new HashSetVisualizer()),
            ([typeof(GameObject), typeof(Component), typeof(Sprite)], new ZephraObjectVisualizer()),
            ([typeof(Color), typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(SKRect)], new ZephraTypeVisualizer()),
            ([typeof(UnixTimestampAttribute)], new UnixTimeStampVisualizer()),
        ];
        foreach (var (types, visualizer) in defaults)
        foreach (var type in types)
            SetVisualizer(type, visualizer);
        foreach (var register in OnRegisterDefaultVisualizers.Values)
            register(this);
    }

    public enum SpecialVisualizer
    {
        PrimitiveAndNull,
        Enum,
        Composite,
    }

    /// <summary>Run for each new inspector, after its own visualizers are set.</summary>
    public static Dictionary<string, Action<Inspector>> OnRegisterDefaultVisualizers { get; } = [];

    public Options options { get; } = new();

    /// <summary>The paths that are unfolded.</summary>
    public Dictionary<string, bool> isFoldout { get; } = [];

    /// <summary>Whether an edit may leave an empty reference behind.</summary>
    public bool AllowsNull { get; set; } = true;

    public VisualizerBase GetVisualizer(Type type)
    {
        ArgumentNullException.ThrowIfNull(type);
        return rules.GetValueOrDefault(type) ?? markRules[type];
    }

    public void SetVisualizer(Type type, VisualizerBase income)
    {
        ArgumentNullException.ThrowIfNull(type);
        ArgumentNullException.ThrowIfNull(income);
        CheckSetup();
        var table = type.IsAssignableTo(typeof(IMark)) ? markRules : rules;
        table[type] = income;
    }

    public void RemoveVisualizer(Type type)
    {
        ArgumentNullException.ThrowIfNull(type);
        CheckSetup();
        rules.Remove(type);
        markRules.Remove(type);
    }

    public void RemoveAllVisualizers()
    {
        CheckSetup();
        rules.Clear();
        markRules.Clear();
    }

    public VisualizerBase GetSpecialVisualizer(SpecialVisualizer kind) => special[IndexOf(kind)];

    public void SetSpecialVisualizer(SpecialVisualizer kind, VisualizerBase income)
    {
        ArgumentNullException.ThrowIfNull(income);
        CheckSetup();
        special[IndexOf(kind)] = income;
    }

    /// <summary>Draws one node and what is unfolded below it; true when something in it was changed.</summary>
    /// <param name="type">The declared type, which counts while the value is null.</param>
    /// <param name="OnValueChanged">Takes the new value. Without it the node's own row is only shown.</param>
    public bool Inspect(
        string name,
        string path,
        object? data,
        Type? type = null,
        IMark? mark = null,
        Action<object?>? OnValueChanged = null
    )
    {
        type = data?.GetType() ?? type;
        GUITools.SetLabelWidth(options.labelWidth);
        var visualizer = Select(type, mark);
        var label = name + visualizer.GetLabelPostfix(this, data, type);
        // Colours and vectors show their parts without a foldout. A part of the same kind has one again: with static fields a colour
        // holds colours without end.
        var isParentAlwaysShown = parentIsAlwaysShow.Count > 0 && parentIsAlwaysShow.Peek();
        var isAlwaysShown = visualizer.HasChildren() && visualizer.AlwaysShowChildren() && !isParentAlwaysShown;
        using var named = Gui.Current.Named(path);

        bool changed;
        using (GUITools.HorizontalScope())
        {
            if (visualizer.HasChildren() && !isAlwaysShown)
            {
                GameGUITools.ShowIndent();
                using (GUITools.HorizontalScope(options.labelWidth - options.indentOffset * GUITools.GetIndentLevel()))
                    Fold(path, label);
            }
            changed = DrawRow(
                visualizer,
                visualizer.HasChildren() ? name : label,
                ref data,
                type,
                mark,
                isWritable: OnValueChanged is not null
            );
        }
        if (data is not null && visualizer.HasChildren() && (isAlwaysShown || isFoldout.GetValueOrDefault(path)))
        {
            parentIsAlwaysShow.Push(isAlwaysShown);
            try
            {
                using (GUITools.Indent())
                    changed |= visualizer.InspectChildren(this, path, ref data, type!);
            }
            finally
            {
                parentIsAlwaysShow.Pop();
            }
        }
        if (changed)
            OnValueChanged?.Invoke(data);
        return changed;
    }

    /// <summary>Draws a foldout and remembers it under the path; true while it is open.</summary>
    public bool Fold(string path, string label)
    {
        var isOpen = GUITools.Foldout(isFoldout.GetValueOrDefault(path), label);
        isFoldout[path] = isOpen;
        return isOpen;
    }

    private static int IndexOf(SpecialVisualizer kind) =>
        Enum.IsDefined(kind) ? (int)kind : throw new NotImplementedException(kind.ToString());

    private static object? Create(VisualizerBase visualizer, Type type, IMark? mark)
    {
        if (visualizer.HasCustomCreator(type, mark))
            return visualizer.CustomCreateInstance(type, mark);
        try
        {
            return Activator.CreateInstance(type);
        }
        catch (Exception error)
        {
            Log.Warning($"The inspector cannot make a {type.Name}: {error.GetBaseException().Message}");
            return null;
        }
    }

    private bool DrawRow(VisualizerBase visualizer, string name, ref object? data, Type? type, IMark? mark, bool isWritable)
    {
        var gui = Gui.Current;
        gui.IsReadOnly = !isWritable;
        try
        {
            var changed = visualizer.InspectSelf(this, name, ref data, type);
            // A button behind the row makes an object for an empty reference, or empties it.
            if (!isWritable || type is not { IsClass: true })
                return changed;
            if (data is not null && !AllowsNull)
                return changed;
            var isClicked = gui.Button(data is null ? "+" : "-", ButtonWidth);
            if (!isClicked)
                return changed;
            data = data is null ? Create(visualizer, type, mark) : null;
            return true;
        }
        finally
        {
            gui.IsReadOnly = false;
        }
    }

    private VisualizerBase Select(Type? type, IMark? mark)
    {
        if (mark is not null)
            return markRules.GetValueOrDefault(mark.GetType()) ?? throw new NotImplementedException(mark.ToString());
        if (type is null)
            return GetSpecialVisualizer(SpecialVisualizer.PrimitiveAndNull);
        if (!cachedVisualizer.TryGetValue(type, out var visualizer))
        {
            visualizer = SelectFor(type);
            cachedVisualizer[type] = visualizer;
        }
        return visualizer;
    }

    private VisualizerBase SelectFor(Type type)
    {
        if (type.IsPrimitive)
            return GetSpecialVisualizer(SpecialVisualizer.PrimitiveAndNull);
        if (type.IsEnum)
            return GetSpecialVisualizer(SpecialVisualizer.Enum);
        var rules = TypeTools.Ancestry(type).Concat(type.GetInterfaces()).Select(RuleFor);
        return rules.FirstOrDefault(static rule => rule is not null) ?? GetSpecialVisualizer(SpecialVisualizer.Composite);
    }

    private VisualizerBase? RuleFor(Type type) =>
        rules.GetValueOrDefault(type) ?? (type.IsGenericType ? rules.GetValueOrDefault(type.GetGenericTypeDefinition()) : null);

    private void CheckSetup()
    {
        if (cachedVisualizer.Count > 0)
            throw new InvalidOperationException("Can not setup visualizer after Inspect()");
    }

    /// <summary>Fields, since the inspector shows and edits them itself.</summary>
    public sealed class Options
    {
        public int labelWidth = 250;
        public int indentOffset = 15;
        public int listBucketSize = 30;
        public int showSearchAtSize = 10;
        public bool showNonPublicFields;
        public bool showStaticFields;
        public bool showProperties;
        public bool sortFields;
    }
}
