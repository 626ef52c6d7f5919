/*
 * Runs the account manager against a server whose replies can be replaced, delayed or moved to a
 * new instance. Tests sign in, move the clock through Now, restart with Start or change computers
 * with StartElsewhere, then check the player, the tokens and the events raised. Bind answers the
 * sign-in question for either outside service with the same person, which lets two computers meet
 * at one account. Requests records what was sent, and Answer returns what a callback reported, or
 * null where it reported nothing.
 */
using System.Globalization;
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;

namespace Sdk.Tests.Network;

public sealed class AccountTests : NetworkFixture
{
    [Fact]
    public void TheSignInOutlivesTheRunAndItsToken()
    {
        SignIn();
        var player = Common.PlayerId;
        var installed = Common.InstalledAt;
        var token = Account.Token;
        // What is not saved before Start would be missing from the next run. The empty Requests
        // below shows that the second sign-in relies on the kept token and asks the server
        // nothing.
        Manager.SaveToLocal();
        Start();
        Requests.Clear();
        SignIn();
        Assert.Empty(Requests);

        // Two days outlast the token, so the new run starts as expired. The next ordinary request
        // renews it on the way and keeps the same player.
        Now = Now.AddDays(2);
        Start();
        Assert.Equal(LoginStatus.TOKEN_EXPIRED, Account.loginStatus);
        Assert.True(Answer(AskMail));
        Assert.NotEqual(token, Account.Token);
        Assert.Equal((player, installed), (Common.PlayerId, Common.InstalledAt));
    }

    [Fact]
    public void ATokenIsRenewedBeforeItsLastMinute()
    {
        SignIn();
        var token = Account.Token;
        // One minute short of a day the old token is already replaced, before the request can meet
        // its end.
        Now = Now.AddDays(1).AddMinutes(-1);
        Assert.True(Answer(AskMail));
        Assert.NotEqual(token, Account.Token);
    }

    [Fact]
    public void AFailedSignInIsRepeatedEveryHalfMinute()
    {
        // This reply names a player but brings no token, so the sign-in fails and the id 5 must
        // not be taken over.
        Reply(new SLogin { PlayerId = 5 });
        Assert.False(Answer(done => Account.Login(done)));
        Tamper = null;
        // After 28 seconds there is still no sign-in, after 31 there is: the repeat falls between,
        // at about thirty.
        Run(28);
        Assert.Equal((false, 0ul), (Account.HasLogin, Common.PlayerId));
        Run(3);
        Assert.True(Account.HasLogin);
    }

    [Fact]
    public void RequestsWaitForASignInThatNeverEndsOnlyForTheirTime()
    {
        // The first sign-in stays open for good. A second one is then refused, and an ordinary
        // request waits until its time is up.
        Tamper = static (_, _) => Never;
        Account.Login(null);
        Assert.False(Answer(done => Account.Login(done)));
        var text = "";
        Api.Send<CListMail, SListMail>(new(), null, (_, said, _) => text = said);
        Run(16);
        Assert.Equal("timeout wating for login lock", text);
        // Apart from the reports to /bi, only the sign-in itself went out; the mail request never
        // reached the server.
        Assert.Single(Requests, static request => request != "POST /bi");
    }

    [Theory]
    [InlineData(StandInAccount.Social, StandInAccount.Second)]
    [InlineData(StandInAccount.Second, StandInAccount.Social)]
    public void AnAccountLeadsAnotherComputerToItsPlayerAndSignsTheFirstOut(string service, string forgotten)
    {
        SignIn();
        Assert.True(Bind(service));
        var player = Common.PlayerId;
        var token = Account.Token!;
        var refresh = Account.RefreshToken!;

        StartElsewhere();
        SignIn();
        // The second computer first binds the other service to a player of its own, so that
        // binding the shared one meets an existing player.
        Assert.True(Bind(forgotten));
        Common.Extensions["mine"] = "1";
        var conflicts = Heard<ProfileConflictEvent>();
        // Neither success nor failure is reported here. The first player takes over, the local
        // extension is gone, and one conflict event is raised.
        Assert.Null(Bind(service));
        Assert.Equal((player, 0, 1), (Common.PlayerId, Common.Extensions.Count, conflicts.Count));
        // Exactly one service is bound now, which shows that the binding made on this computer was
        // dropped with its player.
        Assert.NotEqual(Account.HasBindFacebook(), Account.HasBindApple());

        PlayerFolder.Open(null);
        // The first computer is rebuilt from its two tokens alone. Since the account signed in
        // elsewhere, they no longer serve: the request fails, the status is LOGOUT and the player
        // is told once.
        Preferences.SetString("token", token);
        Preferences.SetString("refreshToken", refresh);
        Start();
        var thrownOut = Heard<AccountLoginOtherDeviceEvent>();
        Assert.False(Answer(AskMail));
        Assert.Equal((LoginStatus.LOGOUT, 1), (Account.loginStatus, thrownOut.Count));
    }

    [Fact]
    public void GivingUpBindsNothingAndUnbindingForgetsTheAccount()
    {
        SignIn();
        var cancelled = 0;
        SDK.GetInstance().AskSignIn = static question => question.Answer(null);
        // With a cancel callback only that one is called and the result stays null; without one,
        // as in the next line, the result is false.
        Assert.Null(Answer(done => Account.BindFacebook(done, () => cancelled++)));
        Assert.False(Answer(done => Account.BindApple(done)));
        Assert.Equal((1, "user canceled", false), (cancelled, Account.LastErrorMessage, Account.HasBindFacebook()));

        Assert.True(Bind(StandInAccount.Social));
        Assert.True(Answer(Account.LogoutWithFacebook));
        // Logging out removes the binding and the service's own sign-in, but the name remains in
        // the save.
        Assert.Equal(
            (false, false, "Ada"),
            (Account.HasBindFacebook(), FacebookManager.Instance.IsLoggedIn(), Common.FacebookName)
        );

        Assert.True(Bind(StandInAccount.Second));
        // Without the service object the account counts as unbound, even though it was bound just
        // before, and logging out fails.
        SDK.GetInstance().AppleLoginService = null;
        Assert.Equal((false, false), (Account.HasBindApple(), Answer(Account.LogoutWithApple)));
    }

    [Fact]
    public void WithTheServerInsideTheGameNobodyIsAskedAndAServerOfHerOwnStillAsksForAName()
    {
        var outside = Api.Link!;
        var asked = 0;
        Api.Connect(outside with { IsInside = true });
        SignIn();
        // This handler only counts and never answers, so both bindings can succeed only if no
        // question is needed.
        SDK.GetInstance().AskSignIn = _ => asked++;
        Assert.True(Answer(done => Account.BindFacebook(done)));
        Assert.True(Answer(done => Account.BindApple(done)));
        Assert.Equal((true, true, 0), (Account.HasBindFacebook(), Account.HasBindApple(), asked));

        // On a separate server the sign-in must not carry over the accounts bound inside the game,
        // and binding there asks again.
        Account.Clear();
        Server = NewServer();
        Api.Connect(outside);
        SignIn();
        Assert.Equal((false, false, 0), (FacebookManager.Instance.IsLoggedIn(), AppleLoginManager.Instance.IsLoggedIn(), asked));
        Account.BindFacebook(null);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void AChangedPasswordIsAskedForAtTheNextSignIn()
    {
        SignIn();
        Bind(StandInAccount.Social);
        var renewed = Heard<ReauthFacebookAccessTokenSuccessEvent>();
        // The mark is used up by the next sign-in: two follow, but the renewal is announced once.
        Preferences.SetInt(AccountManager.ReauthKey, 1);
        SignIn();
        SignIn();
        Assert.Single(renewed);
    }

    /// <summary>
    /// A friend without name or picture is kept with empty fields, while an answer without data, or
    /// one that is not JSON, gives an empty list instead of an error.
    /// </summary>
    [Theory]
    [InlineData("""{"data":[{"id":"7","name":"Bo","picture":{"data":{"url":"u"}}},{"id":"8"}]}""", "7 Bo u,8  ")]
    [InlineData("{}", "")]
    [InlineData("<html>", "")]
    public void FriendsAreReadFromWhateverTheServiceSays(string json, string expected)
    {
        SignIn();
        Bind(StandInAccount.Social);
        ((StandInSocialNetwork)SDK.GetInstance().SocialNetwork).IsDataAccessExpired = true;
        // Data access was marked as expired above, so it has to be granted anew, once, before the
        // list arrives.
        var granted = Heard<ReauthFacebookDataAccessSuccessEvent>();
        Reply(new SGetConfig { Config = new() { Json = json } });
        string? friends = null;
        FacebookManager.Instance.GetFBFriendInGame(list =>
            friends = string.Join(',', list.Select(static each => $"{each.Id} {each.Name} {each.AvatarUrl}"))
        );
        Run(1);
        Assert.Equal((expected, 1), (friends, granted.Count));
    }

    [Fact]
    public void WithoutAServiceToAskAFriendsListWaitsForANewSignInAndASharedLinkIsCopied()
    {
        SignIn();
        var social = FacebookManager.Instance;
        var answers = 0;
        var prompts = Heard<ReauthFacebookAccessTokenComfirmEvent>();
        social.GetFBFriendInvitable(_ => answers++);
        // The save now names an account that has no sign-in on this computer. The two calls
        // together raise one prompt, and neither gets a list.
        Common.FacebookId = "bound on another computer";
        social.GetFBFriendInvitable(_ => answers++);
        Run(1);
        Assert.Equal((0, 1), (answers, prompts.Count));

        social.FeedShare("link", "title", "unused", "words", "", "");
        // Title, words and link are joined by line breaks; the third argument and the empty ones
        // leave no trace.
        Assert.Equal("title\nwords\nlink", Engine.Host.Device.Clipboard);
    }

    [Fact]
    public void ATokenIsKeptWithItsWholeLifeAndRenewedALittleBeforeItsEnd()
    {
        SignIn();
        var token = Account.Token;
        var life = Account.LoginResult!.Expire;
        var end = ulong.Parse(Preferences.GetString("tokenExpire"), CultureInfo.InvariantCulture);
        // The stored end is a moment in milliseconds, not a span: the present time plus the full
        // life, with up to one second allowed for the way.
        Assert.InRange(end, DeviceHelper.CurrentTimeMillis() + life - 1000, DeviceHelper.CurrentTimeMillis() + life);
        // At 98 percent of its life the token is still used; a further 1.5 percent, 99.5 in all,
        // has it renewed.
        Now = Now.AddMilliseconds(life * 0.98);
        Assert.True(Answer(AskMail));
        Assert.Equal(token, Account.Token);
        Now = Now.AddMilliseconds(life * 0.015);
        Assert.True(Answer(AskMail));
        Assert.NotEqual(token, Account.Token);
    }

    [Fact]
    public void AnAddressSignsInOnlyWithItsPassword()
    {
        SignIn();
        var player = Common.PlayerId;
        Api.Send<CBindEmail, SBindEmail>(new() { Email = "ada@example.org", Password = "lobster" }, null, null);
        StartElsewhere();
        Assert.False(Answer(done => Account.LoginWithEmailAndPassword("ada@example.org", "crab", done)));
        // The result is not checked because the account belongs to another player; what counts is
        // that this player's id arrives.
        Answer(done => Account.LoginWithEmailAndPassword("ada@example.org", "lobster", done));
        Assert.Equal(player, Common.PlayerId);
    }

    // 460 says that the password was changed; 463 is another fault of the token.
    [Theory]
    [InlineData(460, true, 1)]
    [InlineData(463, true, 0)]
    [InlineData(463, false, 1)]
    public void OnlyAChangedPasswordAsksThePlayer(int subcode, bool careCode, int prompts)
    {
        var heard = Heard<ReauthFacebookAccessTokenComfirmEvent>();
        FacebookManager.Instance.ReauthFacebookAccessTokenCareCode = careCode;
        FacebookManager.Instance.CheckGraphAPIError(
            new($$"""{"error": {"type": "OAuthException", "code": 190, "error_subcode": {{subcode}} } }""", "400")
        );
        Assert.Equal(prompts, heard.Count);
    }

    [Fact]
    public void ActiveDaysCountOnceADayAndStartAnewAfterAGap()
    {
        // The hours add up. Eleven later is still the same day, two more cross midnight and extend
        // the row to 2, and 48 more skip a day, so the total grows to 3 while the row restarts at
        // 1.
        foreach (var (hours, total, row) in new[] { (0, 1u, 1u), (11, 1u, 1u), (2, 2u, 2u), (48, 3u, 1u) })
        {
            Now = Now.AddHours(hours);
            Account.RefreshActiveDays();
            Assert.Equal((total, row), (Common.ActiveData.TotalActiveDays, Common.ActiveData.ContinuousActiveDays));
        }
    }

    [Fact]
    public void TheSecondAccountsTokenAndCodeSignInWithoutAQuestion()
    {
        SignIn();
        Assert.True(Bind(StandInAccount.Second));
        var player = Common.PlayerId;
        var ada = StandInAccount.Of(StandInAccount.Second, "Ada", "lobster");
        StartElsewhere();
        // A genuine code does not make up for a forged token.
        Assert.False(Answer(done => Account.LoginWithApple("forged", ada.AuthorizationCode, done)));
        Answer(done => Account.LoginWithApple(ada.Token, ada.AuthorizationCode, done));
        Assert.Equal(player, Common.PlayerId);
    }

    private bool? Bind(string service)
    {
        // Answers at once in the player's place, with the same name and password for both
        // services, so that binding on another computer leads to the same account.
        SDK.GetInstance().AskSignIn = static question => question.Answer(StandInAccount.Of(question.Service, "Ada", "lobster"));
        return Answer(done =>
        {
            if (service == StandInAccount.Social)
                Account.BindFacebook(done);
            else
                Account.BindApple(done);
        });
    }
}
