using Engine;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Account;

/// <summary>The player's accounts, and the choice between two saves.</summary>
public sealed class AccountFeature : Feature
{
    private const string Tab = "Account";

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
        {
            SDK.GetInstance().AskSignIn = SignInController.Open;
            // A run that skips the title picture signs in beside whatever it shows.
            if (GameOptions.Current is { EmptyStage: true } or { Level.Length: > 0 }) SignIn.Begin();
            _ = SDKEventsHandler.Instance;
        });
        game.HoldHomeWhile(static () => SDKEventsHandler.Instance.IsAsking);

        game.Sample(AppleLoginController.Path, static () => AppleLoginController.Open()?.InitInGame());
        game.Sample(SignInController.Path, static () => SignInController.Open(new(StandInAccount.Social, static _ => { })));
        game.Sample(ChooseProgressController.Path, static () => ChooseProgressController.Open(AnotherSave()));

        game.Command(Tab, "Upload the save", static (_, _) => StorageManager.Instance.SyncForceRemote = true);
        game.Command(Tab, "Let the token expire", static (_, _) => AccountManager.Instance.OnTokenExpire());
        game.Command(Tab, "Leave the Beach Club", static (_, _) => AccountManager.Instance.LogoutWithFacebook(Say));
        game.Command(Tab, "Give back the Hotel Key", static (_, _) => AccountManager.Instance.LogoutWithApple(Say));
        game.Command(Tab, "Count friends", static (_, _) => FacebookManager.Instance.GetFBFriendInGame(static friends => Say(friends.Count)));
        game.Command(Tab, "Ask a friend to play\nid", static (id, _) => FacebookManager.Instance.SendRequest([id]));
        game.Command(Tab, "Invite friends\nwords", static (words, _) => FacebookManager.Instance.AppRequest(words));
        game.Command(Tab, "Ask for remote configuration", static (_, _) => Say(ConfigHubManager.Instance.DebugCacheGetRemote()));
    }

    private static void Say<T>(T result) => CommonTipsCtrl.Instance.OpenTips($"{result}");

    private static Protocol.Profile AnotherSave() => new()
    {
        Version = 4711,
        Json = $$"""
            {"StorageCommon": {"updatedAt": {{Utils.GetTimeStamp(Host.Clock().AddHours(-27))}} },
             "StorageGame": {"coinData": {"1": {"_vc0": 1500.0, "_vc1": 6450} } }, "StorageSolitaire": {"currentSolitaireLevel": 41} }
            """,
    };
}
