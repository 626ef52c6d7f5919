using System.Runtime.CompilerServices;
using Engine;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Lends copies of trees by their path and keeps a few of those that come back. One pool serves everybody. Code that throws its
/// copies away together makes a pool of its own, below a node of its own. The game itself borrows from <see cref="Pool"/>.
/// </summary>
public sealed partial class SimpleGameObjectPool : Singletion<SimpleGameObjectPool>
{
    // A copy that comes back is destroyed when so many are free already and so many exist in all.
    private const int FREE_CAPACITY = 10;
    private const int TOTAL_CAPACITY = 15;

    private readonly Dictionary<string, SharePool> sharePoolDict = [];
    private readonly ConditionalWeakTable<GameObject, SharePool> madeBy = [];
    private GameObject root;

    public SimpleGameObjectPool()
        : this(new GameObject("SimpleGameObjectPool")) { }

    /// <summary>Copies wait below the root, switched off; without it none is kept.</summary>
    public SimpleGameObjectPool(GameObject root) => this.root = root;

    /// <summary>
    /// A switched-on copy. One that was used before still stands below the pool's root, as it was left. No path, or one without a
    /// tree, gives an empty node.
    /// </summary>
    public GameObject Create(string path = "")
    {
        var pool = CreatePool(path);
        while (pool.Free.TryPop(out var free))
        {
            if (!free)
                continue;
            free.Active = true;
            return free;
        }
        return Make(pool);
    }

    /// <summary>Makes copies ahead of need, until this many are free; the callback puts each aside.</summary>
    public void CreateCache(string path, Action<GameObject>? recycle_callback, int count)
    {
        var pool = CreatePool(path);
        for (var missing = count - pool.Free.Count; missing > 0; missing--)
        {
            var made = Make(pool);
            recycle_callback?.Invoke(made);
            pool.Free.Push(made);
        }
    }

    /// <summary>A copy that comes back is destroyed when so many are free already and so many exist in all.</summary>
    public void SetCapacity(string path, int freeCapacity, int totalCapacity)
    {
        var pool = CreatePool(path);
        pool.FreeCapacity = freeCapacity;
        pool.TotalCapacity = totalCapacity;
    }

    /// <summary>
    /// Takes a copy back. True when it was destroyed instead, because there are enough copies or it does not belong to this pool.
    /// </summary>
    public bool Release(GameObject? go)
    {
        if (!go)
            return true;
        // Nothing is kept without a root, nor what was made elsewhere or before its path was cleared.
        if (!root || !madeBy.TryGetValue(go, out var pool) || sharePoolDict.GetValueOrDefault(pool.Path) != pool)
        {
            go.Destroy();
            return true;
        }
        if (pool.Free.Contains(go))
            return false;
        if (pool.Free.Count >= pool.FreeCapacity && pool.Total >= pool.TotalCapacity)
        {
            pool.Total--;
            go.Destroy();
            return true;
        }
        Engine.Animation.Tweens.KillTweens(go);
        go.SetParent(root, keepPlace: true);
        go.Active = false;
        pool.Free.Push(go);
        return false;
    }

    /// <summary>Destroys the unused copies of a tree. Those in use are no longer the pool's.</summary>
    public void Clear(string path = "")
    {
        if (!sharePoolDict.Remove(path, out var pool))
            return;
        foreach (var free in pool.Free)
            free.Destroy();
    }

    public void ClearAll()
    {
        foreach (var path in sharePoolDict.Keys.ToArray())
            Clear(path);
    }

    /// <summary>The copies of that tree; makes their pool when there is none yet.</summary>
    public SharePool CreatePool(string path)
    {
        if (sharePoolDict.TryGetValue(path, out var pool))
            return pool;
        var template = path.Length > 0 ? ResourcesManager.Instance.LoadResource<GameObject>(path) : null;
        pool = new SharePool(path, template);
        sharePoolDict[path] = pool;
        return pool;
    }

    private GameObject Make(SharePool pool)
    {
        var made = pool.Template is { } template ? GameObject.Instantiate(template) : new GameObject("GameObject");
        madeBy.Add(made, pool);
        pool.Total++;
        return made;
    }

    public sealed class SharePool(string path, GameObject? template)
    {
        public readonly string Path = path;
        public readonly GameObject? Template = template;
        public readonly Stack<GameObject> Free = [];
        public int FreeCapacity = FREE_CAPACITY;
        public int TotalCapacity = TOTAL_CAPACITY;
        public int Total;
    }
}
