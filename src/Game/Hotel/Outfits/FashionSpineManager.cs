using Engine;
using Sdk.Core;

namespace Game.Hotel;

/// <summary>
/// Makes the figures of <c>resources/Character</c> for the wardrobe, one in a frame. They belong to the caller.
/// </summary>
public sealed partial class FashionSpineManager : Manager<FashionSpineManager>
{
    private static int lastId;

    private readonly Dictionary<string, GameObject> spinePrefabs = [];
    private readonly List<FashionSpineTask> tasks = [];

    /// <summary>The callback gets null when there is no such figure.</summary>
    public int CreateTask(string spineFile, Action<SpineController?> cb)
    {
        lastId++;
        tasks.Add(new(lastId, spineFile, cb));
        return lastId;
    }

    public void Release()
    {
        tasks.Clear();
        spinePrefabs.Clear();
    }

    protected override void Update(float dt)
    {
        if (tasks is not [var task, ..])
            return;
        tasks.RemoveAt(0);
        task.CallBack(Make(task.FileName));
    }

    private SpineController? Make(string file)
    {
        var tree = spinePrefabs.GetValueOrDefault(file) ?? Resources.Load<GameObject>($"Character/{file}");
        if (tree is null)
            return null;
        spinePrefabs[file] = tree;
        var figure = GameObject.Instantiate(tree);
        foreach (var child in figure.Children)
            child.Active = child.Name is "Root" or "vfx_effects";
        return figure.Find("Root")?.Add<SpineController>();
    }

    private sealed record FashionSpineTask(int Id, string FileName, Action<SpineController?> CallBack);
}
