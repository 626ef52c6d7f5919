/*
 * Runs the game against a GameServer in the same process and checks that letters, gifts and
 * invitations are paid once and announcements are shown to the right players, also after lost
 * answers and kills. The constructor writes the announcements, starts the server on a clock of its
 * own and links the player to it through Line. Tests steer that clock with ahead and the fate of
 * claims with claim, and Line reads the latter at each request. Reach and ComeHome bring the save
 * and the post up to date, after which coins are compared with those from before.
 */
using Engine;
using Engine.Data;
using Engine.UI;
using Game.Cards;
using Game.Frame;
using Game.Homecoming;
using Game.Social;
using Game.Tests.Home;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;
using Server;

namespace Game.Tests.Social;

public sealed class MailTests : IDisposable
{
    /// <summary>
    /// Script steps, one a line, that fill in the form. Something else has to open it first, as
    /// Join does by way of the club's window.
    /// </summary>
    private const string SignIn = "wait-for SignInButton\nwait 0.5\ntype Ada\nkey Tab\ntype seashell\ntap SignInButton";
    private const string Join = $"tap FacebookButton\nwait 0.5\ntap FirstButton\n{SignIn}\nwait 1";
    /// <summary>
    /// Opens the list of friends and waits for a guest to appear in it, so the tests run Join
    /// before.
    /// </summary>
    private const string Visit = "tap IntegrationUI/InviteButton\nwait 0.6\ntap StorButton\nwait-for guest-captain\nwait 0.5";

    // The coins in the letter that waits for everybody who has reached the ninth level.
    private const int Welcome = 1000;

    private readonly GameServer server;
    private readonly Player player;
    private readonly DirectoryInfo content = Directory.CreateTempSubdirectory("content");
    /// <summary>
    /// Moves the server's clock only. The server asks for the time through a lambda that reads this
    /// field, so a change takes effect at its next look. The game's own clock is moved with
    /// Clock.Skip.
    /// </summary>
    private TimeSpan ahead;
    private int pictures;
    /// <summary>
    /// Counts whatever the game sends, pictures and lost claims included.
    /// </summary>
    private int requests;

    // Claims reach the server or not, and their answers get lost.
    private (bool Arrives, bool IsAnswered) claim = (true, true);

    public MailTests()
    {
        // The server starts on 10 January, before the first of these begins, so tests that don't
        // move the clock meet none of them. Three days ahead "news" is on. Ten days ahead its 7
        // days are over and the other three have begun.
        File.WriteAllText(
            Path.Combine(content.FullName, "announcements.json"),
            """
            [
              { "id": "news", "from": "2026-01-12", "days": 7,
                "message": { "msgText": "<b>News</b>", "imgUrl": "http://game.invalid/news/picture", "link": "file:///bin/sh" } },
              { "id": "1", "from": "2026-01-20", "message": { "msgText": "First", "imgUrl": "http://game.invalid/1/picture" } },
              { "id": "2", "from": "2026-01-20", "message": { "msgText": "Second", "imgUrl": "icons/coin" } },
              { "id": "3", "from": "2026-01-20", "message": { "msgText": "Third", "imgUrl": "icons/coin" } }
            ]
            """
        );
        // On this day neither the calendar nor a wish brings a letter.
        server = new(
            new()
            {
                Secret = ConfigurationController.Instance.APIServerSecret,
                ContentFolder = content.FullName,
                Clock = () => new DateTime(2026, 1, 10, 1, 0, 0, DateTimeKind.Utc) + ahead,
            }
        );
        // The link makes its handlers itself, but every Line gets this test and the one server, so
        // counters and switches hold for all connections.
        player = new(
            new ServerLink("http://game.invalid", () =>
                new Line(this) { InnerHandler = new ServerHandler(server) { Inline = true } }
            )
            {
                InStep = true,
            }
        );
    }

    /// <summary>
    /// The game goes first, while the server it talks to still exists, and the folder goes last,
    /// after the server that was given it.
    /// </summary>
    public void Dispose()
    {
        player.Dispose();
        server.Dispose();
        content.Delete(true);
    }

    /// <summary>
    /// The claim either reached the server, which then holds it for paid, or never arrived. The
    /// game can't tell these apart and has to pay exactly once in both cases.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void AClaimWithoutAnAnswerIsPaidOnceAfterAKill(bool arrives)
    {
        // One level short of the ninth the letter must not be there yet.
        Reach(8);
        Assert.Empty(MailModel.Instance.Mails);
        Reach(9);
        var coins = Player.Owns.Coins;
        claim = (arrives, false);
        player.Do(
            """
            tap MailButton
            wait 0.5
            tap welcome/Button
            wait 0.8
            tap ShowGroup/Button
            wait 0.5
            """
        );
        // Without an answer nothing is paid on the spot.
        Assert.Equal(coins, Player.Owns.Coins);
        claim = (true, true);
        // The first start has to settle the open claim, and the second shows that it isn't settled
        // again.
        for (var run = 0; run < 2; run++)
        {
            player.Kill();
            player.Do("wait 1\ngone MailButton");
            Assert.Equal(coins + Welcome, Player.Owns.Coins);
        }
    }

    [Fact]
    public void ALetterIsMarkedAtHomeUntilItIsRead()
    {
        Reach(9);
        player.Do("wait 1");
        // Not read yet, and one mark at home for it.
        Assert.Equal((false, 1), (MailModel.Instance.GetIsReadStateById("welcome"), Marks()));
        // The letter is opened and closed without a claim. That alone makes it read, and it stays
        // in the mailbox.
        player.Do(
            "tap MailButton\nwait 0.5\ntap welcome/Button\nwait 0.8\nkey Escape\nwait 0.5\ngone ShowGroup/Button\nsee welcome"
        );
        Assert.Equal((true, 0), (MailModel.Instance.GetIsReadStateById("welcome"), Marks()));

        static int Marks() => RedPointCenter.Instance.Get(MailModel.Instance.RedDot);
    }

    [Fact]
    public void AClaimWithoutAnAnswerOutlivesASignInUnderAnotherId()
    {
        Reach(9);
        var coins = Player.Owns.Coins;
        // The server books the claim, but the game doesn't hear of it and has to keep it open.
        claim = (true, false);
        MailModel.Instance.ClaimMail("welcome");
        player.Do("wait 0.5");
        // The save now carries another id, so the open claim must not be tied to the one under
        // which it was made.
        StorageManager.Instance.GetStorage<StorageCommon>().PlayerId++;
        AccountManager.Instance.LoginWithDeviceId(Sdk.Core.DeviceHelper.GetDeviceId(), null);
        player.Do("wait 0.5");
        claim = (true, true);
        // Answers come through again from here on. The list is asked for by hand, and the open
        // claim has to be settled along with it.
        MailModel.Instance.DebugRequestMailList();
        player.Do("wait 1");
        Assert.Equal(coins + Welcome, Player.Owns.Coins);
    }

    [Fact]
    public void TwoClaimsAndAnOldListPayOnce()
    {
        Reach(9);
        var letters = MailModel.Instance;
        var coins = Player.Owns.Coins;
        // A list from before the claims, kept so that it can arrive late.
        var old = new SListMail { Mails = { letters.Mails["welcome"].Mail } };
        letters.ClaimMail("welcome");
        // Sent before the first claim has been answered.
        letters.ClaimMail("welcome");
        player.Do("wait 0.2");
        // The late list still names the paid letter, which must not come back through it. The
        // claim after that is for a letter the game no longer has.
        letters.OnResponseMailList(old);
        Assert.Empty(letters.Mails);
        letters.ClaimMail("welcome");
        player.Do("wait 0.2");
        Assert.Equal(coins + Welcome, Player.Owns.Coins);
    }

    [Fact]
    public void APaidLetterDoesNotComeAgainWhenAnotherAccountListsIt()
    {
        Reach(9);
        // Taken before the claim, since the letter leaves the mailbox once it is paid.
        var again = new SListMail { Mails = { MailModel.Instance.Mails["welcome"].Mail } };
        MailModel.Instance.ClaimMail("welcome");
        player.Do("wait 0.2");
        // After the kill only the save can know that the letter is paid, so that has to be written
        // by then.
        player.Kill();
        MailModel.Instance.OnResponseMailList(again);
        Assert.Empty(MailModel.Instance.Mails);
    }

    [Fact]
    public void GuestsAnswerWithinADayAndFiveGiftsAreAcceptedThoughAnAnswerIsLost()
    {
        player.Do(Join);
        player.Do(Visit);
        Assert.True(
            UIManager.Instance.Stack[^1].Node.Find<Engine.UI.Image>("MaskImg")!.Alpha > 0.6f,
            "alone on the screen, the window darkens it fully"
        );
        // Presents are sent to everybody twice, on both sides of DiamondButton, and nobody may be
        // left to send to.
        player.Do(
            """
            tap SendallButton
            wait 0.3
            tap DiamondButton
            wait 0.3
            tap SendallButton
            wait 0.3
            key Escape
            wait 0.5
            """
        );
        Assert.Empty(HotelFBModel.Instance.FBFriendsSendingTo);
        // Less than a day passes on the server, and the guests' presents in return must have come
        // by then.
        ahead = TimeSpan.FromHours(20);
        ComeHome();
        var coins = Player.Owns.Coins;
        Assert.Equal(10, Gifts().Count);
        claim = (true, false);
        // One more than the five a day that the server accepts. Their answers get lost, so the
        // game has to learn from the server after the restart which of them count.
        foreach (var id in Gifts().Take(6))
            FBModel.Instance.ClaimGifts([id]);
        player.Do("wait 0.5");
        claim = (true, true);
        // The hotel's list, which would pay energy, leaves these claims alone.
        HotelFBModel.Instance.RequestGifts();
        player.Do("wait 0.2");
        player.Kill();
        player.Do("wait 1");
        // Five gifts at 100 coins make 500, and of the ten gifts five remain.
        Assert.Equal((coins + 500, 5), (Player.Owns.Coins, Gifts().Count));
        // The rest wait for tomorrow.
        player.Do(
            $"""
            tap MailButton
            wait 0.5
            tap FriendButton
            wait 0.2
            see {Gifts()[0]}/New
            tap {Gifts()[0]}/Button
            wait 0.5
            gone {Gifts()[0]}/New
            """
        );
        // Opening a sixth gift takes its mark away but pays nothing today.
        Assert.Equal(coins + 500, Player.Owns.Coins);

        // The gifts that are still to be claimed. It looks them up anew at each call, so the ids
        // follow what has been claimed in the meantime.
        static List<string> Gifts() =>
            [
                .. FBModel
                    .Instance.FBGifts.Where(static each => each.Value.Gift.GiftStatus == GiftStatus.Sent)
                    .Select(static each => each.Key),
            ];
    }

    [Fact]
    public void TheLastLetterThatAsksForItPopsUpAsPlainText()
    {
        // The stored list of read letters can't be parsed. The next call has to get over that and
        // still note its letter as read.
        Preferences.SetString(MailService.MAIL_READ_STATE, "[damaged");
        MailModel.Instance.SetIsReadStateById("read", true);
        PostOffice.Instance.Claims.Note(Claims.Letter, "collected", "{}");
        // Four of the five are ruled out: "first", which comes twice, does not ask to pop up,
        // "read" has been read, and "collected" is noted as claimed. That leaves the one with tags
        // in its name.
        MailModel.Instance.OnResponseMailList(
            new() { Mails = { Letter("first"), Letter("<b>new</b>"), Letter("read"), Letter("collected"), Letter("first") } }
        );
        player.Do("wait 1\ntext __TitleText \"<b>new</b>\"");
        // A label that shows the tags must not interpret them, in the title or in the message.
        Assert.DoesNotContain(UIManager.Instance.Stack[^1].Node.GetBelow<Engine.UI.Label>(), static label =>
            label.Rich && label.Text.Contains('<')
        );

        // The id serves as title and text too, so the window shows which letter has been opened.
        static Mail Letter(string id) =>
            new()
            {
                MailId = id,
                MailType = Mail.Types.MailType.Normal,
                IsPop = id != "first",
                MailInfo = new() { Title = id, Message = id },
            };
    }

    [Fact]
    public void AnAnnouncementConcernsThoseWhoMeetItsConditions()
    {
        (string Condition, bool Passes)[] cases =
        [
            ("", true),
            ("""{"isPaid":true}""", false),
            ("""{"isPaid":false,"isFacebook":false}""", true),
            ("""{"createdTimeRange":[1]}""", false),
            ("""{"maxNativeVersion":{"99":"0"}}""", true),
            ("""{"platform":"x"}""", false),
            ("[", false),
        ];
        // Each case is compared with itself and a computed result, so a failure names the
        // condition. No condition passes, while a range with one end, an unknown platform and
        // broken JSON do not.
        Assert.Equal(cases, cases.Select(static each => (each.Condition, NewEventModel.Concerns(each.Condition))));
    }

    [Fact]
    public void AnAnnouncementOpensAtLevel27AndOnce()
    {
        // A picture that the game brings along is there at once.
        NewEventModel.Instance.Data = new()
        {
            MsgText = "A new season",
            CdSeconds = 100_000_000,
            ImgUrl = "icons/coin",
        };
        // The announcement and its picture are there, so only her level keeps it closed. At 27 the
        // same call succeeds.
        Assert.False(NewEventController.TryOpen());
        CardsPast.SetLevel(27);
        Assert.True(NewEventController.TryOpen());
        player.Do("wait 0.5\ntext Text2 \"A new season\"\nkey Escape\nwait 0.5");
        Assert.False(NewEventModel.Instance.GetOpenState());
    }

    [Fact]
    public void TheServersAnnouncementComesWithItsPictureThoughTheClockWasAhead()
    {
        Reach(27);
        // On 13 January "news" has begun and the other three have not.
        ahead = TimeSpan.FromDays(3);
        // As if an earlier run with a wrong clock had put the next look more than three years
        // away. The game must not wait for that.
        Preferences.SetString(NewEventModel.EXPIRE_TIME_KEY, $"{Sdk.Core.Utils.TotalSeconds() + 100_000_000}");
        // Announcements are asked for at the start, so the game has to be started anew under the
        // changed clock.
        player.Quit();
        // The text keeps its tags as plain characters. The announcement's link is no web address,
        // and the button just says OK.
        player.Launch(
            """
            wait-for NewEvent
            wait 0.6
            text Text2 "<b>News</b>"
            text AgreeButton/Label "OK"
            tap NewEvent/UI_UP/AgreeButton
            wait 1
            """
        );
        // The picture was fetched once, and closing the window has let the checks at home run to
        // their end.
        Assert.Equal((1, false), (pictures, WorldCheckModel.Instance.IsInCheck));
        Assert.Empty(UIManager.Instance.Stack.OfType<NewEventController>());
    }

    [Fact]
    public void AnAnnouncementWhosePictureIsStillLoadingLetsAnotherGoFirstAndIsNotLost()
    {
        ahead = TimeSpan.FromDays(10);
        CardsPast.SetLevel(27);
        // The picture of "First" must be fetched, while that of "Second" is part of the game, so
        // "Second" is ready sooner. By the next call the download is done and "First" has its
        // turn.
        Assert.Equal("Second", NextAnswer());
        Assert.Equal("First", NextAnswer());
        // No announcement can be shown yet, so the last one waits.
        CardsPast.SetLevel(26);
        Assert.Equal("Third", NextAnswer());

        // Asks the server and tells which announcement is up. The key has to go first, or the time
        // stored in it would hold back the next request.
        string? NextAnswer()
        {
            Preferences.DeleteKey(NewEventModel.EXPIRE_TIME_KEY);
            NewEventModel.Instance.GetUpdateInfo();
            player.Do("wait 0.5");
            return NewEventModel.Instance.Data?.MsgText;
        }
    }

    [Fact]
    public void ALetterWithOddRewardsAndALinkToAProgramCanBeClaimed()
    {
        Reach(9);
        var mail = MailModel.Instance.Mails["welcome"].Mail;
        var coins = Player.Owns.Coins;
        mail.Link = "file:///bin/sh";
        Assert.Null(WebLink.Parse(mail.Link));
        // Neither id is a reward that the game knows, and the larger one doesn't fit into an int.
        // They are put in front of the coins, which must be paid all the same.
        foreach (var id in (uint[])[987654, uint.MaxValue])
            mail.Rewards.Insert(0, new() { RewardId = id, RewardValue = 1 });
        MailModel.Instance.OpenMail("welcome");
        player.Do("wait 1\ntap ShowGroup/Button\nwait 3");
        Assert.Equal(coins + Welcome, Player.Owns.Coins);
    }

    [Fact]
    public void TheHotelsMailboxPaysALetterAndAGiftOnce()
    {
        Reach(9);
        player.Do(Join);
        player.Do(Visit);
        // Only one guest gets a present, so there is one in return, as Single below requires.
        player.Do("tap guest-captain/Button\nwait 0.3\nkey Escape\nwait 0.5");
        ahead = TimeSpan.FromHours(20);
        ComeHome();
        var coins = Player.Owns.Coins;
        var energy = UserData.Instance.GetRes(ResourceId.Energy);
        // This mailbox pays energy for a gift, while the other one pays coins, so both are noted
        // before.
        UIManager.Instance.OpenWindow(UINameConst.FBMailBox, MailService.MailType.System);
        player.Do(
            """
            wait 0.6
            tap welcome/Button
            wait 0.8
            tap ShowGroup/Button
            wait 2
            gone FriendButton
            """
        );
        // The letter has taken the mailbox's place.
        UIManager.Instance.OpenWindow(UINameConst.FBMailBox, MailService.MailType.Friend);
        player.Do("wait 0.6");
        var gift = HotelFBModel.Instance.FBGifts.Keys.Single();
        player.Do($"tap {gift}/Button\nwait 2");
        // Both are claimed a second time through the other models. Another payment would show in
        // the coins or in the energy.
        MailModel.Instance.ClaimMail("welcome");
        FBModel.Instance.ClaimGifts([gift]);
        player.Do("wait 1");
        Assert.Equal((coins + Welcome, energy + 1), (Player.Owns.Coins, UserData.Instance.GetRes(ResourceId.Energy)));
    }

    [Fact]
    public void AGiftGetsItsSendersNameWithTheListThatBringsHer()
    {
        player.Do(Join);
        var friends = FBModel.Instance;
        friends.EnterCooldown();
        // The sender is not among the friends yet, so the window opens without a name for her.
        friends.FBGifts["gift"] = new(new Gift { GiftId = "gift", SenderFacebookId = "new" }, 0);
        var mailbox = UIManager.Instance.OpenWindow(FBMailBoxWindow.Path, MailService.MailType.Friend)!;
        player.Do("wait 0.6");
        friends.FBFriends["new"] = new(new("new", "Eve", "", 0, 0, false), 0);
        // The open window has to fill in the name upon this event, without being opened again.
        EventDispatcher.Queue(new RefreshFriendMailEvent());
        player.Do("wait 0.2");
        Assert.Equal("Eve", mailbox.Node.Find<Label>("Root/Scroll View/Viewport/Content/gift/Name")!.Text);
    }

    [Fact]
    public void AGiftThatTheServerDoesNotConfirmStaysAndCanBeAskedForAgain()
    {
        player.Do(Join);
        var coins = Player.Owns.Coins;
        var claimed = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.CLAIMED_FRIEND_GIFT, _ => claimed++);
        // The gift exists in the game only, and the server doesn't know its id.
        FBModel.Instance.FBGifts["unknown"] = new(new Gift { GiftId = "unknown", GiftStatus = GiftStatus.Sent }, 0);
        FBModel.Instance.ClaimGifts(["unknown"]);
        player.Do("wait 0.5");
        Assert.Equal((coins, 0), (Player.Owns.Coins, claimed));
        Assert.True(FBModel.Instance.FBGifts.ContainsKey("unknown"));
        // No note of the refused claim may stay in the save, where it would outlive the attempt.
        Assert.DoesNotContain(StorageManager.Instance.GetStorage<StorageCommon>().Extensions.Keys, static note =>
            note.Contains("unknown", StringComparison.Ordinal)
        );
    }

    [Fact]
    public void EveryAttemptToJoinIsAnsweredAndOneWhoLeavesHasNoFriends()
    {
        List<bool> answers = [];
        var club = FaceBookSubSystem.Instance;
        // Both callbacks write into one list, so it shows the order: false for the sign-in she
        // gave up, true for the one that worked, true for leaving.
        club.RegisterLogin(answers.Add);
        club.RegisterLogout(answers.Add);
        club.Login(FaceBookSubSystem.PositionSetting);
        // Escape closes the form without a sign-in. That must still be answered and leads to a
        // notice, which is closed as well.
        player.Do("wait-for SignInButton\nwait 12\nkey Escape\nwait 0.5\nsee Notice(Clone)\nkey Escape\nwait 0.5");
        Assert.True(club.BindingMark());
        // Reading the mark has cleared it.
        Assert.False(club.BindingMark());
        UIManager.Instance.OpenWindow(UINameConst.Settings);
        club.Login(FaceBookSubSystem.PositionSetting);
        player.Do($"{SignIn}\nwait 1\nsee AppleButton/Image/checked\nkey Escape\nwait 0.5");
        // Loads the friends, so that the empty list at the end shows that leaving has cleared
        // them.
        UIManager.Instance.OpenWindow(HotelInviteBackgroundController.Path);
        player.Do("wait-for guest-captain\nwait 0.5\nkey Escape\nwait 0.5");
        club.Logout();
        player.Do("wait 0.6\ntap YesButton\nwait 1");
        Assert.Equal([false, true, true], answers);
        Assert.Empty(HotelFBModel.Instance.FBFriends);
    }

    [Fact]
    public void TheMapsButtonsLeadToTheClubAndToAnInvitationThatPaysOnHerReturnOnceADay()
    {
        var bar = Game.Home.UIMainGroupController.Instance!.Node;
        // The button is made on the spot and the script finds it by the name it has been given.
        var join = FBLoginFirstButtonController.CreateButton(bar).Node;
        player.Do(
            $"""
            wait 0.1
            tap {join.Name}
            wait 0.6
            tap FirstButton
            {SignIn}
            wait 2
            """
        );
        join.Destroy();
        var coins = Player.Owns.Coins;
        var invite = InviteButtonController.CreateButton(bar).Node;
        // The invitation goes out, but it is paid only when the game gets the focus back, which
        // stands for her return.
        player.Do($"wait 0.1\ntap {invite.Name}\nwait 0.6\ntap InviteButton2\nwait 0.1");
        Assert.Equal(coins, Player.Owns.Coins);
        Host.Focus(true);
        var paid = Player.Owns.Coins;
        Assert.True(paid > coins);
        var first = FBModel.Instance.GetInviteFirendTime();
        // A minute later, with the clock set back by a day, and when it is right again.
        foreach (var span in (TimeSpan[])[TimeSpan.FromMinutes(1), TimeSpan.FromDays(-1), TimeSpan.FromDays(1)])
        {
            // The skips add up: a minute later, then nearly a day earlier, then a minute later
            // again. None of them reaches a new day, so none may pay.
            Clock.Skip(span);
            player.Do("wait 2\ntap InviteButton2\nwait 1");
            Host.Focus(true);
            Assert.Equal(paid, Player.Owns.Coins);
        }
        // The later invitations have moved the time on although they paid nothing.
        Assert.True(FBModel.Instance.GetInviteFirendTime() > first);
    }

    [Fact]
    public void AnInvitationSaysHowItWorksAgainWhenSheComesBack()
    {
        UIManager.Instance.OpenWindow(HotelInviteBackgroundController.Path);
        player.Do(
            """
            wait 0.6
            tap InviteButton3
            wait-for FirstButton
            wait 0.5
            key Escape
            wait 0.5
            """
        );
        // The window is new and nobody has been invited from it, so coming back must not bring up
        // the explanation.
        UIManager.Instance.OpenWindow(HotelInviteBackgroundController.Path);
        Host.Focus(true);
        player.Do("wait 0.6");
        Assert.IsNotType<NoticeController>(UIManager.Instance.Stack[^1]);
        player.Do("tap InviteButton2\nwait 0.5");
        // A return from a pause counts as well, not only a regained focus.
        Host.Pause(true);
        Host.Pause(false);
        player.Do("wait 0.5");
        Assert.IsType<NoticeController>(UIManager.Instance.Stack[^1]);
    }

    [Fact]
    public void ALinkPromisesCoinsAndTellsHerGameWhomToThankAfterTheTenthLevel()
    {
        var settings = ConfigurationController.Instance;
        // The settings are shared by the whole process, so a changed copy takes their place and
        // the finally block puts the old ones back, also when a step fails.
        ConfigurationController.Instance = settings with
        {
            API_Server_URL_Release = "https://example.org",
            API_Server_URL_Beta = "https://example.org",
        };
        try
        {
            UIManager.Instance.OpenWindow(HotelInviteBackgroundController.Path);
            player.Do("wait 0.6\ntext InviteItem1/Text2 \"+1000\"\ntap InviteButton2\nwait 0.5");
        }
        finally
        {
            ConfigurationController.Instance = settings;
        }
        // The invitation is copied as text with the link in its last line.
        var link = Host.Device.Clipboard.Split('\n')[^1];
        Assert.EndsWith($"&invite_code={StorageManager.Instance.GetStorage<StorageCommon>().PlayerId}", link);

        var hotel = StorageManager.Instance.GetStorage<StorageHotel>();
        // A 7 in front of the number makes it another player's code and not her own.
        DeepLinkPlugin.Instance.OnLinkActivated(link.Replace("invite_code=", "invite_code=7", StringComparison.Ordinal));
        Assert.StartsWith("7", StorageManager.Instance.GetStorage<StorageCommon>().InviteCode);
        // 20009 is one too early, so the inviter's code is stored but not sent on yet. 20010 sends
        // it.
        EventDispatcher.Announce(EventEnum.CardPass_CardPassSuccess, 20009);
        player.Do("wait 1");
        Assert.False(hotel.IsSentBeInvited);
        EventDispatcher.Announce(EventEnum.CardPass_CardPassSuccess, 20010);
        player.Do("wait 1");
        Assert.True(hotel.IsSentBeInvited);
    }

    [Fact]
    public void HeadsShareADownloadThatOutlivesTheFirstOfThem()
    {
        // The id takes the place of {0}, so the address ends in /picture and Line answers it.
        FBPicMgr.Instance.fbAvatarUrl = "http://game.invalid/{0}/picture";
        var heads = Enumerable
            .Range(0, 2)
            .Select(static _ => FBModel.Instance.AddHead(Game.Home.UIMainGroupController.Instance!.Node, "42")!.Node)
            .ToList();
        // The head that was first to ask goes before the picture is there. The other one waits for
        // the same download and must still get it.
        heads[0].Destroy();
        player.Do("wait 0.5");
        // The server's pictures are 7 wide.
        Assert.Equal((1, 7f), (pictures, heads[1].Find<Engine.UI.Image>("Image")!.Sprite!.Size.X));

        // Partners' portraits come anew, once in a run.
        List<float?> given = [];
        for (var i = 0; i < 2; i++)
        {
            FacebookPicMgr1.Instance.GetFacebookPic("42", (_, picture) => given.Add(picture?.Size.X));
            player.Do("wait 0.5");
        }
        // The first round has fetched the portrait again, which makes two downloads in all, and
        // the second round was served without another.
        Assert.Equal((2, 7f, 7f), (pictures, given[0], given[1]));
    }

    [Fact]
    public void AnotherServerIsNotAskedForPostWhileSheRestsAtHome()
    {
        // Lets the requests of the start pass, so that the count below is of the quiet time alone.
        player.Do("wait 30");
        requests = 0;
        player.Do("wait 120");
        Assert.InRange(requests, 0, 5);
    }

    [Fact]
    public void ALinkThatOpenedTheGameIsForgotten()
    {
        Preferences.SetString("DeepLinkRawQueryString", "route=shop");
        // The event brings no data, and the stored link has to be removed nevertheless.
        Sdk.Core.EventManager.Instance.Trigger<DeepLinkEvent>().Data(null).Trigger();
        player.Do("wait 0.1");
        Assert.False(Preferences.HasKey("DeepLinkRawQueryString"));
    }

    /// <summary>Brings her to this level, with the save and the post up to date.</summary>
    private void Reach(int level)
    {
        CardsPast.SetLevel(level);
        Player.SkipTodaysGift();
        // The letters depend on the level that the server has, so the save is made to go there.
        StorageManager.Instance.SyncForceRemote = true;
        ComeHome();
    }

    // The save has reached the server by then, and the post is there a moment later.
    private void ComeHome()
    {
        // The waiting comes before the event: the post is asked for when the main screen opens and
        // would otherwise be answered by the old save.
        player.Do("wait 20");
        EventDispatcher.Announce(EventEnum.OnMainUIOpen);
        player.Do("wait 2");
    }

    /// <summary>Between the game and its server: counts requests, brings pictures, and loses claims.</summary>
    private sealed class Line(MailTests test) : DelegatingHandler
    {
        /// <summary>
        /// Counts first and then decides by the end of the path. When answers get through, Arrives
        /// is not looked at, so a claim can only be stopped with IsAnswered set to false. Requests
        /// other than claims pass in either case.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            test.requests++;
            if (request.RequestUri!.AbsolutePath.EndsWith("/picture", StringComparison.Ordinal))
            {
                test.pictures++;
                using var bitmap = new SkiaSharp.SKBitmap(7, 7);
                using var file = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
                return Task.FromResult(new HttpResponseMessage { Content = new ByteArrayContent(file.ToArray()) });
            }
            if (test.claim.IsAnswered || !request.RequestUri!.AbsolutePath.EndsWith("/claim", StringComparison.Ordinal))
                return base.SendAsync(request, cancel);
            // Waits until the server has dealt with the claim and drops its reply. If it doesn't
            // arrive, the server never sees it, yet the game gets the same exception.
            if (test.claim.Arrives)
                base.SendAsync(request, cancel).GetAwaiter().GetResult();
            throw new HttpRequestException("cut");
        }
    }
}
