/*
 * Registers the start with the game: launch actions, the loading and login scenes, the login's
 * files, a ready-made player's past and some commands. Nearly everything is handed over as a
 * callback, so its conditions are read when it runs and not when Plug does.
 */
using Engine;
using Game.Frame;
using Game.Homecoming;
using Sdk.Network;
using static Game.Frame.DebugCfg;

namespace Game.Startup;

/// <summary>The title picture, the terms and the sign-in.</summary>
public sealed class StartupFeature : Feature
{
    public override void Plug(Sockets game)
    {
        // Asked anew at each call, so agreement given during the run counts without a restart.
        game.AtLaunch(static () =>
            BIManager.Instance.MaySend = static () => GameOptions.Current.Debug || !PrivacyModel.Instance.ShouldShowPrivacy()
        );
        game.AtLaunch(static () => new GameObject(nameof(SaveNotices)).Add<SaveNotices>());
        game.Scene<SceneFsmLoading>(SceneType.Loading);
        game.Scene<SceneFsmLogin>(SceneType.Login);
        game.Past(LoginController.MakePast);
        // The list is built when FindMissing asks, so it includes tables added after this call. A
        // table at "a/b" is looked for as "a/b.json".
        game.Need(SceneType.Login, () =>
            ["sprites/sprites.txt", .. game.Tables.Select(static file => file.ResourcePath + ".json")]
        );
        game.Commands("Platform", static () => [
                // Windows that otherwise only appear at a start.
                Closes("Show the terms if due", static (_, _) => PrivacyModel.Instance.TryToShowPrivacy()),
                Closes("Show the terms", static (_, _) =>
                    UI.UIManager.Instance.OpenWindow<PrivacyPolicyController>(UI.UIWindowType.PopupTip)
                ),
                Closes("Load behind a world's picture\nor a tree below UI", static (tree, _) =>
                {
                    // Checked before home is left, so a wrong name changes nothing. An empty one
                    // passes.
                    if (tree.Length > 0 && !Resources.Has<GameObject>("UI/" + tree))
                        throw new FormatException($"There is no tree UI/{tree}.");
                    Rooms.StateInHome.Instance.Exit();
                    UiLoadingController.SetLoadingPrefab(tree);
                    UiLoadingController.Show();
                    UiLoadingController.Instance?.ReloadFromData();
                    // Home goes along as the first argument, which LoadingController reads as its
                    // next scene; without it the pass would lead to the login.
                    Engine.Animation.Tweens.Delay(
                        2,
                        static () => SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Home),
                        UiLoadingController.Instance?.Node
                    );
                }) with
                {
                    NeedsHome = true,
                },
                new("Forget the terms and quit", static (_, _) =>
                {
                    // Clears both the machine's mark and the save's, since either one alone counts
                    // as agreement.
                    PrivacyModel.Instance.Forget();
                    Host.Quit();
                }),
            ]);
    }
}
