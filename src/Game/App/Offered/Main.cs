using Engine;
using Game.Frame;

namespace Game.App;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Carries the <see cref="App.Game"/> through the run.</summary>
public abstract class Main : Component
{
    public static Game Game { get; private set; } = null!;

    protected abstract Game _CreateGame();

    protected override void Awake()
    {
        Game = _CreateGame();
        Game.Init();
    }

    protected override void Start() => Game.Start();

    protected override void Update(float dt) => Game.Update();

    protected override void OnPause(bool paused)
    {
        Game.OnApplicationPause(paused);
        EventDispatcher.Queue(EventEnum.OnApplicationPause, paused);
    }

    protected override void OnDestroy() => Game.Release();
}
