using Game.Frame;

namespace Game.Guide;

/// <summary>The lessons.</summary>
public sealed class GuideFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.SubSystem<GuideSubSystem>();
        game.HoldHomeWhile(static () => QZ7GameGuideManager.Instance.CheckGuideIsRunning());
    }
}
