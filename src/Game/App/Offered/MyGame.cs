using Game.Frame;

namespace Game.App;

/// <summary>Brings the subsystems that only scripts and partners use. <see cref="GameMain"/> has the game's own.</summary>
public sealed class MyGame : Game
{
    protected override void _InitSubSystems()
    {
        _subSystemManager.AddSubSystem<RenderTextureFactory>("Gameplay");
        _subSystemManager.AddSubSystem<ItemFragmentSubSystem>();
        _subSystemManager.AddSubSystem<GameplayInfoManager>();
    }
}
