using Engine;
using Game.Frame;

namespace Game.Debug;

/// <summary>The look into the running game: any class by its name, the rooms, the windows and the save.</summary>
public sealed class MBCodeMemInspector() : GuiPanel("Inspector", fontSize: 32)
{
    private readonly MemoryRoots roots = new();

    protected override string Status => MemoryRoots.Status;

    protected override void OnGUI() => roots.Draw(roots.InspectWindowsAndSave);
}

/// <summary>The same with the screen's settings in place of windows and save. It shows nothing by itself.</summary>
public sealed class ProfileWindow : Component
{
    private readonly MemoryRoots roots = new();

    /// <summary>Draws into the running pass of another panel, which calls it once a pass.</summary>
    public void _CodeMemInspecting(ProfilerSystem? profilerSys) =>
        GuiPanel.Guard(() => roots.Draw(() => roots.Inspect(nameof(Screen), typeof(Screen))));
}

/// <summary>Shows a <see cref="ProfileWindow"/> below the frame rate.</summary>
public sealed class ProfilePanel() : GuiPanel("Inspector")
{
    private readonly ProfilerSystem meter = new();
    private ProfileWindow window = null!;

    protected override string Status => $"{meter.FPS:F1} pictures a second     {MemoryRoots.Status}";

    protected override void Awake()
    {
        base.Awake();
        window = Node.Add<ProfileWindow>();
    }

    protected override void Update(float dt)
    {
        meter.Update(Time.RealDelta);
        base.Update(dt);
    }

    protected override void OnGUI() => window._CodeMemInspecting(meter);
}
