using Engine;

namespace Sdk.Core;

/// <summary>
/// Calls all registered actions every frame, to the end of the run. <see cref="TimerManager"/> also passes the frame's time.
/// </summary>
public sealed class GeneralUpdate : Manager<GeneralUpdate>
{
    private Action? updates;

    public void Register(Action? action) => updates += action;

    protected override void Update(float dt) => updates.Run();
}
