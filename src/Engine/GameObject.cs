namespace Engine;

/// <summary>A node of the tree: a name, a place, a rectangle, components and ordered children.</summary>
public sealed partial class GameObject
{
    private readonly LiveList<GameObject> children = new();
    private readonly LiveList<Component> components = new();
    private bool activeSelf = true;

    /// <summary>
    /// Creates a node below <paramref name="parent"/>, or below the root when none is given. Below a destroyed node it is
    /// destroyed itself.
    /// </summary>
    public GameObject(string name, GameObject? parent = null)
        : this(name, parent ?? Root.Node, inTree: true) { }

    /// <summary>
    /// A node below a parent is a template when the parent is; only without a parent does <paramref name="inTree"/> decide it.
    /// </summary>
    internal GameObject(string name, GameObject? parent, bool inTree)
    {
        Name = name;
        IsTemplate = !inTree;
        if (parent is null)
            return;
        Parent = parent;
        parent.children.Add(this);
        IsTemplate = parent.IsTemplate;
        ActiveInTree = parent.ActiveInTree;
        IsDestroyed = parent.IsDestroyed;
        Root.Changed();
    }

    /// <summary>The name by which paths find the node.</summary>
    public string Name { get; set; }

    /// <summary>A free mark; has no effect on drawing.</summary>
    public string Layer { get; set; } = "";

    /// <summary>A free mark.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The node above; null for the root, a loaded template's top and a destroyed node.</summary>
    public GameObject? Parent { get; private set; }

    /// <summary>The children in drawing order.</summary>
    public LiveList<GameObject> Children => children;

    /// <summary>The components in order of adding.</summary>
    public LiveList<Component> Components => components;

    /// <summary>True once <see cref="Destroy"/> took the node out of the tree.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>True for a loaded tree that only serves to be cloned: its components never wake.</summary>
    public bool IsTemplate { get; }

    /// <summary>The node's own switch.</summary>
    public bool Active
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value || IsDestroyed)
                return;
            activeSelf = value;
            Root.Changed();
            Parent?.MarkLayout();
            RefreshActive();
        }
    }

    /// <summary>True when the node and all nodes above it are switched on.</summary>
    public bool ActiveInTree { get; private set; } = true;

    /// <summary>The node's place among its siblings; setting it moves the node there.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null || IsDestroyed)
                return;
            value = Math.Clamp(value, 0, Parent.children.Count - 1);
            if (Parent.children[value] == this)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(value, this);
            Parent.MarkLayout();
            Root.Changed();
        }
    }

    /// <summary>Exists and is not destroyed.</summary>
    public static implicit operator bool([NotNullWhen(true)] GameObject? node) => node is { IsDestroyed: false };

    /// <summary>
    /// Walks names from the direct children on ("Root/CloseButton"); a missing name gives null and one log line.
    /// </summary>
    public GameObject? Find(string path)
    {
        var found = TryFind(path);
        if (!found)
            Log.Warning($"No node '{path}' below '{PathInTree}'");
        return found;
    }

    /// <summary>Like <see cref="Find"/>, silently.</summary>
    public GameObject? TryFind(string path)
    {
        var node = this;
        var rest = path.AsSpan();
        while (!rest.IsEmpty)
        {
            var cut = rest.IndexOf('/');
            var name = cut < 0 ? rest : rest[..cut];
            rest = cut < 0 ? default : rest[(cut + 1)..];
            if (name.IsEmpty)
                continue;
            if (name is "..")
            {
                node = node.Parent;
                if (node is null)
                    return null;
                continue;
            }
            GameObject? next = null;
            for (var i = 0; i < node.children.Count && next is null; i++)
                if (name.SequenceEqual(node.children[i].Name))
                    next = node.children[i];
            if (next is null)
                return null;
            node = next;
        }
        return node;
    }

    /// <summary>
    /// The component of type <typeparamref name="T"/> on the node at <paramref name="path"/>; null and a log line when missing.
    /// </summary>
    public T? Find<T>(string path)
        where T : class
    {
        var node = Find(path);
        if (!node)
            return null;
        var found = node.Get<T>();
        if (found is null)
            Log.Warning($"No {typeof(T).Name} on '{node.PathInTree}'");
        return found;
    }

    /// <summary>The first node of that name anywhere below, in drawing order.</summary>
    public GameObject? FindDeep(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name)
                return child;
            if (child.FindDeep(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The node's path from the top, for log lines.</summary>
    public string PathInTree => Parent is null || Parent == Root.Node ? Name : Parent.PathInTree + "/" + Name;

    /// <summary>Adds a component and wakes it at once.</summary>
    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Attach(component);
        component.Wake();
        return component;
    }

    /// <summary>Adds a component of a type known only at run time.</summary>
    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        component.Wake();
        return component;
    }

    /// <summary>
    /// Puts a component on the node without waking it; <see cref="WakeTree"/> does that when the whole tree stands.
    /// </summary>
    internal void Attach(Component component)
    {
        component.Node = this;
        components.Add(component);
        Root.Changed();
    }

    /// <summary>The first component of that type or interface, or null.</summary>
    public T? Get<T>()
        where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found)
                return found;
        return null;
    }

    /// <summary>The component of that type, added when missing.</summary>
    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest component of that type on the node or above it.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Collects the components of that type on the node and below it, inactive nodes included.</summary>
    public List<T> GetBelow<T>(List<T>? into = null)
        where T : class
    {
        into ??= [];
        foreach (var component in components)
            if (component is T found)
                into.Add(found);
        foreach (var child in children)
            child.GetBelow(into);
        return into;
    }

    /// <summary>Moves the node, last among its new siblings; keeps the local numbers, or its place on screen.</summary>
    public void SetParent(GameObject? parent, bool keepPlace = false)
    {
        parent ??= Root.Node;
        if (IsDestroyed || parent.IsDestroyed || this == parent || parent.IsBelow(this))
            return;
        var place = CanvasPosition;
        var angle = CanvasRotation;
        var scale = CanvasScale;
        Parent?.children.Remove(this);
        Parent?.MarkLayout();
        Parent = parent;
        parent.children.Add(this);
        parent.MarkLayout();
        MarkMoved();
        if (keepPlace)
        {
            var above = parent.CanvasScale;
            Scale = new Vector2(above.X == 0 ? 0 : scale.X / above.X, above.Y == 0 ? 0 : scale.Y / above.Y);
            Rotation = (angle - parent.CanvasRotation) * parent.Turn;
            CanvasPosition = place;
        }
        RefreshActive();
        Root.Changed();
    }

    /// <summary>True when <paramref name="other"/> stands somewhere above this node.</summary>
    public bool IsBelow(GameObject other)
    {
        for (var node = Parent; node is not null; node = node.Parent)
            if (node == other)
                return true;
        return false;
    }

    /// <summary>Draws the node behind all its siblings.</summary>
    public void SetFirst() => SiblingIndex = 0;

    /// <summary>Draws the node over all its siblings.</summary>
    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>Takes the node and all below it out of the tree at once; their last hooks run at the frame's end.</summary>
    public void Destroy()
    {
        if (IsDestroyed || this == Root.Node)
            return;
        var above = Parent;
        above?.children.Remove(this);
        Parent = null;
        MarkDestroyed();
        if (!IsTemplate)
            Root.Destroyed.Add(this);
        above?.MarkLayout();
        Root.Changed();
    }

    public void DestroyChildren()
    {
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].Destroy();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var child in children)
            child.MarkDestroyed();
    }

    /// <summary>Runs the last hooks of a destroyed tree, children after parents.</summary>
    internal void Bury()
    {
        ActiveInTree = false;
        foreach (var component in components)
            component.Bury();
        foreach (var child in children)
            child.Bury();
    }

    internal void Detach(Component component)
    {
        components.Remove(component);
        Root.Changed();
    }

    /// <summary>Wakes the components of a freshly built tree: every Awake, parents first, then what is enabled.</summary>
    internal void WakeTree()
    {
        AwakeAll();
        EnableAll();
    }

    private void AwakeAll()
    {
        foreach (var component in components)
            component.AwakeOnce();
        foreach (var child in children)
            child.AwakeAll();
    }

    private void EnableAll()
    {
        foreach (var component in components)
            component.RefreshEnabled();
        foreach (var child in children)
            child.EnableAll();
    }

    private void RefreshActive()
    {
        var now = activeSelf && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree)
            return;
        ActiveInTree = now;
        if (!IsTemplate)
            foreach (var component in components)
                component.RefreshEnabled();
        foreach (var child in children)
            child.RefreshActive();
    }

    /// <inheritdoc/>
    public override string ToString() => PathInTree;
}
