using Game.Frame;

namespace Game.App;

/// <summary>Brings the subsystems that only scripts and partners use. <see cref="GameMain"/> has the game's own.</summary>
public sealed class MyGame : Game
{
    protected override void _InitSubSystems(SubSystemManager all)
    {
        all.AddSubSystem<RenderTextureFactory>("Gameplay");
        all.AddSubSystem<ItemFragmentSubSystem>();
        all.AddSubSystem<GameplayInfoManager>();
    }
}
