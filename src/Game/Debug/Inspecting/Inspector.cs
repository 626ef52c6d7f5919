using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Debug;

/// <summary>
/// Draws any live object as a tree and lets it be edited. Only what is unfolded is read, so an object that holds itself does no
/// harm.
/// An edit travels upwards: each parent writes its child's new value into itself.
/// </summary>
public sealed partial class Inspector
{
    private const int ButtonWidth = 20;

    private readonly Dictionary<Type, VisualizerBase> cachedVisualizer = [];
    private readonly Dictionary<Type, VisualizerBase> rules = [];
    private readonly Dictionary<Type, VisualizerBase> markRules = [];
    private readonly VisualizerBase[] special = [new PrimitiveVisualizer(), new EnumVisualizer(), new CompositeVisualizer()];

    // Whether the children being drawn belong to a value that shows them without a foldout.
    private bool isInAlwaysOpen;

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

    public void SetVisualizer(Type type, VisualizerBase income)
    {
        ArgumentNullException.ThrowIfNull(type);
        ArgumentNullException.ThrowIfNull(income);
        CheckSetup();
        var table = type.IsAssignableTo(typeof(IMark)) ? markRules : rules;
        table[type] = income;
    }

    public VisualizerBase GetSpecialVisualizer(SpecialVisualizer kind) => special[IndexOf(kind)];

    /// <summary>Draws one node and what is unfolded below it; true when something in it was changed.</summary>
    /// <param name="type">The declared type, which counts while the value is null.</param>
    /// <param name="OnValueChanged">Takes the new value. Without it a replaced value is dropped.</param>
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
        using var named = Gui.Current.Named(path);

        // Colours and vectors show their parts without a foldout. A part of the same kind has one again: with static fields a colour
        // holds colours without end.
        var hasChildren = visualizer.HasChildren();
        var isAlwaysOpen = hasChildren && visualizer.AlwaysShowChildren() && !isInAlwaysOpen;
        var isOpen = isAlwaysOpen;
        bool changed;
        using (GUITools.HorizontalScope())
        {
            if (hasChildren && !isAlwaysOpen)
                isOpen = DrawFoldout(path, label);
            var caption = hasChildren ? name : label;
            changed = visualizer.InspectSelf(this, caption, ref data, type);
            // An empty reference can be filled, and a full one emptied.
            if (type is { IsClass: true })
                changed |= DrawReferenceButton(visualizer, ref data, type, mark);
        }
        if (isOpen && data is not null)
            changed |= DrawChildren(visualizer, path, ref data, type!, isAlwaysOpen);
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

    private bool DrawFoldout(string path, string label)
    {
        GameGUITools.ShowIndent();
        using (GUITools.HorizontalScope(options.labelWidth - options.indentOffset * GUITools.GetIndentLevel()))
            return Fold(path, label);
    }

    private bool DrawReferenceButton(VisualizerBase visualizer, ref object? data, Type type, IMark? mark)
    {
        if (data is not null && !AllowsNull)
            return false;
        var isClicked = Gui.Current.Button(data is null ? "+" : "-", ButtonWidth);
        if (isClicked)
            data = data is null ? Create(visualizer, type, mark) : null;
        return isClicked;
    }

    private bool DrawChildren(VisualizerBase visualizer, string path, ref object data, Type type, bool isAlwaysOpen)
    {
        var outer = isInAlwaysOpen;
        isInAlwaysOpen = isAlwaysOpen;
        try
        {
            using (GUITools.Indent())
                return visualizer.InspectChildren(this, path, ref data, type);
        }
        finally
        {
            isInAlwaysOpen = outer;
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

        /// <summary>Makes a foldout's name narrower at each depth. The indent itself is that of <see cref="GUITools"/>.</summary>
        public int indentOffset = 15;

        public int listBucketSize = 30;
        public int showSearchAtSize = 10;
        public bool showNonPublicFields;
        public bool showStaticFields;
        public bool showProperties;
        public bool sortFields;
    }
}
