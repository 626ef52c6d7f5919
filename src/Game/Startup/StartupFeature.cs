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
        game.Commands("Platform", static () =>
        [
            new("Show the terms if due", static (_, _) =>
            {
                if (!PrivacyModel.Instance.ShouldShowPrivacy()) throw new FormatException("They are not due: developers are never asked.");
                PrivacyModel.Instance.TryToShowPrivacy();
            }) { ClosesMenu = true },
            new("Show the terms", static (_, _) => UI.UIManager.Instance.OpenWindow<PrivacyPolicyController>(UI.UIWindowType.PopupTip)) { ClosesMenu = true },
            new("Forget the terms and quit", static (_, _) =>
            {
                PrivacyModel.Instance.Forget();
                Host.Quit();
            }),
        ]);
    }
}
