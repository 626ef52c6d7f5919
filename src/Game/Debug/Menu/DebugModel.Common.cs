using Game.Frame;
using Game.Social;
using Game.UI;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Debug;

// The tab "Common".
public sealed partial class DebugModel
{
    private const long DayMilliseconds = 86_400_000;

    public List<DebugCfg> GetCommonCfg()
    {
        var plugged = new PluggedCommands();
        return
        [
            plugged.Closes("Reset the fail pack"),
            plugged.Closes("Reset the starter pack"),
            plugged.Closes("Reset the promotion"),
            plugged.Closes("Show the promotion"),
            plugged.Stays("Daily gift"),
            plugged.Stays("Next daily gift"),
            plugged.Stays("Set daily gifts taken"),
            plugged.Stays("Daily gifts from the start"),
            plugged.Closes("Set no adverts"),
            Closes("Set the A/B test group\ndoes nothing", static (_, _) => { }),
            plugged.Closes("Reload the test group"),
            Closes("Log the A/B test's state\ndoes nothing", static (_, _) => { }),
            plugged.Closes("No-adverts tip"),
            plugged.Closes("Wipe the save"),
            Closes("Invite friends", static (_, _) =>
                UIManager.Instance.OpenWindow(
                    HotelInviteBackgroundController.Path,
                    UIWindowType.PopupTip,
                    HotelInviteBackgroundController.TabType.Invite
                )
            ),
            plugged.Stays("Debug push"),
            plugged.Stays("New-version gift"),
            plugged.Stays("Share an endless game"),
            plugged.Stays("Name the second field"),
            plugged.Stays("Show or hide FPS"),
            plugged.Closes("TipNetworkError"),
            plugged.Stays("Notice: sign-in refused"),
            plugged.Stays("Set keys"),
            plugged.Closes("Set energy"),
            plugged.Stays("Set a hotel booster"),
            plugged.Stays("Clear the save"),
            plugged.Closes("Like Us"),
            plugged.Stays("Forget the world lessons"),
            plugged.Stays("Rate Us"),
            Closes("ClearDailyBonus", static (_, _) =>
            {
                var yesterday = (int)(CommonUtils.GetTimeStamp() / DayMilliseconds) - 1;
                var saved = StorageManager.Instance.GetStorage<StorageHotel>();
                saved.LastLoginDay = yesterday;
                saved.LastClaimDailyBonusDay = yesterday;
            }),
            plugged.Stays("Meet another save"),
            plugged.Closes("Set unlimited energy"),
            plugged.Stays("Show the terms if due"),
            plugged.Stays("Show the terms"),
            plugged.Stays("Wait"),
            plugged.Stays("Sign in elsewhere"),
            plugged.Stays("Clear advert counts and pauses"),
            plugged.Stays("Forget the terms and quit"),
            plugged.Stays("Repeat a reminder"),
            plugged.Stays("Send a test statistic"),
            plugged.Stays("GetConfig"),
            plugged.Stays("Rate Us iOS"),
            plugged.Stays("Share a feat"),
            plugged.Stays("Share a new room"),
            plugged.Stays("App Request"),
            plugged.Stays("FBFeedShare"),
            plugged.Stays("Invite by clipboard"),
            plugged.Stays("Invite by message"),
            plugged.Stays("Show text keys"),
            plugged.Stays("Notice: purchase not delivered"),
            plugged.Stays("Turn the log off"),
            plugged.Stays("Turn the log on"),
            plugged.Stays("Set the test dishes"),
            plugged.Stays("Show the announcement"),
            plugged.Stays("Switch the upgrades' test mode"),
            plugged.Stays("Buy no adverts"),
            plugged.Stays("Restore no adverts"),
            plugged.Stays("Forget the no-adverts tips"),
            plugged.Stays("Set the first start"),
            plugged.Stays("Forget the like"),
            plugged.Stays("Mailbox"),
            plugged.Stays("Forget name and portraits"),
            plugged.Stays("Own a portrait"),
            plugged.Closes("Win a portrait"),
            plugged.Closes("Win a card skin"),
            plugged.Stays("Set the consent test device"),
            plugged.Stays("Reset the advert consent"),
        ];
    }
}
