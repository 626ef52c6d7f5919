/*
 * Opens game windows through the UIManager of a simulated host and checks what other code relies
 * on: the parts a window hands out, the callbacks it fires on closing, and how it behaves while it
 * leaves. Opening and closing play out over simulated time, so the Host.Step calls between an
 * action and its check are part of each case. The generic Open helper clears the other windows,
 * opens one by its path and returns its controller. Tests that pass arguments, or that let two
 * openings overlap, call UIManager or the window's own static methods instead.
 */
using Engine;
using Engine.Audio;
using Engine.Input;
using Engine.UI;
using Game.Config.Rooms;
using Game.Debug;
using Game.Events.Cooking;
using Game.Frame;
using Game.Hotel;
using Game.Prompts;
using Game.Rooms.Decorating;
using Game.Social;
using Game.UI;

namespace Game.Tests.UI;

public sealed class WindowPartsTests : Scene
{
    /// <summary>
    /// The test runner builds a new instance for each test, so this step comes before every test
    /// body here.
    /// </summary>
    public WindowPartsTests() => Host.Step(0.1f);

    /// <summary>These paths are looked up only when they are needed, so opening the window does not test them.</summary>
    [Fact]
    public void ThePartsThatWindowsHandOutAreInTheirTrees()
    {
        // Each Open clears the windows before it, so a part has to be checked before the next
        // call.
        Assert.True(Open<LevelObjWindow>(UINameConst.LevelObjUI).CloseTrans.ActiveInTree);
        Assert.True(Open<UpgradeAndLevelController>(UpgradeAndLevelController.Path).CloseTrans.ActiveInTree);
        Assert.True(Open<UpgradeWindow>(UINameConst.UpgradeUI).UpgradeCurrencyController.IsRunning);
        var bar = Open<UIDecorationExpBarController>(UINameConst.UIDecorationExpBar);
        Assert.NotSame(bar.IconPoint, bar.PopupNode);
        Assert.True(bar.PlayChestOpenAnimation() > 0);
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheKitchensWindowsAreClosedFromOutside()
    {
        (string Path, Action Close)[] windows =
        [
            (UIFridge.Path, UIFridge.Close),
            (UIClaimFood.Path, UIClaimFood.Close),
            (UIClaimFoodMaterial.Path, UIClaimFoodMaterial.Close),
        ];
        // The path is also the message of both assertions, so a failure names the window of the
        // row.
        foreach (var (path, close) in windows)
        {
            WindowSamples.Open(path);
            Assert.True(UIManager.Instance.IsWindowOpen(path), path);
            close();
            Host.Step(0.5f);
            Assert.False(UIManager.Instance.IsWindowOpen(path), path);
        }
    }

    [Fact]
    public void WhatOpensWhileTheLastOneLeavesIsSeenAndCanBeClosed()
    {
        foreach (var letter in (string[])["first", "second"])
        {
            // The second pass asks for the same path 0.05 seconds after the first back key, while
            // the first window is still leaving. The second must survive the end of that closing
            // and then obey its own back key, or the check after the loop finds it open.
            var window = UIManager.Instance.OpenWindow(MailRewardWindow.Path, letter)!;
            Host.Step(1);
            window.OnBackKey();
            Host.Step(0.05f);
        }
        Host.Step(1);
        Assert.False(UIManager.Instance.IsWindowOpen(MailRewardWindow.Path));

        GiftBagOpenController? chest = null;
        for (var gift = 0; gift < 2; gift++)
        {
            GiftBagOpenController.Show(new Dictionary<int, int> { [ResourceId.Gold] = 5 }, ClaimRewardWindow.BlueType);
            // Show is used without a result, so the new window is picked from the stack. The cast
            // throws if another kind of window lies at index 0.
            chest = (GiftBagOpenController)UIManager.Instance.Stack[0];
            Host.Step(3);
            // Full alpha after three seconds shows that the fading of the first chest did not
            // leave the second one transparent.
            Assert.Equal(1, chest.Node.Get<Group>()!.Alpha);
            Assert.True(chest.OnClickClose());
            Host.Step(0.3f);
        }
        Host.Step(1);
        // An engine object converts to false once it is destroyed, so this asks whether the second
        // chest is really gone.
        Assert.False(chest);
    }

    /// <summary>This one leaves with a clip of its own.</summary>
    [Fact]
    public void TheSecondTapOfADoubleTapIsNotHeardByAWindowThatLeaves()
    {
        var heard = new List<string>();
        WindowSamples.Open(UIHelp.Path);
        Host.Step(0.5f);
        // Listening starts half a second after the opening, so the sounds of the opening stay out
        // of the list. The event is static, hence the removal below; otherwise later sounds would
        // still reach this list.
        Sound.Began += heard.Add;
        for (var tap = 0; tap < 2; tap++)
        {
            Pointer.Down(Screen.Size / 2);
            Pointer.Up(Screen.Size / 2);
            // The taps are 0.07 seconds apart, so the second lands on a window that is already
            // closing. Were it heard, the cancel sound would be listed twice.
            Host.Step(0.07f);
        }
        Sound.Began -= heard.Add;
        Assert.Equal(["sfx_ui_Common_Cancel"], heard);
    }

    [Fact]
    public void WhoeverOpensTheUnlockWindowHearsOnceThatItClosed()
    {
        var closed = 0;
        // The first room, for which she has three of five keys.
        var window = UnlockController.Open(() => closed++, 3, 5, 1)!;
        Host.Step(1);
        Assert.Equal((0, 3), (closed, window.keyCount));
        // The window is cleared from outside and not by its button, yet its opener must still be
        // told: the count has to be 1, neither 0 nor 2.
        UIManager.Instance.ClearAllWindows();
        Host.Step(1);
        Assert.Equal(1, closed);

        // Starting from true makes the test fail in two cases: when the callback does not run, and
        // when it runs while the window still counts as open.
        var isOpen = true;
        UnlockController
            .Open(() => isOpen = UIManager.Instance.IsWindowOpen(UnlockController.AssetPath), 3, 5, 1)!
            .closeClicked();
        Host.Step(1);
        Assert.False(isOpen);
    }

    [Fact]
    public void ThreeTapsOnEachSideInEveryRoundOpenTheCheckOfFiles()
    {
        var secret = new GameObject("Secret").Add<Game.Downloads.EnterAssetCheck>();
        secret.loopTime = 1;
        // Left and right alternate, twelve taps in all. The check between them runs after the
        // sixth left tap too, so the window may open at the twelfth tap and no sooner.
        for (var taps = 0; taps < 6; taps++)
        {
            secret.LeftOnClick();
            Assert.False(UIManager.Instance.IsWindowOpen(Game.Downloads.AssetCheck.Path));
            secret.RightOnClick();
        }
        Assert.True(UIManager.Instance.IsWindowOpen(Game.Downloads.AssetCheck.Path));
    }

    [Fact]
    public void ABuyerWhoTakesOverTheUnlockButtonIsTheOnlyOneCalled()
    {
        var calls = new List<string>();
        // The price is an item and an amount. With an amount of zero the purchase does not depend
        // on the stars in the save.
        var place = new TableRoom_Node { Unlock_Cost = $"{ResourceId.Star},0" };
        var window = Open<UIDecorationNodeUnlockController>(UIDecorationNodeUnlockController.Path);
        window.SetData(place, () => calls.Add("closed"), () => calls.Add("first buyer"));
        // This comes after SetData and must replace the buyer given there. The list then holds the
        // price alone, without "first buyer", and without "closed" because the window stays open.
        window.SetBuyCallback(null!, place, (_, bought) => calls.Add(bought.Unlock_Cost));
        window.Click("Root/Unlock");
        Host.Step(1);
        Assert.Equal([place.Unlock_Cost], calls);
        Assert.True(UIManager.Instance.IsWindowOpen(UIDecorationNodeUnlockController.Path));
    }

    [Fact]
    public void APromptTellsOfEachClosing()
    {
        var closed = 0;
        Open<UILikeUsController>(UILikeUsController.Path).SetPopupInfo(default, () => closed++);
        Assert.Equal(0, closed);
        for (var round = 1; round <= 2; round++)
        {
            // The window is kept, not destroyed, and the callback was set once before the loop. It
            // has to outlive the reopening, so the count goes to 1 and then to 2.
            UIManager.Instance.CloseWindow(UILikeUsController.Path, destroy: false);
            Host.Step(1);
            Assert.Equal(round, closed);
            WindowSamples.Open(UILikeUsController.Path);
            Host.Step(1);
        }
    }

    [Fact]
    public void TheRatingRunsOnlyTheRoutineOfItsLatestOpening()
    {
        var runs = 0;
        Ask(Next()).ExecuteNextCheck();
        Close();
        Assert.Equal(1, runs);

        // Nobody asks for this routine. The next opening brings none, and must not run this one either.
        Ask(Next());
        Close();
        // The window was kept from the opening before, so an old routine could still be stored in
        // it. Running that one would raise the count to 2.
        Ask().ExecuteNextCheck();
        Close();
        Assert.Equal(1, runs);

        // Counts when the routine is run, not when it is made.
        System.Collections.IEnumerator Next()
        {
            runs++;
            yield break;
        }

        static RateUsController Ask(params object[] arguments) =>
            (RateUsController)UIManager.Instance.OpenWindow(RateUsController.Path, UIWindowType.PopupTip, arguments)!;

        static void Close()
        {
            Host.Step(1);
            UIManager.Instance.CloseWindow(RateUsController.Path, destroy: false);
            Host.Step(1);
        }
    }

    /// <summary>
    /// Clears first, so that the window is opened alone and anew. If nothing is open under the path
    /// the result is null despite the return type, and the caller fails at its first use.
    /// </summary>
    private static T Open<T>(string path)
        where T : UIWindow
    {
        UIManager.Instance.ClearAllWindows();
        Host.Step(0.5f);
        WindowSamples.Open(path);
        Host.Step(1);
        return UIManager.Instance.GetOpenedWindowByPath<T>(path)!;
    }
}
