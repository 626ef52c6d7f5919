/*
 * Plays the support windows, the requests for a like and a rating, post cards and room photos in a
 * running game, mostly by scripted taps and keys. Every test has its own Player, which can also
 * restart or kill the game to show what the save has kept. Results are read from the window stack,
 * the storage, the coins, the clipboard and files. For the requests that pop up at home, ComeHome
 * sets the level and runs the checks again.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Homecoming;
using Game.Prompts;
using Game.Rooms;
using Game.Social;
using Game.Tests.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Social;

public sealed class FrontDeskTests : IDisposable
{
    private readonly Player player = new();

    /// <summary>
    /// The type of the uppermost window, or null when none is open, which is how the tests see that
    /// nothing has popped up.
    /// </summary>
    private static Type? Top => UIManager.Instance.Stack.LastOrDefault()?.GetType();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(ContactUsController.Path)]
    [InlineData(ContactUsWindow.Path)]
    public void OnlyASoundMessageIsSentAndItIsAnsweredOnce(string path)
    {
        // Two attempts fail before one is sent: first the message is empty, then anna@home is
        // refused as an address. Escape closes the notice each time and the typed text stays.
        UIManager.Instance.OpenWindow(path);
        player.Do(
            """
            wait 1.5
            tap UpgradeButton
            wait 0.5
            text MiddleGroup/Title "Please write your message first."
            key Escape
            wait 1
            type <b>Hello</b>😀
            tap mail/InputField
            type anna@home
            tap UpgradeButton
            wait 0.5
            """
        );
        player.Do("text MiddleGroup/Title \"This e-mail address doesn't look right.\"\nkey Escape\nwait 1");
        // Only the missing end is typed, so the field must still hold anna@home.
        player.Do("type .org\ntap UpgradeButton\nwait 1\nkey Escape\nwait 0.5");
        // The answer stands there when she opens the window again.
        var window = UIManager.Instance.OpenWindow(path)!.Node;
        player.Do("wait 1.5");

        var texts = window.GetBelow<ContactUsCell>().Select(static cell => cell.Node.Find("Image/Text")!.Get<Label>()!).ToList();
        // Two cells are her message and one answer. The emoji is gone from the message, and its
        // tags are shown as typed because the label is not rich.
        Assert.Equal((2, "<b>Hello</b>", false), (texts.Count, texts[0].Text, texts[0].Rich));
        Assert.Contains("nobody else reads it", texts[1].Text);
        Assert.Equal("anna@home.org", StorageManager.Instance.GetStorage<StorageCommon>().Email);
    }

    [Fact]
    public void SheCanWriteAtOnceAndEscapeCloses()
    {
        var field = UIManager.Instance.OpenWindow(ContactUsController.Path)!.Node.Find<InputField>("Root/Bottom/InputField")!;
        // Nothing is tapped first, so the field must have the focus as soon as the window is open.
        player.Do("wait 1.5\ntype Dear");
        Assert.Equal("Dear", field.Text);
        player.Do("key Escape\nwait 0.5");
        Assert.Null(Top);
    }

    [Fact]
    public void ALongMessageWrapsAndItsEndStaysInSight()
    {
        var field = UIManager
            .Instance.OpenWindow(ContactUsController.Path)!
            .Node.Find("Root/Bottom/InputField")!
            .Get<InputField>()!;
        // The 150 letters without a space have to be broken inside the word, the 2400 characters
        // after them between words.
        Host.Device.Clipboard = new string('W', 150) + string.Concat(Enumerable.Repeat(" sea", 600));
        // Backspace and one typed character cancel out, so the length stays at the limit that the
        // paste has reached.
        player.Do("wait 1.5\ntap Bottom/InputField\nkey Ctrl+V\nkey Backspace\ntype !");
        var rows = field.Label!.Node.GetBelow<Label>().Where(static row => row.Text.Length > 0).ToList();
        Assert.Equal((SupportWindow.MaxInputLength, 6), (field.Text.Length, rows.Count));
        // The visible rows joined together are the end of the text, so the view has followed the
        // cursor.
        Assert.EndsWith(string.Concat(rows.Select(static row => row.Text)), field.Text);
        Assert.All(rows, static row => Assert.True(row.Measure().X <= row.Node.Size.X + 8));

        // Delete makes room for the x, as the text is full.
        player.Do("key Home\nkey Down\nkey Delete\ntype x");
        // The rows are the labels themselves and show the beginning again after Home. One row down
        // from the start, the cursor stands right behind the first row's characters.
        Assert.Equal(rows[0].Text.Length, field.Text.IndexOf('x'));
    }

    [Fact]
    public void RequestsThatOverlapAnswerTheirOwnCallers()
    {
        var heard = new List<string>();
        ContactUsModel.Instance.GetMessageList(() => heard.Add("list"), () => heard.Add("no list"));
        // This starts before the list has been answered. An empty message is refused, and that
        // must reach its own second callback and not the list's.
        ContactUsModel.Instance.SenMyMessage("", "", () => heard.Add("sent"), () => heard.Add("not sent"));
        player.Do("wait 1");
        Assert.Equal(["list", "not sent"], heard);
    }

    [Theory]
    [InlineData("<link=file:///etc>x</link> http://home", "<lt>link=file:///etc>x<lt>/link> http://home")]
    [InlineData(
        "see https://a.org/b?c=1\">",
        "see <link=\"https://a.org/b?c=1\"><color=#176BB5>https://a.org/b?c=1</color></link>\">"
    )]
    public void OnlyWebAddressesInAnAnswerBecomeTags(string answer, string shown) =>
        Assert.Equal(shown, ContactUsCell.WithLinks(answer));

    [Fact]
    public void ALikeIsAskedForOnceADayAfterLevel70AndPaidOnce()
    {
        ComeHome(70);
        Assert.Null(Top);
        ComeHome(71);
        // Later also counts as an answer for today, so the next homecoming at the same level stays
        // quiet.
        player.Do("tap LaterButton\nwait 1");
        Assert.False(WorldCheckModel.Instance.IsInCheck);
        ComeHome(71);
        Assert.Null(Top);

        // As if she had been asked long ago.
        StorageManager.Instance.GetStorage<StorageHotel>().LikeUsData.Dt = 0;
        ComeHome(71);
        var coins = Player.Owns.Coins;
        player.Do("tap FirstButton\nwait 2.5");
        // The game is killed without a proper end, so the reward and the like must already be in
        // the save.
        player.Kill();
        Assert.Equal(coins + QZ7Utils.GetGlobalConfigList()[0].FBLikeUsRewardGold, Player.Owns.Coins);
        Assert.True(StorageManager.Instance.GetStorage<StorageHotel>().LikeUsData.IsLiked);

        coins = Player.Owns.Coins;
        // Opened by hand after the like, the window may close but must not pay a second time.
        UIManager.Instance.OpenWindow(HotelFBLikeController.Path);
        player.Do("wait 1.5\ntap FirstButton\nwait 1");
        Assert.Equal((coins, false), (Player.Owns.Coins, Top == typeof(HotelFBLikeController)));
    }

    [Fact]
    public void AnAnswerThatSheHasNotSeenIsMarkedAtTheNextStart()
    {
        ContactUsModel.Instance.SenMyMessage("", "Hello", null, null);
        // Leaves time for the answer to come in before the restart, with no support window open to
        // show it.
        player.Do("wait 0.5");
        player.Restart();
        player.Do(
            """
            tap IntegrationButton
            wait 0.6
            see ContactButton/Image/Reminder
            tap Set/ContactButton
            wait 1.5
            key Escape
            wait 0.6
            gone ContactButton/Image/Reminder
            """
        );
    }

    [Fact]
    public void OnlyReadingTakesTheMarkOfAnAnswerAway()
    {
        RedPointCenter.Instance.Set(ContactUsModel.RedDot, 1);
        // Asking the server finds nothing new here, and that must not reset the mark.
        ContactUsModel.Instance.CheckForAnswer();
        player.Do("wait 0.5");
        Assert.Equal(1, RedPointCenter.Instance.Get(ContactUsModel.RedDot));
    }

    [Fact]
    public void ARatingIsAskedForUntilSheAnswersAndNothingPopsUpOverSupport()
    {
        // With the like already given, its window can't come up in place of the rating.
        HotelFBModel.Instance.LikeUs();
        ComeHome(90);
        Assert.Null(Top);
        ComeHome(91);
        Assert.Equal(typeof(RateUsController), Top);
        // Escape is no answer: the request stays unfinished but does not return on the same day.
        player.Do("key Escape\nwait 1");
        Assert.False(RateUsModel.Instance.Saved.Finished);
        Assert.False(RateUsModel.Instance.ShouldPopUpRateUs());
        Assert.False(WorldCheckModel.Instance.IsInCheck);

        // A day later.
        RateUsModel.Instance.Saved.LastPopUpTime -= Days.Seconds * 1000;
        // Now the like is due as well. Later leads from the rating to support, and the like may
        // only follow once that window is closed.
        StorageManager.Instance.GetStorage<StorageHotel>().LikeUsData.IsLiked = false;
        ComeHome(91);
        player.Do("tap LaterButton\nwait 2");
        Assert.Equal((typeof(ContactUsController), true), (Top, RateUsModel.Instance.Saved.Finished));
        player.Do("key Escape\nwait 1");
        Assert.Equal(typeof(HotelFBLikeController), Top);
    }

    [Fact]
    public void APostCardPaysForItsFirstShareOnlyAndAPhotoIsReported()
    {
        var coins = Player.Owns.Coins;
        Game.Config.Rooms.HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        PostCardModel.I.OnClickPostCardEntry();
        player.Do("wait 1\nkey Escape\nwait 1.5");
        // The second round shares the same card again, and the coins below allow for one reward
        // only.
        for (var i = 0; i < 2; i++)
            player.Do("tap ShareButton\nwait 1\ntap NoButton\nwait 1");
        var reward = PostCardModel.Cards[0].ShareReward; // The item and how many.
        Assert.Equal(coins + reward[1], Player.Owns.Coins);
        Assert.StartsWith("Greetings", Host.Device.Clipboard);
        Assert.DoesNotContain("landing_page", Host.Device.Clipboard);

        var reports = new List<bool>();
        player.Do("key Escape\nwait 1");
        RoomManager.Instance.CaptureRoom(reports.Add);
        player.Do("wait 2\ntap PlayButtonGroup\nwait 2");
        Assert.Equal([true, false], reports);
        Assert.Equal(3, Directory.GetFiles(player.PathOf("Share")).Length);
        // There is no wait after this call, so the picture has to be on the disk when it returns.
        ShareModel.Instance.ShareRestaurant(1);
        Assert.True(File.Exists(player.PathOf("ShareImages/share_level_1.jpg")));
    }

    /// <summary>
    /// An end of 0 means that no dates are set, and the card's own text is shown. 604,800 seconds
    /// after the first start are 7 days, hence the 14th to the 21st.
    /// </summary>
    [Theory]
    [InlineData(1_700_000_000, 0, PostCardModel.Over, "soon")]
    [InlineData(1_700_000_000, 1_700_604_800, PostCardModel.Over, "2023.11.14-2023.11.21")]
    [InlineData(1_700_000_000, 4_102_444_800, PostCardModel.InProgress, "2023.11.14-2100.1.1")]
    [InlineData(4_102_444_800, 4_102_531_200, PostCardModel.NotStarted, "2100.1.1-2100.1.2")]
    public void ACardKnowsItsDaysAlsoFarAhead(long start, long end, int state, string dates)
    {
        // An int ends at 2,147,483,647, so 4,102,444,800, the first day of 2100, is stored as a
        // string. GetRoomState has to read both kinds.
        foreach (var (edge, seconds) in new[] { ("start", start), ("end", end) })
            if (seconds <= int.MaxValue)
                Engine.Data.Preferences.SetInt("room_date_range__fair_" + edge, (int)seconds);
            else
                Engine.Data.Preferences.SetString("room_date_range__fair_" + edge, $"{seconds}");
        Assert.Equal(state, PostCardModel.I.GetRoomState(new() { ActivityType = "fair", ActivityTime = "soon" }, out var shown));
        Assert.Equal(dates, shown);
    }

    /// <summary>
    /// Puts her at home at this level and gives the pop-ups time to open. The level is stored one
    /// lower than it is named here, and it must be set before the checks start again, because they
    /// decide by it.
    /// </summary>
    private void ComeHome(int level)
    {
        StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = level - 1;
        Player.LeaveOnlySteps("CheckRateUs", "CheckLikeUs");
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1.5");
    }
}
