using Engine;

namespace Sdk.Core;

/// <summary>
/// A component of which there is one for the whole run: the first that was made, or else one on a node of its own below the root.
/// </summary>
public abstract class MonoSingletion<T> : Component
    where T : MonoSingletion<T>, new()
{
    private static T? instance;

    private static string NodeName => $"{typeof(T).FullName} (Singleton)";

    /// <summary>Registers the first one made, so that its own Awake can already ask for it.</summary>
    protected MonoSingletion()
    {
        if (!instance)
            instance = (T)this;
    }

    /// <summary>The one component; the first use makes it, on the main thread.</summary>
    public static T GetInstance() => instance ? instance : Create();

    /// <summary>The first component gives its node the name and place that a node made by the first use would have.</summary>
    protected override void Awake()
    {
        if (!ReferenceEquals(instance, this))
            return;
        Node.Name = NodeName;
        if (Node.Parent != Root.Node)
            Node.SetParent(null, keepPlace: true);
    }

    private protected virtual void OnCreated() { }

    private static T Create()
    {
        // When the first one was destroyed, another may stand in a tree.
        if (instance is not null && Root.Node.GetBelow<T>().Find(static each => each) is { } other)
        {
            instance = other;
            return other;
        }
        Singletons.OnReset(static () => instance = null);
        // Its constructor has made it the instance.
        var made = new GameObject(NodeName).Add<T>();
        made.OnCreated();
        return made;
    }
}
