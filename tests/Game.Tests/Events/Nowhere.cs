using Game.Frame;

namespace Game.Tests.Events;

/// <summary>An empty scene, for tests in which the player must only be somewhere.</summary>
internal sealed class Nowhere : FsmState<SceneFsm>
{
    public override void Enter(object[] args) { }

    public override void Exit() { }
}
