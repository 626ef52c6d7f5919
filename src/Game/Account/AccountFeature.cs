using Engine;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Account;

/// <summary>The player's accounts, and the choice between two saves.</summary>
public sealed class AccountFeature : Feature
{
    private const string Tab = "Account, mail";

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
        {
            SDK.GetInstance().AskSignIn = SignInController.Open;
            // A run that skips the title picture signs in beside whatever it shows.
            if (GameOptions.Current is { EmptyStage: true } or { Level.Length: > 0 })
                SignIn.Begin();
            // Listens from its first use on.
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
        game.Commands(Tab, static () =>
            [
                Closes("Meet another save\nanything: it is forced", static (forced, _) => MeetOwnSave(forced.Length > 0)),
                Closes("Sign in elsewhere", static (_, _) => SignInElsewhere()),
                new("Set the first start\nseconds ago (a day)", static (seconds, _) => SetInstalled(
                        seconds.Length == 0 ? 86_400
                        : ulong.TryParse(seconds, out var ago) ? ago
                        : 0
                    )),
            ]
        );
        game.Command(Tab, "Ask for remote configuration", static (_, _) => Say(ConfigHubManager.Instance.DebugCacheGetRemote()));
    }

    /// <summary>As if a copy of this save had come from another device. Also a forced one is asked about here.</summary>
    internal static void MeetOwnSave(bool isForced)
    {
        var copy = new Protocol.Profile { Json = StorageManager.Instance.ToJson(), Force = isForced };
        EventManager.Instance.Trigger<ProfileConflictEvent>().Data(copy).Trigger();
        // The storage itself would take its own copy for a lost answer. With the server's version the choice is the only one: else
        // the next upload would meet the server's save as another one.
        SDKEventsHandler.Choose(new(copy) { Version = StorageManager.Instance.RemoteVersionACK });
    }

    internal static void SignInElsewhere() => EventManager.Instance.Trigger<AccountLoginOtherDeviceEvent>().Trigger();

    // Not before 1970.
    private static void SetInstalled(ulong secondsAgo)
    {
        var now = (ulong)CommonUtils.GetTimeStamp();
        var moment = now - Math.Min(secondsAgo, (now - 1) / 1000) * 1000;
        StorageManager.Instance.GetStorage<StorageCommon>().InstalledAt = moment;
        CommonUtils.Tell($"New register time\n{DateTime.UnixEpoch.AddMilliseconds(moment):yyyy-MM-dd hh:mm:ss}");
    }

    private static void Say<T>(T result) => CommonTipsCtrl.Instance.OpenTips($"{result}");

    private static Protocol.Profile AnotherSave() =>
        new()
        {
            Version = 4711,
            Json = $$"""
                {"StorageCommon": {"updatedAt": {{Utils.GetTimeStamp(Host.Clock().AddHours(-27))}} },
                 "StorageGame": {"coinData": {"1": {"_vc0": 1500.0, "_vc1": 6450} } }, "StorageSolitaire": {"currentSolitaireLevel": 41} }
                """,
        };
}
