using System.Collections;
using Engine;

namespace Game.Frame;

/// <summary>Runs routines that must outlive the window or scene that started them.</summary>
public sealed partial class CoroutineManager : GlobalSystem<CoroutineManager>, IInitable
{
    private MBCoroutine? host;

    public void Init() => host = new GameObject("Framework.CoroutineManager").Add<MBCoroutine>();

    /// <summary>Starts a routine; null when there is none, or the game has ended.</summary>
    public Routine? StartCoroutine(IEnumerator? routine) => routine is not null && host ? host.StartRoutine(routine) : null;

    public void Release()
    {
        host?.Node.Destroy();
        host = null;
    }
}
