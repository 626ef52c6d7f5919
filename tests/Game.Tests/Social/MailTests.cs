using Engine;
using Engine.Data;
using Game.Cards;
using Game.Social;
using Game.Tests.Home;
using Game.UI;
using Protocol;
using Sdk.Network;
using Sdk.Storage;
using Server;

namespace Game.Tests.Social;

public sealed class MailTests : IDisposable
{
    private readonly GameServer server;
    private readonly Player player;
    private TimeSpan ahead;

    // Claims reach the server or not, and their answers get lost.
    private (bool Arrives, bool IsAnswered) claim = (true, true);

    public MailTests()
    {
        // A day without a letter of the calendar or a wish.
        server = new(new() { Secret = Sdk.Core.ConfigurationController.Instance.APIServerSecret, Clock = () => new DateTime(2026, 1, 10, 1, 0, 0, DateTimeKind.Utc) + ahead });
        player = new(new ServerLink("http://game.invalid", () => new Line(this) { InnerHandler = new ServerHandler(server) { Inline = true } }) { InStep = true });
    }

    public void Dispose()
    {
        player.Dispose();
        server.Dispose();
    }

    [Theory, InlineData(true), InlineData(false)]
    public void AClaimWithoutAnAnswerIsPaidOnceAfterAKill(bool arrives)
    {
        Reach(7);
        Assert.Empty(MailModel.Instance.Mails);
        Reach(8);
        var coins = Player.Owns.Coins;
        claim = (arrives, false);
        player.Do("tap MailButton\nwait 0.5\ntap welcome/Button\nwait 0.8\ntap ShowGroup/Button\nwait 0.5");
        Assert.Equal(coins, Player.Owns.Coins);
        claim = (true, true);
        for (var run = 0; run < 2; run++)
        {
            player.Kill();
            player.Do("wait 1\ngone MailButton");
            Assert.Equal(coins + 1000, Player.Owns.Coins);
        }
    }

    [Fact]
    public void TwoClaimsAndAnOldListPayOnce()
    {
        Reach(8);
        var (letters, coins) = (MailModel.Instance, Player.Owns.Coins);
        var old = new SListMail { Mails = { letters.Mails["welcome"].Mail } };
        letters.ClaimMail("welcome");
        letters.ClaimMail("welcome");
        player.Do("wait 0.2");
        letters.OnResponseMailList(old);
        Assert.Empty(letters.Mails);
        letters.ClaimMail("welcome");
        player.Do("wait 0.2");
        Assert.Equal(coins + 1000, Player.Owns.Coins);
    }

    [Fact]
    public void GuestsAnswerWithinADayAndFiveGiftsAreAcceptedThoughAnAnswerIsLost()
    {
        FriendsButton.Open();
        player.Do("wait 0.5\ntap FirstButton\nwait-for SignInButton\nwait 0.5\ntype Ada\nkey Tab\ntype seashell\ntap SignInButton\nwait-for guest-captain\nwait 0.5");
        player.Do("tap SendallButton\nwait 0.3\ntap DiamondButton\nwait 0.3\ntap SendallButton\nwait 0.3\nkey Escape\nwait 0.5");
        Assert.Empty(HotelFBModel.Instance.FBFriendsSendingTo);
        ahead = TimeSpan.FromHours(20);
        player.Do("wait 21");
        var coins = Player.Owns.Coins;
        Assert.Equal(10, Gifts().Count);
        claim = (true, false);
        Gifts().Take(6).ToList().ForEach(static id => FBModel.Instance.ClaimGifts([id]));
        player.Do("wait 0.5");
        claim = (true, true);
        player.Kill();
        player.Do("wait 1");
        Assert.Equal((coins + 500, 5), (Player.Owns.Coins, Gifts().Count));
        FBModel.Instance.ClaimGifts([Gifts()[0]]);
        player.Do("wait 0.5");
        Assert.Equal(coins + 500, Player.Owns.Coins);

        static List<string> Gifts() => [.. FBModel.Instance.FBGifts.Where(static each => each.Value.Gift.GiftStatus == GiftStatus.Sent).Select(static each => each.Key)];
    }

    [Fact]
    public void TheLastLetterThatAsksForItPopsUpAsPlainText()
    {
        Preferences.SetString(MailService.MAIL_READ_STATE, "[damaged");
        MailModel.Instance.SetIsReadStateById("read", true);
        MailModel.Instance.OnResponseMailList(new() { Mails = { Letter("first"), Letter("<b>new</b>"), Letter("read"), Letter("first") } });
        player.Do("wait 1\ntext __TitleText \"<b>new</b>\"");
        Assert.False(UIManager.Instance.Stack[^1].Node.GetBelow<Engine.UI.Label>().Any(static label => label.Rich && label.Text.Contains('<')));

        static Mail Letter(string id) => new() { MailId = id, MailType = Mail.Types.MailType.Normal, IsPop = id != "first", MailInfo = new() { Title = id, Message = id } };
    }

    [Fact]
    public void AnAnnouncementIsShownToThoseWhomItConcerns()
    {
        (string Condition, bool Passes)[] cases =
        [
            ("", true), ("""{"isPaid":true}""", false), ("""{"isPaid":false,"isFacebook":false}""", true), ("""{"createdTimeRange":[1]}""", false),
            ("""{"maxNativeVersion":{"99":"0"}}""", true), ("""{"platform":"x"}""", false), ("[", false),
        ];
        Assert.Equal(cases, cases.Select(static each => (each.Condition, NewEventModel.Concerns(each.Condition))));
        NewEventModel.Instance.Data = new() { MsgText = "A new season", CdSeconds = 100_000_000 };
        Assert.False(NewEventController.TryOpen());
        CardsPast.SetLevel(10);
        Assert.True(NewEventController.TryOpen());
        player.Do("wait 0.5\ntext Text2 \"A new season\"\nkey Escape\nwait 0.5");
        Assert.False(NewEventModel.Instance.GetOpenState());
        Assert.Null(WebLink.Parse("file:///bin/sh"));
    }

    private void Reach(int level)
    {
        CardsPast.SetLevel(level);
        Player.HasHadHerGift();
        StorageManager.Instance.SyncForceRemote = true;
        player.Do("wait 22");
    }

    private sealed class Line(MailTests test) : DelegatingHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            if (test.claim.IsAnswered || !request.RequestUri!.AbsolutePath.EndsWith("/claim", StringComparison.Ordinal)) return base.SendAsync(request, cancel);
            if (test.claim.Arrives) base.SendAsync(request, cancel).GetAwaiter().GetResult();
            throw new HttpRequestException("cut");
        }
    }
}
