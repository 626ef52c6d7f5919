/*
 * Passes the component's life cycle on to one Game, which hands it to its subsystems. The static
 * Game is null until Awake has run.
 */
using Engine;
using Game.Frame;

namespace Game.App;

/// <summary>Carries the <see cref="App.Game"/> through the run.</summary>
public sealed class Main : Component
{
    public static Game Game { get; private set; } = null!;

    protected override void Awake()
    {
        Game = new Game();
        Game.Init();
    }

    protected override void Start() => Game.Start();

    protected override void Update(float dt) => Game.Update();

    protected override void OnPause(bool paused)
    {
        Game.OnApplicationPause(paused);
        // Sent after the subsystems were told, so listeners find them already paused or resumed.
        EventDispatcher.Instance.DispatchEvent(new BaseEvent(EventEnum.OnApplicationPause, paused));
    }

    protected override void OnDestroy() => Game.Release();
}
