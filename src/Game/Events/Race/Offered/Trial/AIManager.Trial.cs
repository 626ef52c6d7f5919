/*
 * Creates trial systems, keeps them in a list and updates them together from the frame loop.
 * CreateRaceAISystem enters a system there, and ReleaseAISystem releases its behaviours and takes
 * it out, after which it gets no more updates. Disabling the manager releases those still listed.
 */
namespace Game.Events.Race;

// Steps the rivals of the trial race by the frame. The race of an event says itself when its rivals play.
public sealed partial class AIManager
{
    public const float AIUPDATEFRAME = 30;

    private readonly List<BaseAISystem> aiSystems = [];
    private float sinceTick;

    public static bool DEBUGMODE => AITest.Instance;

    public RaceAISystem CreateRaceAISystem(
        IEnumerable<int> behaviorid,
        Action<AIProperty.RaceAIRuntimeProperty>? onRuntimePropertyChange
    )
    {
        var system = new RaceAISystem();
        system.Initialize();
        system.CreateAIBehavior(behaviorid, onRuntimePropertyChange);
        aiSystems.Add(system);
        return system;
    }

    public void ReleaseAISystem(BaseAISystem? aiSystem)
    {
        if (aiSystem is null)
            return;
        aiSystem.ReleaseBehaviors();
        aiSystems.Remove(aiSystem);
    }

    public void UpdateAISystem()
    {
        for (var i = 0; i < aiSystems.Count; i++)
            aiSystems[i].UpdateBehaviors();
    }

    protected override void Update(float dt)
    {
        sinceTick += dt;
        if (sinceTick < 1 / AIUPDATEFRAME)
            return;
        // Keeps the remainder but not missed steps: a frame of 0.05 s gives one update and leaves
        // about 0.017 s.
        sinceTick %= 1 / AIUPDATEFRAME;
        UpdateAISystem();
    }

    /// <summary>
    /// Walks a copy, because ReleaseAISystem removes from the list itself.
    /// </summary>
    protected override void OnDisable() => Array.ForEach([.. aiSystems], ReleaseAISystem);
}
