using Engine;
using Engine.Data;

namespace Game.App;

/// <summary>Starts the services in their order, drives the scenes, and reacts when the window pauses, gets the keyboard or closes.</summary>
public sealed class GameMain : Component
{
    private SceneFsm scenes = null!;

    protected override void Awake() => scenes = Add<SceneFsm>();

    protected override void Start()
    {
        if (!GameProgram.Options.EmptyStage) scenes.InitState();
    }

    protected override void Update(float dt) => scenes.UpdateCurrFSM(dt);

    protected override void OnPause(bool paused)
    {
        if (paused) SaveAll();
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_OnApplicationPause, paused));
    }

    protected override void OnQuit() => SaveAll();

    private static void SaveAll()
    {
        Preferences.Flush();
    }
}
