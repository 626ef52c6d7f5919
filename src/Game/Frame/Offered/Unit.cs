/*
 * Loads a figure by path under a holder node and registers it with GameplayInfoManager, so that a
 * query from one of its parts can climb to the unit's number. Load swaps the figure and collects
 * its parts anew, while the holder and the number stay. Dispose removes both figure and holder.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Sdk.Assets;
using static Game.Frame.GameplayInfoManager;

namespace Game.Frame;

/// <summary>A numbered figure that is loaded by path, with its bones, pictures and particles at hand.</summary>
public sealed class Unit : IDisposable
{
    private static int currentGUID = 1;

    /// <summary>
    /// The first unit gets 1, the next 2; loading another path keeps the number.
    /// </summary>
    private readonly int _id = currentGUID++;
    private GameObject? model;

    public enum LoadStatus
    {
        NotLoad,
        Loading,
        Loaded,
    }

    /// <summary>Holds the figure; null once the unit is disposed.</summary>
    public Node? Node { get; private set; } = new();

    public string Path { get; private set; } = "";

    public LoadStatus Status { get; private set; }

    public Skeleton? Skeleton { get; private set; }

    public RendererWrapper? RendererWrapper { get; private set; }

    public HitArea[] BoxColliders { get; private set; } = [];

    public Particles[] ParticleSystems { get; private set; } = [];

    public Image? MeshFilter { get; private set; }

    public int GetID() => _id;

    public bool IsDispose() => Node is null;

    public bool IsLoaded() => Status == LoadStatus.Loaded;

    /// <summary>Takes the place of the figure before. Calls back at once, and only when there is such a tree.</summary>
    public void Load(string path, Action<GameObject>? onLoad = null)
    {
        Status = LoadStatus.Loading;
        Path = path;
        Node?.Name = $"unit({_id}):{path}";
        if (ResourcesManager.Instance.LoadResource<GameObject>(path) is not { } template)
        {
            Log.Error($"Unit {_id} cannot load '{path}'");
            return;
        }
        if (Node is null)
            return;
        // Only now does the earlier figure go, so a path that fails to load leaves it in place.
        Unload();
        model = GameObject.Instantiate(template, Node.GameObject);
        model.Position = Vector2.Zero;
        model.Rotation = 0;
        model.Scale = Vector2.One;
        var parts = new ComponentCollector(model);
        Skeleton = new Skeleton(parts.Transforms);
        RendererWrapper = new RendererWrapper(parts.Renderers);
        BoxColliders = parts.BoxColliders;
        ParticleSystems = parts.ParticleSystems;
        MeshFilter = parts.FirstMeshFilter;
        GameplayInfoManager.Instance.Register(
            model.GetInstanceID(),
            new GameplayInfo { id = _id, type = GameplayInfo.GameInfoType.Unit }
        );
        // Set before the callback, which can therefore rely on IsLoaded and the parts collected
        // above.
        Status = LoadStatus.Loaded;
        onLoad?.Invoke(model);
    }

    public void Dispose()
    {
        Unload();
        Node?.Dispose();
        Node = null;
        Status = LoadStatus.NotLoad;
    }

    /// <summary>
    /// Does nothing without a figure, so a first Load or a second Dispose passes through.
    /// </summary>
    private void Unload()
    {
        if (model is null)
            return;
        // Needs the model's id, so it comes before the model is destroyed and forgotten.
        GameplayInfoManager.Instance.UnRegister(model.GetInstanceID());
        model.Destroy();
        model = null;
    }
}
