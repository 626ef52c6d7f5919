using Engine;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>The look into the running game: any class by its name, the rooms, the windows and the save.</summary>
public class MBCodeMemInspector() : GuiPanel("Inspector")
{
    private Vector2 scroll;
    private string inputType = "Game.App.Main";

    protected Inspector v { get; } = new();

    protected override string Status =>
        $"memory {Environment.WorkingSet >> 20} MB     objects {GC.GetTotalMemory(false) >> 20} MB     collections {GC.CollectionCount(0)}";

    protected override void Awake()
    {
        base.Awake();
        v.SetVisualizer(typeof(StorageBase), new SaveRecordVisualizer());
    }

    protected override void OnGUI()
    {
        // An edit goes past the properties that would have a picture drawn anew.
        if (!Gui.Current.IsLayout)
            Common.CameraManager.ReRenderAll();
        using var view = GUITools.Scroll(ref scroll);
        v.Inspect("Inspector Options", "options", v.options);
        using (Gui.Current.Named("Input Type"))
            inputType = GUITools.SearchField("Input Type", inputType);
        Inspect(inputType, FindType(inputType));
        Inspect("RoomManager", RoomManager.Instance);
        Inspect(nameof(QualityMgr), typeof(QualityMgr));
        InspectLastRoots();
    }

    protected virtual void InspectLastRoots()
    {
        Inspect("UIManager", UIManager.Instance);
        if (!StorageManager.Instance.Inited)
            return;
        var isEdited = InspectSave();
        if (!isEdited)
            return;
        // Entries of a container are changed without its own counting, so the save is marked here.
        StorageManager.Instance.LocalVersion++;
        StorageManager.Instance.SyncForce = true;
        DebugCmdExecute.RefreshCounters();
    }

    protected bool Inspect(string name, object? root) => v.Inspect(name, name, root);

    // Shows the save; true when it was edited. Its entries cannot be set to null, because the game needs all of them, also at its
    // next start.
    private bool InspectSave()
    {
        v.AllowsNull = false;
        try
        {
            return Inspect("Save", StorageManager.Instance.Records.ToDictionary(static record => record.GetType().Name));
        }
        finally
        {
            v.AllowsNull = true;
        }
    }

    private static Type? FindType(string fullName) =>
        fullName.Length == 0
            ? null
            : AppDomain
                .CurrentDomain.GetAssemblies()
                .Select(assembly => assembly.GetType(fullName))
                .FirstOrDefault(static type => type is not null);
}

/// <summary>The same with the frame rate, and the screen's settings in place of windows and save.</summary>
public sealed class ProfileWindow : MBCodeMemInspector
{
    private readonly ProfilerSystem meter = new();

    protected override string Status => $"{meter.FPS:F1} pictures a second     {base.Status}";

    protected override void Update(float dt)
    {
        meter.Update(Time.RealDelta);
        base.Update(dt);
    }

    protected override void InspectLastRoots() => Inspect(nameof(Screen), typeof(Screen));
}
