/*
 * Plays the sign-in and the choice between saves from end to end, mostly against a game server
 * held by the test. A Player runs scripts of taps, keys and waits, and the checks then read the
 * game's singletons. Those are shared by the whole process, so in the tests with two players the
 * first quits before the second is made. ServerLink carries requests through Line to the server,
 * and isSilent makes Line leave them unanswered. Bind and SignIn use the name Ada throughout, so
 * players on one server meet in one account.
 */
using Engine;
using Game.Account;
using Game.Cards.Level;
using Game.Frame;
using Game.Home;
using Game.Profile;
using Game.Social;
using Game.Store;
using Game.Tests.Home;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;
using Server;

namespace Game.Tests.Account;

public sealed class AccountTests : IDisposable
{
    // A sign-in without an answer gives up after a quarter of a minute, and the next follows half a minute later.
    private const string UntilTheNextSignIn = "wait 55";

    /// <summary>
    /// xUnit makes a new instance for each case, so accounts and silence do not carry over from one
    /// to the next.
    /// </summary>
    private readonly GameServer server = new(new ServerOptions());
    private readonly LogWatch errors = new(LogLevel.Error);
    private bool isSilent;

    /// <summary>
    /// A new link at each call, but to the one server of the test, so that players who come one
    /// after another find the same accounts.
    /// </summary>
    private ServerLink Shared => LinkTo(server);

    private static StorageManager Storage => StorageManager.Instance;

    /// <summary>
    /// Progress1 is the server's save, here the second player's level 8, and Progress2 the one on
    /// this computer, level 4.
    /// </summary>
    [Theory]
    [InlineData("Progress1", 8)]
    [InlineData("Progress2", 4)]
    public void TwoComputersOnOneAccountChooseBeforeHomeAndTheChoiceHolds(string side, int level)
    {
        using var first = new Player(Shared);
        Reach(4);
        Bind(first);
        // The save goes to the server every half minute.
        first.Do("wait 33");
        first.Quit();

        // A player without any wins is not asked.
        using var second = new Player(Shared);
        Bind(second);
        second.Do("tap YesButton\nwait 1\nwait-for BtnNextGoToLevel");
        Assert.Equal(4, Player.Owns.Level);
        Reach(8);
        second.Do("wait 33");
        second.Quit();

        first.Start(
            $"""
            wait-for ChooseProgress
            # The way home stays closed until the choice is made.
            wait 40
            gone BtnNextGoToLevel
            text Progress1/Level "Level 8"
            text Progress2/Level "Level 4"
            tap {side}/Button
            """
        );
        Assert.Equal(level, Player.Owns.Level);
        // Whichever save it is, its events run.
        Assert.NotNull(Game.Events.Activity.Model.Instance.CustomProxy);
        Player.SkipTodaysGift();
        first.Restart();
        first.Enter();
        Assert.Equal((level, false), (Player.Owns.Level, Storage.InConflict));
        first.Quit();

        // The server now holds what the first player chose, so the second is asked too, even where
        // both saves stand at level 8.
        second.Start($"text Progress1/Level \"Level {level}\"\ntap Progress1/Button");
        Assert.Equal(level, Player.Owns.Level);
        Assert.Empty(errors.Take());
    }

    [Fact]
    public void TheCoinsForASecondAccountAreReported()
    {
        using var player = new Player(Shared);
        // Listening has to begin before the sign-in, since it is the sign-in that brings the
        // coins.
        var told = Told.Of<Protocol.BiEventPennmark>();
        AppleLoginController.Open()!.InitInGame();
        player.Do(
            """
            tap ButtonGroup/AppleButton
            wait 0.5
            type Ada
            key Tab
            type lobster
            key Return
            wait 1
            gone ButtonGroup/AppleButton
            """
        );
        var coins = Player.Owns.Coins;
        // Exactly one report may match: 1000 coins, with the balance after them equal to what the
        // player now owns.
        Assert.Single(told, each =>
            each.ItemChange is { Item: "ITEM_COIN", Amount: 1000 } change && change.Current == (ulong)coins
        );
    }

    [Fact]
    public void GivingUpLeavesTheWindowAsItWasAndASignInFromTheTitleKeepsItOpen()
    {
        using var player = new Player(Shared);
        AppleLoginController.Open()!.InitFromLogin();
        // Five letters are too few: Return leaves the form open with the password still in it.
        player.Do(
            """
            tap ButtonGroup/AppleButton
            wait 0.5
            type Ada
            key Tab
            type short
            key Return
            see SignInButton
            text Password/Field/Label •••••
            """
        );
        player.Do(
            """
            tap Back/CloseButton
            wait 1
            tap YesButton
            wait 1
            tap ButtonGroup/AppleButton
            wait 0.5
            type Ada
            key Return
            type lobster
            tap SignInButton
            """
        );
        // Only the button of the bound account goes; the other one shows that the window is still
        // open.
        player.Do("wait 1\ngone ButtonGroup/AppleButton\nsee ButtonGroup/FBButton");
        Assert.True(AccountManager.Instance.HasBindApple());
    }

    [Fact]
    public void WithOneAccountOnlyTheClubsQuestionTakesThePlaceOfTheSettings()
    {
        using var player = new Player(Shared);
        // Without this service one way to sign in is left, and the tap on it must end with the
        // question as the only window on the stack.
        SDK.GetInstance().AppleLoginService = null;
        UIManager.Instance.OpenWindow<HotelSetController>(UIWindowType.Fixed);
        player.Do("wait 1\ntap Set/FBButton\nwait 1\ngone Set/FBButton");
        Assert.Equal(HotelFBLoginFirstController.Path, Assert.Single(UIManager.Instance.Stack).WindowName);
    }

    [Fact]
    public void AMistypedPasswordMakesNoSecondAccountAndWhoHasPaidIsAsked()
    {
        using var first = new Player(Shared);
        Reach(4);
        Bind(first);
        first.Do("wait 2");
        first.Quit();

        using var second = new Player(Shared);
        // A purchase counts as something to lose: without any wins, this player still gets the
        // choice that a fresh one is spared.
        StoreModel.Instance.Purchase(1);
        second.Do("wait-for BuyButton\ntap BuyButton\nwait 3");
        UIManager.Instance.CloseAllOpenWindows();
        UIManager.Instance.OpenWindow<HotelSetController>(UIWindowType.Normal);
        second.Do("tap Set/AppleButton");
        SignIn(second, "lobstre");
        // The name exists with another password, so the mistyped one must bind nothing. The
        // question behind YesButton then leads back to the sign-in buttons.
        Assert.False(AccountManager.Instance.HasBindFacebook());
        second.Do("tap YesButton\nwait 1");
        SignIn(second, "lobster");
        second.Do("see ChooseProgress\ntap Progress1/Button\nwait 1");
        Assert.Empty(errors.Take());
    }

    [Fact]
    public void TheKeyboardStaysInTheSignInUntilOneEscapeEndsIt()
    {
        using var player = new Player(Shared);
        AppleLoginController.Open()!.InitInGame();
        // Return goes from the name to the password, but after three letters it sends nothing and
        // leaves text and keyboard where they are. The next four complete the seven of lobster,
        // hence the seven dots below.
        player.Do(
            """
            tap ButtonGroup/FBButton
            wait 1
            # A tap beside the fields takes nothing from them.
            tap 667 60
            type Ada
            key Return
            type lob
            key Return
            wait 0.1
            type ster
            """
        );
        player.Do(
            """
            text Name/Field/Label Ada
            text Password/Field/Label •••••••
            key Escape
            wait 1
            gone SignInButton
            see ButtonGroup/FBButton
            """
        );
    }

    [Fact]
    public void WhoFoundTheServerSilentIsAskedAgainAndToldOfAWrongPassword()
    {
        using var first = new Player(Shared);
        Bind(first);
        first.Quit();

        isSilent = true;
        using var second = new Player(Shared);
        // The first sign-in gives up after a quarter of a minute.
        second.Do("wait 16");
        AccountManager.Instance.HoldsAutoLogin = true;
        Bind(second);
        second.Do("wait-for YesButton 30\ntap YesButton");
        isSilent = false;
        second.Do("wait 1");
        SignIn(second, "lobstre");
        Assert.Equal((true, false), (AccountManager.Instance.WasPasswordWrong, AccountManager.Instance.HasBindFacebook()));
    }

    [Fact]
    public void WhoseNameIsTakenOnAnotherServerPlaysThereAsAGuest()
    {
        using var stranger = new Player(Shared);
        Bind(stranger);
        stranger.Quit();

        using var other = new GameServer(new ServerOptions());
        using var player = new Player(LinkTo(other));
        Reach(6);
        UIManager.Instance.OpenWindow<HotelSetController>(UIWindowType.Normal);
        // Set to true first, so that the check below proves that the sign-in cleared it.
        HotelFBModel.Instance.IsFirstBindPop = true;
        player.Do("tap Set/AppleButton");
        SignIn(player, "oysters");
        Assert.False(HotelFBModel.Instance.IsFirstBindPop);
        // Ada is bound on this server too, with lobster, so oysters does not open that account.
        // The game must still get a login, but as a guest and with its level 6.
        APIManager.Instance.Connect(Shared);
        AccountManager.Instance.Clear();
        // The game signs in again by itself within half a minute.
        player.Do("wait 35");
        Assert.True(AccountManager.Instance.HasLogin);
        Assert.False(AccountManager.Instance.HasBindFacebook());
        Assert.Equal(6, Player.Owns.Level);
    }

    [Fact]
    public void AFirstSignInThatComesBetweenAWinAndLeavingItCostsNoLevel()
    {
        isSilent = true;
        using var player = new Player(Shared);
        Reach(3);
        player.Enter();
        // Reach(3) stored 2, and the win is noted for that number. The sign-in falls between Note
        // and Redeem, and the level must still go from 3 to 4.
        WonLevel.Note(2, 0);
        isSilent = false;
        player.Do(UntilTheNextSignIn);
        WonLevel.Redeem();
        Assert.Equal((true, 4), (AccountManager.Instance.HasLogin, Player.Owns.Level));
    }

    [Theory]
    [InlineData("Progress2", "see CardPassPanel(Clone)/Table")]
    [InlineData("Progress1", "tap YesButton\nwait-for BtnNextGoToLevel 90")]
    public void TheChoiceBetweenTwoSavesComesInALevelToo(string side, string then)
    {
        using var player = new Player(Shared);
        Reach(9);
        player.Enter();
        // Both saves have the same content, so only the side chosen makes a difference: Progress2
        // keeps the player at the table, Progress1 leads back home. The silence keeps the server's
        // answers out of it, and Escape must not close the choice.
        Storage.OnServerProfileConfict(new() { Json = Storage.ToJson(), Version = 99_999 }, null);
        isSilent = true;
        player.Do($"wait 1\nkey Escape\nwait 1\ntap {side}/Button\nwait 1\ngone ChooseProgress\n{then}");
        Assert.Empty(errors.Take());
    }

    [Fact]
    public void ASignInElsewhereIsToldAndNotFoughtOver()
    {
        using var player = new Player(Shared);
        AccountManager.Instance.OnRefreshTokenExpire();
        // Long enough for two sign-ins, if the game tried any.
        player.Do("wait 70");
        Assert.False(AccountManager.Instance.HasLogin);
        player.Do("tap YesButton\nwait 1\nwait-for BtnNextGoToLevel");
        Assert.True(AccountManager.Instance.HasLogin);
    }

    [Fact]
    public void AfterAChangedPasswordTheNoticeAsksForTheNewOne()
    {
        using var player = new Player(Shared);
        Bind(player);
        UIManager.Instance.CloseAllOpenWindows();
        EventManager.Instance.Trigger<ReauthFacebookAccessTokenComfirmEvent>().Trigger();
        player.Do("wait 1\ntap YesButton\nwait-for SignInButton");
    }

    [Fact]
    public void ASilentServerKeepsNobodyFromPlayingAndHearsOfItLater()
    {
        isSilent = true;
        using var player = new Player(Shared);
        player.Enter();
        Assert.False(AccountManager.Instance.HasLogin);
        isSilent = false;
        player.Do(UntilTheNextSignIn);
        // An acknowledged version other than 0 shows that the server has taken a save since it
        // began to answer.
        Assert.NotEqual(0ul, Storage.RemoteVersionACK);

        isSilent = true;
        player.Quit();
        player.Launch("wait-for BtnNextGoToLevel 40");
        Assert.Empty(errors.Take());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WithoutTheServersFileTheSaveWinsUnasked(bool isDamaged)
    {
        using var player = new Player();
        Reach(6);
        // The server inside the game has one player only, so one tap is enough.
        UIManager.Instance.OpenWindow<HotelSetController>(UIWindowType.Normal);
        player.Do("tap Set/AppleButton\ntap ButtonGroup/FBButton\nwait 1");
        var owned = Player.Owns;
        player.Quit();
        var files = Directory.GetFiles(player.Folder, "server*");
        // Without this check the loop could run over nothing, and the test would pass with the
        // files untouched.
        Assert.NotEmpty(files);
        foreach (var file in files)
            if (isDamaged)
                File.WriteAllText(file, new string('?', 9000));
            else
                File.Delete(file);

        player.Start();
        Assert.Equal(owned, Player.Owns);
        Assert.True(AccountManager.Instance.HasLogin);
        Assert.True(AccountManager.Instance.HasBindFacebook());
        // An empty stack means that no choice between saves was put to the player.
        Assert.Empty(UIManager.Instance.Stack);
        Assert.NotEqual(0ul, Storage.RemoteVersionACK);
        Assert.Empty(errors.Take());
    }

    /// <summary>
    /// With two dollar signs before the text, single braces are JSON and a double pair is the hole
    /// for coins. The spaces between the closing braces keep them from being read as such a pair.
    /// </summary>
    [Theory]
    [InlineData("""{"1": {"_vc1": 3, "_vc0": 0.5}}""", 7)]
    [InlineData("""{"1": {"_vc1": 0, "_vc0": 0.3125}}""", 2)]
    [InlineData("{}", 0)]
    public void TheCoinsOfAnotherSaveAreRead(string coins, int expected) =>
        Assert.Equal(expected, new ChooseProgressData($$"""{"StorageGame": {"coinData": {{coins}} } }""").DiamoNum);

    public void Dispose()
    {
        server.Dispose();
        errors.Dispose();
    }

    /// <summary>
    /// The handler calls the server in the same process, so no request needs a network. Line keeps
    /// the test itself, not the present value of isSilent, and so follows later changes.
    /// </summary>
    private ServerLink LinkTo(GameServer server) =>
        new("http://shared.invalid", () => new Line(this) { InnerHandler = new ServerHandler(server) { Inline = true } })
        {
            InStep = true,
        };

    /// <summary>
    /// The stored number is one below the level shown: Reach(4) stores 3, and Player.Owns.Level
    /// gives 4.
    /// </summary>
    private static void Reach(int level) => Storage.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = level - 1;

    private static void Bind(Player player)
    {
        UIManager.Instance.OpenWindow<HotelSetController>(UIWindowType.Normal);
        player.Do("tap Set/AppleButton");
        SignIn(player, "lobster");
    }

    private static void SignIn(Player player, string password) =>
        player.Do(
            $"""
            tap ButtonGroup/FBButton
            wait-for SignInButton
            type Ada
            key Tab
            type {password}
            key Return
            wait 1
            """
        );

    private sealed class Line(AccountTests test) : DelegatingHandler
    {
        /// <summary>
        /// The task for a silent server never completes, not even when cancelled, so the game's own
        /// time limit has to end the wait.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            test.isSilent ? new TaskCompletionSource<HttpResponseMessage>().Task : base.SendAsync(request, cancel);
    }
}
