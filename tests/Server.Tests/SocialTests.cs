/*
 * Plays out letters, gifts, support messages, uploads and leaderboards against a real GameServer,
 * through the devices of signed-in players. A test writes the content files it needs before it
 * signs in its first player, because World builds the server at first use. Requests go out by Do,
 * by Ask, which gives the typed answer, and by Try, which gives the error code. Time stands at
 * 10:00 UTC on 8 January 2027 until a test moves it, so limits by day and by hour can be checked
 * exactly.
 */
using Google.Protobuf;
using Protocol.Uploads;
using static Protocol.ErrorCode;

namespace Server.Tests;

public sealed class SocialTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test sees the players, clock or
    /// content of another.
    /// </summary>
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void ALetterWaitsForTheSaveAndItsClaimMayBeRepeated()
    {
        // The letter shows once the save has a maxLevel of 8: no save and level 7 both leave the
        // list empty, level 8 brings it.
        world.Content(
            "letters.json",
            """
            [{ "id": "welcome", "saveShows": { "StorageGame.maxLevel": 8 },
               "message": { "mailType": "Normal", "localeMailInfos": { "en": { "title": "Hello" } }, "rewards": [{ "rewardId": 1, "rewardValue": 500 }] } }]
            """
        );
        var ann = world.Guest("ann");
        var other = world.Guest("other");
        var claim = new CClaimMail { MailId = "welcome" };
        Assert.Empty(MailIds(ann));
        ann.Do(
            new CCreateProfile
            {
                Profile = new() { Json = """{"StorageGame":{"maxLevel":7}}""", Version = 1 },
            }
        );
        Assert.Empty(MailIds(ann));
        // OldVersion repeats the Version of the save that this one replaces.
        ann.Do(
            new CUpdateProfile
            {
                Profile = new() { Json = """{"StorageGame":{"maxLevel":8}}""", Version = 2 },
                OldVersion = 1,
            }
        );

        var mail = Mails(ann).Single();
        Assert.Equal(("Hello", 500U), (mail.LocaleMailInfos["en"].Title, mail.Rewards.Single().RewardValue));
        // The other player has no save, so the condition is judged for the player who claims and
        // not only for the letter.
        Assert.Equal(HomeNoMailError, other.Try(claim));
        Assert.False(ann.Ask<SCheckClaimMail>(new CCheckClaimMail { MailId = "welcome" }).IsClaimed);

        ann.Do(claim);
        // A second claim gives the id again and no error, so a client that lost the first answer
        // can repeat it.
        Assert.Equal("welcome", ann.Ask<SClaimMail>(claim).MailId);
        Assert.Empty(MailIds(ann));
        // The answer is a map by id, so the doubled id must end as one entry.
        Assert.True(
            ann.Ask<SCheckClaimMails>(new CCheckClaimMails { MailIds = { "welcome", "welcome" } }).CheckResult["welcome"]
        );
    }

    [Fact]
    public void ALetterByTheCalendarEndsAndComesAgain()
    {
        // Half a day from midnight ends at 12:00, and the clock starts at 10:00, so the letter is
        // there at first.
        world.Content("letters.json", """[{ "id": "weekly", "from": "2027-01-08", "days": 0.5, "everyDays": 7 }]""");
        var ann = world.Guest("ann");
        var first = Mails(ann).Single().MailId;

        // It is now exactly 12:00, which already counts as over.
        world.Now += TimeSpan.FromHours(2);
        Assert.Empty(MailIds(ann));
        Assert.Equal(HomeNoMailError, ann.Try(new CClaimMail { MailId = first }));

        // Together with the two hours before, this makes 168 hours: 10:00 on the 15th, inside the
        // second run of the letter.
        world.Now += TimeSpan.FromHours(7 * 24 - 2);
        ann.SignIn();
        // Each of the two runs has an id of its own, so a claim of the first cannot stand for the
        // second.
        Assert.NotEqual(first, Mails(ann).Single().MailId);
    }

    [Fact]
    public void AGiftGoesOnceADayAndOnlyItsReceiverClaimsIt()
    {
        world.Content("wishes.json", "[]");
        var ann = world.Friend("Ann");
        var bea = world.Friend("Bea");
        var eve = world.Friend("Eve");
        // Ann herself and an unknown id stand beside Bea; they must neither get a gift nor keep
        // Bea from hers.
        var send = new CSendGifts { TargetFacebookIds = { bea.Login.FacebookId, ann.Login.FacebookId, "nobody" } };
        ann.Do(send);
        ann.Do(send);
        // A guest has no social account to send from.
        Assert.Equal(HomeNoBindFbError, world.Guest("guest").Try(send));

        var claim = new CClaimGifts { GiftIds = { Gifts(bea).Single().GiftId } };
        Assert.Empty(Gifts(eve));
        // A claim of a gift that belongs to someone else gives an empty list, not an error, and
        // this holds for the sender too.
        Assert.All([ann, eve], other => Assert.Empty(other.Ask<SClaimGifts>(claim).GiftIds));
        for (var time = 0; time < 2; time++)
            Assert.Equal(claim.GiftIds, bea.Ask<SClaimGifts>(claim).GiftIds);
        // Bea has claimed by now, but that does not open the day for another gift.
        ann.Do(send);
        // The sender's list holds the gift as well. Single also shows that the repeats, and the
        // gift to herself, added nothing.
        Assert.Equal(GiftStatus.Claimed, Gifts(ann).Single().GiftStatus);

        // Midnight has passed.
        world.Now += TimeSpan.FromHours(14);
        // 10:00 and 14 hours make exactly 00:00 on the 9th, so the same request counts again. Bea
        // then has two gifts, the newest first.
        ann.Do(send);
        Assert.Equal(
            [(GiftStatus.Sent, true), (GiftStatus.Claimed, false)],
            Gifts(bea).Select(gift => (gift.GiftStatus, gift.IsToday))
        );
    }

    [Fact]
    public void AWishIsAnsweredWithOneGift()
    {
        // A simulated friend, who answers after three hours.
        world.Content("friends.json", """{ "captain": 3 }""");
        world.Content("wishes.json", "[]");
        var ann = world.Friend("Ann");
        var bea = world.Friend("Bea");
        ann.Do(new CAskGifts { TargetFacebookIds = { bea.Login.FacebookId, "captain" } });
        var wish = Gifts(bea).Single().GiftId;

        // A wish stands in the same list as gifts and has an id like theirs, but it cannot be
        // claimed.
        Assert.Empty(bea.Ask<SClaimGifts>(new CClaimGifts { GiftIds = { wish } }).GiftIds);
        // The repeated reply is answered like the first, yet Givers finds only one gift from Bea.
        for (var time = 0; time < 2; time++)
            Assert.Equal([wish], bea.Ask<SReplyGifts>(new CReplyGifts { GiftIds = { wish } }).GiftIds);
        Assert.Equal([bea.Login.FacebookId], Givers());
        world.Now += TimeSpan.FromHours(3);
        // The captain's gift is the later one and so comes first.
        Assert.Equal(["captain", bea.Login.FacebookId], Givers());

        // Asks the server anew at each call, and leaves out entries in any other state than Sent.
        IEnumerable<string> Givers() =>
            Gifts(ann).Where(gift => gift.GiftStatus == GiftStatus.Sent).Select(gift => gift.SenderFacebookId);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGuestAsksOnceOnHerDayAndThanksForHelpWithOneGift(bool unasked)
    {
        // A simulated friend, who answers after three hours.
        world.Content("friends.json", """{ "captain": 3 }""");
        // Names the simulated friend whose wish waits in Ann's list from the start.
        world.Content("wishes.json", """["captain"]""");
        var ann = world.Friend("Ann");
        Assert.Equal(GiftStatus.Asked, Gifts(ann).Single().GiftStatus);
        // Both ways of helping must settle the wish: a gift sent to the captain by his id, or a
        // reply to the wish itself.
        IMessage help = unasked
            ? new CSendGifts { TargetFacebookIds = { "captain" } }
            : new CReplyGifts { GiftIds = { Gifts(ann).Single().GiftId } };
        ann.Do(help);
        // Help given twice must not earn two thanks; the Single at the end would fail on a second
        // gift.
        ann.Do(help);
        Assert.DoesNotContain(Gifts(ann), gift => gift.GiftStatus == GiftStatus.Asked);
        world.Now += TimeSpan.FromHours(3);
        Assert.Single(Gifts(ann), gift => gift is { GiftStatus: GiftStatus.Sent, SenderFacebookId: "captain" });
    }

    [Fact]
    public void SupportKeepsEachPlayersWordsAndAnswers()
    {
        world.Content("support.json", """{ "reply": "Thank you." }""");
        var ann = world.Guest("ann");
        var other = world.Guest("other");
        // As if it came from the other player, and from support itself.
        var posing = new UserComplainMessage
        {
            Message = "'); DROP TABLE support; --",
            PlayerId = other.Login.PlayerId,
            MessageType = UserComplainMessage.Types.MessageType.Reply,
        };
        ann.Do(new CSendUserComplainMessage { Message = posing });
        // The same words sent twice are kept once and answered once.
        ann.Do(new CSendUserComplainMessage { Message = posing });

        Assert.True(ann.Ask<SCheckUserComplainMessage>(new CCheckUserComplainMessage()).Result);
        // The server sets the sender and the type itself: her words come back as type 0 in her own
        // list, with the quote and dashes unchanged, and the answer as type 1.
        Assert.Equal(
            [(posing.Message, 0), ("Thank you.", 1)],
            ann.Ask<SListUserComplainMessage>(new CListUserComplainMessage())
                .Messages.Select(each => (each.Message, (int)each.MessageType))
        );
        // Fetching the list is what marks the answer as seen.
        Assert.False(ann.Ask<SCheckUserComplainMessage>(new CCheckUserComplainMessage()).Result);
        Assert.Empty(other.Ask<SListUserComplainMessage>(new CListUserComplainMessage()).Messages);
    }

    [Fact]
    public void OnlyPicturesArePublishedAndOnlyTheLatestKept()
    {
        var ann = world.Guest("ann");
        // The first three bytes are those that a JPEG file begins with.
        byte[] picture = [0xFF, 0xD8, 0xFF, 1, 2];
        // Each differs from a good upload in one thing: a path as the type, a type that is no
        // picture, bytes that do not fit the type, and a size of five bytes over 2 MB.
        Assert.All(
            [
                Upload("../x.jpg", picture),
                Upload("html", picture),
                Upload("jpg", [1, 2, 3]),
                Upload("jpg", [.. picture, .. new byte[2 << 20]]),
            ],
            bad => Assert.Equal(ParameterError, ann.Try(bad))
        );

        // Of eleven uploads the first is gone and the second remains, so ten are kept. Equal bytes
        // still get separate addresses, or the first would be found as well.
        var addresses = Enumerable.Range(0, 11).Select(_ => ann.Ask<SUploadFile>(Upload("jpg", picture)).FileRul).ToList();
        Assert.Null(ann.Download(addresses[0]));
        Assert.Equal(picture, ann.Download(addresses[1]));

        static CUploadFile Upload(string type, byte[] bytes) =>
            new()
            {
                File = new() { FileType = type, FileData = ByteString.CopyFrom(bytes) },
            };
    }

    [Fact]
    public void ABoardRanksAndPages()
    {
        var ann = world.Friend("Ann");
        var bea = world.Friend("Bea");
        var eve = world.Friend("Eve");
        // Scores travel as text but rank as numbers; as text, 9 would stand above 10 and 100.
        ann.Do(new CUpdateLeaderboard { LeaderboardId = "race", Score = "9" });
        bea.Do(new CUpdateLeaderboard { LeaderboardId = "race", Score = "10" });
        eve.Do(new CUpdateLeaderboard { LeaderboardId = "race", Score = "100" });
        // One score is none, so neither is taken.
        LeaderboardData[] half =
        [
            new() { LeaderboardType = "race", Score = "500" },
            new() { LeaderboardType = "other", Score = "-1" },
        ];
        // Had the 500 been taken, Ann would lead the board, and the rank of 3 below would fail.
        Assert.Equal(LeaderboardWriteError, ann.Try(new CUpdateMultipleLeaderboards { DataList = { half } }));

        // The order is 100, 10, 9. Skipping one and taking one gives Bea's 10 with rank 2, for
        // ranks count from 1 over the whole board. Me tells Ann's rank though she is not on the
        // page.
        var page = ann.Ask<SListLeaderboard>(
            new CListLeaderboard
            {
                LeaderboardId = "race",
                Offset = 1,
                Count = 1,
                Desc = true,
            }
        );
        Assert.Equal(
            (10UL, 2UL, 3UL),
            (page.LeaderboardEntries.Single().Score, page.LeaderboardEntries.Single().Rank, page.Me.Rank)
        );

        // The gift ties Ann to Eve, so the friends' board shows Eve and Ann herself, but not Bea.
        ann.Do(new CSendGifts { TargetFacebookIds = { eve.Login.FacebookId } });
        var friends = ann.Ask<SListLeaderboardFriends>(new CListLeaderboardFriends { LeaderboardId = "race", Desc = true });
        Assert.Equal([100UL, 9UL], friends.LeaderboardEntries.Select(entry => entry.Score));

        eve.Do(new CQuitMultipleLeaderboards { LeaderboardTypeList = { "race" } });
        // Without Desc the lowest score comes first.
        var rest = ann.Ask<SListMultipleLeaderboards>(
            new CListMultipleLeaderboards { QueryList = { new LeaderboardQueryItem { LeaderboardType = "race" } } }
        );
        Assert.Equal([9UL, 10UL], rest.Leaderboards["race"].LeaderboardEntries.Select(entry => entry.Score));
        var standings = bea.Ask<SGetMultipleLeaderboardsMeInfo>(
            new CGetMultipleLeaderboardsMeInfo { LeaderboardTypeList = { "race" } }
        );
        // With Eve gone, Bea's 10 is the best score. The rank counts from the highest, whatever
        // order a list was asked in.
        Assert.Equal(1UL, standings.InfoMap["race"].Me.Rank);
    }

    private static IEnumerable<string> MailIds(Device device) => Mails(device).Select(static mail => mail.MailId);

    /// <summary>
    /// Each call is a new request, so the list follows the clock and the claims made so far.
    /// </summary>
    private static IList<Mail> Mails(Device device) => device.Ask<SListMail>(new CListMail()).Mails;

    private static IList<Gift> Gifts(Device device) => device.Ask<SListGifts>(new CListGifts()).Gifts;
}
