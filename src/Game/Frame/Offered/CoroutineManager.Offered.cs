using Engine;

namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CoroutineManager
{
    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void StopAllCoroutines() => host?.StopRoutines();
}
