/*
 * Connects the mailbox and the announcements to the game's start, launch and home screen, and adds
 * debug commands and sample windows for them. Plug only registers callbacks, which the game runs
 * later, so the models are not touched while features are being plugged in. The samples fill the
 * real models with made-up content and then open the real windows.
 */
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Core;
using static Game.Frame.DebugCfg;

namespace Game.Social;

/// <summary>The mailbox, its letters and the server's announcements.</summary>
public sealed class MailFeature : Feature
{
    // Behind the harvest button, which therefore does not move when the mailbox appears.
    private const int ButtonOrder = 90;

    public override void Plug(Sockets game)
    {
        game.AtStart("post", static () =>
        {
            // Init comes first, because MailModel.Instance is reached through PostOffice.
            PostOffice.Instance.Init();
            // Hands over a question and not an answer: the letters are looked through at each
            // call, so coins that arrive later are found too.
            CardPlayerModle.Instance.HasCoinsInMail = static () => MailModel.Instance.HasCoins;
        });
        game.AtLaunch(static () => EventManager.Instance.Subscribe<DeepLinkEvent>(DeepLinkModel.Instance.OnWorking));
        game.AtStart("announcements", static () => NewEventModel.Instance.GetUpdateInfo());
        // TryOpen is handed on only when GetOpenState allows it; otherwise the check is simply
        // false.
        game.AtHome("CheckNewEvent", static () =>
            NewEventModel.Instance.GetOpenState() && WorldCheckModel.Instance.OpenAfterWinnings(NewEventController.TryOpen)
        );
        // Create returns null while there is no post, so the event named here gives the button
        // another chance when letters or gifts have changed.
        game.HomeButton(HomeColumn.Bottom, ButtonOrder, MailButton.Create, news: EventEnum.REFRESH_MAILBOX_VISIBLE);
        game.Commands("Account, mail", static () =>
            [
                Closes("Mailbox", static (_, _) =>
                    UIManager.Instance.OpenWindow(FBMailBoxWindow.Path, UIWindowType.Normal, MailService.MailType.System)
                ),
                Closes("The hotel's mailbox", static (_, _) =>
                    UIManager.Instance.OpenWindow(UINameConst.FBMailBox, UIWindowType.Normal)
                ),
                Closes("Show the announcement", static (_, _) =>
                {
                    // Without loaded data there is nothing to show, so the command says so and
                    // opens no window.
                    if (NewEventModel.Instance.Data is null)
                        CommonUtils.Tell("DebugError: No New Event");
                    else
                        UIManager.Instance.OpenWindow(UINameConst.NewEventUI);
                }),
                new("Fetch letters", static (_, _) => MailModel.Instance.DebugRequestMailList()),
                new("Fetch the hotel's letters", static (_, _) => HotelMailModel.Instance.DebugRequestMailList()),
            ]
        );
        game.Sample(UINameConst.NewEventUI, static () =>
        {
            // Overwrites the announcement that was loaded, if there was one.
            NewEventModel.Instance.Data = new()
            {
                ImgUrl = "SeasonMapUI60002/offer-header",
                MsgText = "The Lantern Festival begins today! Four weeks of lights, with thirty prizes along the river.",
            };
            UIManager.Instance.OpenWindow(UINameConst.NewEventUI, UIWindowType.Normal);
        });
        game.Sample(FBMailBoxWindow.Path, static () => Open(FBMailBoxWindow.Path, MailModel.Instance));
        game.Sample(UINameConst.FBMailBox, static () =>
            UIManager.Instance.OpenWindow(UINameConst.FBMailBox, MailService.MailType.Friend)
        );
        // The last argument is the id of the letter to show and must match one made in Open:
        // "gift" has a reward, "words" has only text.
        game.Sample(MailRewardWindow.Path, static () => Open(MailRewardWindow.Path, MailModel.Instance, "gift"));
        game.Sample(HotelMailController.Path, static () => Open(HotelMailController.Path, HotelMailModel.Instance, "words"));
    }

    private static void Open(string path, MailService letters, params object[] objs)
    {
        var gift = Letter("gift", "Lost and found");
        var words = Letter("words", "A word from the manager");
        gift.Rewards.Add(new Mail.Types.Reward { RewardId = ResourceId.Gold, RewardValue = 1500 });
        // Takes the same way as an answer from the server, so the samples are handled like real
        // letters.
        letters.OnResponseMailList(new() { Mails = { gift, words } });
        // Puts the service into a full cooldown before the window opens, as if it had just made a
        // request.
        letters.CooldownTick = MailService.RequestCooldown;
        UIManager.Instance.OpenWindow(path, objs);

        static Mail Letter(string id, string title) =>
            new()
            {
                MailId = id,
                MailType = Mail.Types.MailType.Normal,
                Expire = (ulong)Utils.GetTimeStamp() + 200_000_000,
                MailInfo = new() { Title = title, Message = "Dear owner,\nThe sofa has given up its secrets.\nPomeroy, Manager" },
            };
    }
}
