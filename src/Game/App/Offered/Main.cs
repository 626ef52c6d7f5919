using Engine;
using Game.Frame;

namespace Game.App;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Leads to the running <see cref="App.Game"/>.</summary>
public abstract class Main : Component
{
    public static Game Game { get; private set; } = null!;

    protected override void Awake() => Game = new Game();

    protected override void Update(float dt) => Game.Update(dt);

    protected override void OnPause(bool paused) => EventDispatcher.Queue(EventEnum.OnApplicationPause, paused);
}
