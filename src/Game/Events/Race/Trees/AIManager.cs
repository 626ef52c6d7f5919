/*
 * Keeps the list of running systems and steps them at most 30 times a second. A system is listed
 * once its rivals exist, and Update drives it until it is released or the manager is disabled.
 */
using Engine;
using Sdk.Core;

namespace Game.Events.Race;

/// <summary>
/// Numbers the participants, and steps the systems that run by the frame: those of the trial race. The race of an event says
/// itself when its rivals play.
/// </summary>
public sealed class AIManager : Manager<AIManager>
{
    public const string NPCNAME = "AI_";
    public const float AIUPDATEFRAME = 30;

    private readonly List<BaseAISystem> aiSystems = [];
    private int AIGID = 100_000;
    private float sinceTick;

    public static bool DEBUGMODE => AITest.Instance;

    internal Random Random { get; } = new(Host.Random.Next());

    public static int GetAIGID() => ++Instance.AIGID;

    public RaceAISystem CreateRaceAISystem(
        IEnumerable<int> behaviorid,
        Action<AIProperty.RaceAIRuntimeProperty>? onRuntimePropertyChange
    )
    {
        var system = new RaceAISystem();
        // Comes first because it makes the rules object that the new rivals receive.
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
        // Keeps the fraction but drops whole steps that were missed: a frame of 0.12 s leads to
        // one update, not three.
        sinceTick %= 1 / AIUPDATEFRAME;
        UpdateAISystem();
    }

    /// <summary>
    /// Walks a copy, because ReleaseAISystem removes entries from the list.
    /// </summary>
    protected override void OnDisable() => Array.ForEach([.. aiSystems], ReleaseAISystem);
}
