/*
 * Stops one routine or all of the host's; a null routine or host is passed over.
 */
using Engine;

namespace Game.Frame;

public sealed partial class CoroutineManager
{
    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void StopAllCoroutines() => host?.StopRoutines();
}
