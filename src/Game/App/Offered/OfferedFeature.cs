using Engine;
using Game.Frame;

namespace Game.App;

/// <summary>Starts what only scripts and partners use, so that they find it.</summary>
public sealed class OfferedFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () => Root.Find("Game")?.Add<MyMain>());
        game.AtLaunch(static () => new PartnerLessons().Listen());
    }
}
