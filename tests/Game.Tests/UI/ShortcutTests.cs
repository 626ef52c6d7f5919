/*
 * Checks the small helpers that the game's screens share: writing and parsing of times and texts,
 * the waiting spinner, window conflicts, click effects, currency shows, the choice of layout,
 * logging, download timing and the link to a shared picture. Effects that take time are started
 * first and then carried on by Host.Step, so a test can look at the state before, during and after
 * them. Tests that resize the screen put it back to 1334 by 750 before they assert, so a failed
 * check does not leave the wrong size to later tests.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.Rooms.Decorating;
using Game.Social;
using Game.UI;
using Game.Wallet;
using Sdk.Core;

namespace Game.Tests.UI;

public sealed class ShortcutTests : Scene
{
    /// <summary>
    /// Hours appear from 3600 seconds on. From a day on, minutes and seconds are dropped and so are
    /// zero hours: 86,459 is one day and 59 seconds, hence "1d", while 90,000 is a day and an hour,
    /// hence "1d 01h".
    /// </summary>
    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(86_399, "23:59:59")]
    [InlineData(86_459, "1d")]
    [InlineData(90_000, "1d 01h")]
    public void ADurationIsWritten(long seconds, string text) => Assert.Equal(text, VrUtils.displayTimeStr(seconds));

    [Fact]
    public void WhatCannotBeReadGivesAHarmlessValue()
    {
        // This is the last millisecond of the year 9999, where DateTime ends. One millisecond
        // more, or a hugely negative count of seconds, falls back to 1970 instead of throwing.
        Assert.Equal(9999, VrUtils.Millisecond2Datetime(253_402_300_799_999).Year);
        Assert.Equal(
            [1970, 1970],
            [VrUtils.Millisecond2Datetime(253_402_300_800_000).Year, VrUtils.Second2Datetime(long.MinValue).Year]
        );
        // Six hex digits are read as red, green and blue. Unreadable text gives white, and eight
        // digits give black.
        Assert.Equal(
            (new Color(255, 165, 0), Color.White, Color.Black),
            (StringUtils.StringToColor("FFA500"), StringUtils.StringToColor("zz"), StringUtils.StringToColor("FFFFA500"))
        );
        // The empty pieces between doubled underscores and after the last one add nothing, so
        // "AB__C_" becomes "Ab" and "C".
        Assert.Equal("AbC", StringUtils.UPPER_UNDERLINE_2_UpperCamelCase("AB__C_"));
    }

    [Fact]
    public void TheSpinnerCallsBackOnlyWhenItGivesUp()
    {
        var calls = 0;
        // This callback adds ten, so a call made by hiding the spinner would show up as 11 in the
        // final count instead of 1.
        Global.ShowUIWaiting(1, () => calls += 10);
        Global.HideUIWaiting();
        Global.ShowUIWaiting(1, () => calls++);
        Assert.True(Global.IsUIWaiting());

        Host.Step(3);
        Assert.Equal((1, false), (calls, Global.IsUIWaiting()));
    }

    [Fact]
    public void AWindowIsInConflictOnlyWithAMoreImportantOne()
    {
        var rules = ConflictDialogManager.Instance;
        rules.InitConfigs();
        const string Settings = "Osk3UI/Setting/Setting";
        const string Notice = "Osk3UI/Common/Notice";
        var window = UIManager.Instance.OpenWindow(Settings)!;

        // The same window object is filed under either path, so the answers differ by path alone.
        // A path that has no row in the rules gets false even beside the notice.
        Assert.True(rules.CheckConflict(Settings, new Dictionary<string, UIWindow> { [Notice] = window }));
        Assert.False(rules.CheckConflict(Notice, new Dictionary<string, UIWindow> { [Settings] = window }));
        Assert.False(rules.CheckConflict("without a row", new Dictionary<string, UIWindow> { [Notice] = window }));
    }

    [Fact]
    public void QuickTapsSwellATaggedPartAndLeaveItItsSize()
    {
        var desk = new GameObject("Desk");
        var bell = new GameObject("Bell", desk) { Tag = CommonUtils.DoScaleTag, Scale = new Vector2(2) };
        // The taps come 0.07 seconds apart, while the bell is still swollen from the one before.
        // If a tap took the swollen size as its base, the bell would grow with each tap and not
        // return to exactly 2.
        for (var i = 0; i < 3; i++)
        {
            CommonUtils.DoScale(desk, checkTag: true);
            Host.Step(0.07f);
        }
        Assert.InRange(bell.Scale.X, 2.1f, 2.2f);
        // With checkTag the swelling goes to the tagged child, and the desk that was passed in
        // keeps its size.
        Assert.Equal(Vector2.One, desk.Scale);

        Host.Step(0.3f);
        Assert.Equal(new Vector2(2), bell.Scale);
    }

    [Theory]
    [InlineData(90, "01:30", false)]
    [InlineData(1, "00:01", false)]
    [InlineData(0, "00:00", true)]
    [InlineData(-5, "00:00", true)]
    public void ACountDownEndsAtItsSecond(int left, string text, bool hasEnded)
    {
        var now = Host.Clock().Date;
        // The clock is stopped because CountDown compares the end with the present moment; a
        // second passing in between would turn "00:01" into "00:00".
        Clock.StopAt(now);
        var end = now.AddSeconds(left);
        Assert.Equal(text, VrUtils.CountDown(end, out var ended));
        Assert.Equal(hasEnded, ended);
        // It is midnight, so every earlier moment belongs to another day.
        Assert.Equal(left >= 0, VrUtils.IsSameDay(VrUtils.GetTimeStamp(local: true), VrUtils.DateTime2MilliSeconds(end)));
    }

    [Fact]
    public void AGuardedClickGivesTheScreenBackEvenWhenItFails()
    {
        var button = new GameObject("Button", UIRoot.Instance.mRoot).Add<Button>();
        CommonUtils.AddClickListener(button, static () => throw new InvalidOperationException("out of order"));
        Host.Step(0.1f);
        button.Click();
        // The handler has already thrown by now, yet the shield still covers the screen. It is
        // lifted during the next step, and the exception ends as a single logged line instead of
        // escaping from Click.
        Assert.True(UIRoot.Instance.Shield.Active);
        Host.Step(0.1f);
        Assert.False(UIRoot.Instance.Shield.Active);
        Assert.Contains("out of order", Assert.Single(Lines));
    }

    [Fact]
    public void WhoeverWaitsForAShowIsCalledOnceAndNotAtOnce()
    {
        Host.Step(0.1f);
        var label = new GameObject("Count", UIRoot.Instance.mRoot).Add<Label>();
        // Each entry starts one show and hands it the callback to be called at its end. The last
        // one closes the curtain from within the callback of its opening, so it covers both
        // halves.
        Action<Action>[] shows =
        [
            done => CommonUtils.SetCurrencyChangeAnimation(label, 5, 250, 0.5f, done),
            done => VrUtils.PlayAnim(label.Node.Add<Engine.Animation.Animator>(), "none", done),
            static done => CurrencyUtils.FlyCurrencyItem(ResourceId.Gold, 5000, default, done),
            done =>
                CurrencyUtils.FlyCurrencyItem(
                    ResourceId.Star,
                    CurrencyUtils.CreateFlyPrefab(ResourceId.Star)!,
                    default,
                    label.Node,
                    TransformFly.FlyData.DefaultData,
                    done
                ),
            static done => CardUtil.CardPassFlyGold(5000, default, new Vector2(300), done),
            static done =>
                CommonCutSceneCtrl.Instance.OpenShipCutScene(() =>
                    CommonCutSceneCtrl.Instance.CloseCutScene(CommonCutSceneCtrl.CutSceneType.Ship, 0, done)
                ),
        ];
        foreach (var (index, show) in shows.Index())
        {
            var calls = 0;
            show(() => calls++);
            // The index is part of both tuples so that a failure names the show it belongs to.
            Assert.Equal((index, 0), (index, calls));
            Host.Step(8);
            Assert.Equal((index, 1), (index, calls));
        }
        Assert.Equal("250", label.Text);

        // Start and target are equal here, so the label is not written at all; otherwise "five"
        // would have become "5".
        label.Text = "five";
        CommonUtils.SetCurrencyChangeAnimation(label, 5, 5, 1);
        Assert.Equal("five", label.Text);
    }

    [Theory, InlineData(1334, 750, "Pad"), InlineData(750, 1334, "Phone")]
    public void OnlyTheChildThatSuitsTheScreenIsShown(int width, int height, string shown)
    {
        var node = new GameObject("Both");
        foreach (var name in (string[])["Pad", "Phone"])
            new GameObject(name, node) { Active = name != shown }
                .Add<Label>()
                .Text = " UI_button_ok ";
        Screen.Resize(width, height);
        var chosen = Global.GetParObjByPlatform(node, "Pad", "Phone");
        Screen.Resize(1334, 750);
        Global.SetLocal(node);
        Assert.Equal((shown, "OK"), (node.Children.Single(static child => child.Active).Name, chosen!.Get<Label>()!.Text));
    }

    [Fact]
    public void OfRepeatedRewardsATableKeepsTheLastAndAMergeTheFirst()
    {
        // Ids and amounts are paired by position, and a later pair overwrites an earlier one: 1
        // gets 10 and then 30. Merge adds just the missing keys, so 2 keeps its 20 and 3 comes in
        // with 40.
        var rewards = CommonUtils.RewardDoubleListToDictionary([1, 2, 1], [10, 20, 30]);
        CommonUtils.Merge(rewards, new Dictionary<int, int> { [2] = 99, [3] = 40 });
        Assert.Equal(
            new()
            {
                [1] = 30,
                [2] = 20,
                [3] = 40,
            },
            rewards
        );
    }

    /// <summary>
    /// What counts is width over height: 1024 by 768 is 1.33 and passes for a tablet, 1920 by 1080
    /// is 1.78 and does not. An upright window, at 0.75, is no tablet either.
    /// </summary>
    [Theory, InlineData(1024, 768, true), InlineData(1920, 1080, false), InlineData(768, 1024, false)]
    public void ARoomTakesASquarerWindowForATablet(int width, int height, bool isPad)
    {
        Screen.Resize(width, height);
        var aspect = RoomView.Instance.GetScreenAspect();
        Screen.Resize(1334, 750);
        Assert.Equal(isPad, $"{aspect}" == "Pad");
    }

    /// <summary>
    /// The two flags act separately. Debug lets the line through at its own level, isForAll logs it
    /// as an error, and with both set it is written twice, in that order.
    /// </summary>
    [Theory]
    [InlineData(false, false, "")]
    [InlineData(true, false, "Warning: Game/tag::hello")]
    [InlineData(false, true, "Error: Game/tag::hello")]
    [InlineData(true, true, "Warning: Game/tag::helloError: Game/tag::hello")]
    public void ADevelopersLineReachesPlayersOnlyWhenItIsMeantTo(bool isDeveloper, bool isForAll, string logged)
    {
        GameOptions.Current = GameOptions.Current with { Debug = isDeveloper };
        VrUtils.Log("hello", "tag", LogLevel.Warning, isForAll);
        Assert.Equal(logged, string.Concat(Lines));
    }

    [Fact]
    public void ADownloadIsTimedUntilItsEnd()
    {
        var watch = Game.Downloads.DownloadRecorder.Instance;
        watch.Start("room");
        Host.Step(3);
        // The range leaves room around the three seconds stepped. End also closes the record, so
        // asking for the time afterwards gives 0.
        Assert.InRange(watch.End("room"), 2, 4);
        Assert.Equal(0, watch.GetDownloadTime("room"));
    }

    [Fact]
    public void TheLinkToAnUploadedPictureCarriesItsAddressEscaped()
    {
        var settings = ConfigurationController.Instance;
        // Both addresses are set alike, so the result does not depend on which one the build
        // picks. The instance is shared by the whole program, which is why the finally block puts
        // the former one back even when the call throws.
        ConfigurationController.Instance = settings with
        {
            API_Server_URL_Release = "https://example.org",
            API_Server_URL_Beta = "https://example.org",
        };
        try
        {
            ShareModel.Instance.OnUploadImageSuccess(
                new() { FileRul = "https://p/a?b=1&c" },
                "photo",
                "room",
                "Bed & bath",
                "Look",
                "Mine",
                "&day=2"
            );
        }
        finally
        {
            ConfigurationController.Instance = settings;
        }
        Assert.Contains("https://example.org/landing_page/room?", Host.Device.Clipboard);
        // The name and the picture's address are escaped, with a space as "+" and "&" as "%26",
        // whereas the last argument is appended as it stands and must bring its own "&".
        Assert.EndsWith("&name=Bed+%26+bath&imgUrl=https%3A%2F%2Fp%2Fa%3Fb%3D1%26c&day=2", Host.Device.Clipboard);
    }
}
