using Engine;
using Game.Frame;
using Sdk.Network;

namespace Game.Startup;

/// <summary>The title picture, the terms and the sign-in.</summary>
public sealed class StartupFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () => BIManager.Instance.MaySend = static () => !PrivacyModel.Instance.ShouldShowPrivacy());
        game.AtLaunch(static () => new GameObject(nameof(SaveNotices)).Add<SaveNotices>());
        game.Scene<SceneFsmLoading>(SceneType.Loading);
        game.Scene<SceneFsmLogin>(SceneType.Login);
        game.Past(LoginController.MakePast);
        game.Need(SceneType.Login, () => ["sprites/sprites.txt", .. game.Tables.Select(static file => file.ResourcePath + ".json")]);
    }
}
