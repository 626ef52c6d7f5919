using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>Lists the components of a tree by type: parents before children, and at most one of a type from each node.</summary>
public sealed class ComponentCollector(GameObject go)
{
    public GameObject[] Transforms { get; } = [.. Walk(go)];

    public Graphic[] Renderers { get; } =
    [
        .. Walk(go)
            .Select(static node => node.Components.OfType<Graphic>().FirstOrDefault(static each => each is not HitArea))
            .OfType<Graphic>(),
    ];

    public Graphic? FirstRenderer => Renderers.FirstOrDefault();

    public HitArea[] BoxColliders { get; } = CollectAll<HitArea>(go);

    public Particles[] ParticleSystems { get; } = CollectAll<Particles>(go);

    /// <summary>The game has no meshes, so these are its images.</summary>
    public Image[] MeshFilters { get; } = CollectAll<Image>(go);

    public Image? FirstMeshFilter => MeshFilters.FirstOrDefault();

    public static T[] CollectAll<T>(GameObject go)
        where T : class => [.. Walk(go).Select(static node => node.Get<T>()).OfType<T>()];

    public static void Collect<T>(GameObject trans, List<T> list, bool recrusive)
        where T : class
    {
        if (recrusive)
            list.AddRange(CollectAll<T>(trans));
        else if (trans.Get<T>() is { } own)
            list.Add(own);
    }

    private static List<GameObject> Walk(GameObject top)
    {
        List<GameObject> nodes = [top];
        top.VisitChildren(nodes.Add);
        return nodes;
    }
}
