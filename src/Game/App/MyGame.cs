using Game.Frame;

namespace Game.App;

/// <summary>
/// The subsystems of this game: the frame's, then those that the features bring. Some are there for partners alone, and lie on a
/// shelf <c>Offered</c>.
/// </summary>
public sealed class MyGame : Game
{
    protected override void _InitSubSystems(SubSystemManager all)
    {
        all.AddSubSystem<CoroutineManager>("Framework");
        all.AddSubSystem<SDKManagerPack>();
        all.AddSubSystem<NetworkSubSystem>();
        all.AddSubSystem<RenderTextureFactory>();
        all.AddSubSystem<Texture2DFactory>();
        all.AddSubSystem<QualitySubSystem>();
        all.AddSubSystem<GameSettingSubSystem>("Gameplay");
        all.AddSubSystem<UserData>();
        all.AddSubSystem<ItemFragmentSubSystem>();
        all.AddSubSystem<GamePauseManager>();
        all.AddSubSystem<GameplayInfoManager>();
        all.AddSubSystem<SmallGames>();
        foreach (var register in Sockets.Instance.SubSystems)
            register(all);
    }
}
