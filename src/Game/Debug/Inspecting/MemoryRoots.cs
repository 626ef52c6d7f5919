using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>Where a look into the running game begins. It keeps what is unfolded from pass to pass.</summary>
internal sealed class MemoryRoots
{
    private readonly Inspector v = new();
    private Vector2 scroll;
    private string inputType = "Game.App.Main";

    public MemoryRoots() => v.SetVisualizer(typeof(StorageBase), new SaveRecordVisualizer());

    public static string Status =>
        $"memory {Environment.WorkingSet >> 20} MB     objects {GC.GetTotalMemory(false) >> 20} MB     collections {GC.CollectionCount(0)}";

    public void Draw(Action drawLast)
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
        drawLast();
    }

    public bool Inspect(string name, object? root) => v.Inspect(name, name, root);

    public void InspectWindowsAndSave()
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
