/*
 * Checks what stands on the table when a level opens, when its messages are sent, and how a long
 * layout scrolls to its end. Most tests open a named sample, where parts after a plus add gifts or
 * boosters, and step until the deal is over. The counters and the balloon are also checked across
 * two levels opened in a row, since nothing of the first may show in the second.
 */
using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Debug;
using Game.Frame;

namespace Game.Tests.Cards.Level;

/// <summary>The cards on the table before the first move, and at the end of a long layout.</summary>
public sealed class LevelStartTests : TableScene
{
    [Theory]
    [InlineData("20001", false)]
    [InlineData("20002", true)]
    public void TheMenuComesWithItsLevel(string level, bool isThere)
    {
        LevelSamples.Open(level);
        Host.Step(8);
        Assert.Equal(isThere, Window.FindmenuBtn is not null);
    }

    [Fact]
    public void WhatTheTableTellsIsHeardInItsMoment()
    {
        var heard = new List<string>();
        string[] messages =
        [
            EventEnum.CardPass_OnCardPassFrontShowComplete,
            EventEnum.CardPass_OnCardPassCheckChainComplete,
            EventEnum.CardPass_HandCardChange,
        ];
        // Notes the state of the level at the moment of each message, so the comparison below
        // checks order and timing together. The deal must send no change of the hand; a turned
        // card sends one, but only between 0.4 and 0.6 after the turn.
        foreach (var news in messages)
            EventDispatcher.Instance.AddEventListener(news, _ => heard.Add($"{news} {Window.Level.State}"));
        LevelSamples.Open("peaks");
        Host.Step(9);
        Assert.Equal(
            [
                $"{EventEnum.CardPass_OnCardPassFrontShowComplete} {LevelState.New}",
                $"{EventEnum.CardPass_OnCardPassCheckChainComplete} {LevelState.Playing}",
            ],
            heard
        );
        Window.Turn();
        Host.Step(0.4f);
        Assert.Equal(2, heard.Count);
        Host.Step(0.2f);
        Assert.Equal(3, heard.Count);
    }

    [Theory]
    [InlineData(MapType.MapNormal, true)]
    [InlineData(MapType.MapEctype, false)]
    public void ABranchMapShowsNoCounters(MapType map, bool areShown)
    {
        CardPassCtrl.Instance.Open(
            LevelSamples.Make([TestLevels.Card(0), TestLevels.Card(200)]),
            new LevelEntry(0, 1, [], [], map)
        );
        Host.Step(8);
        Assert.Equal(areShown, Window.Node.Find("SafeArea/TempBoxContent")!.ActiveInTree);
    }

    [Fact]
    public void TheTableTellsWhatTheBalloonOfThisLevelBrings()
    {
        // Set before the level opens. The gift is written as "id|amount", so 7 dollars make
        // "50008|7"; with no deal the balloon falls back to "50006|0".
        CardPassCtrl.Instance.SlotEvent = static () => new SlotDeal([], [], BubbleDollars: 7);
        LevelSamples.Open("peaks");
        Assert.Equal(["50008|7"], CardPassModle.GetFlyBubbleConfig()!.GiftItemList);
        CardPassCtrl.Instance.SlotEvent = static () => null;
        LevelSamples.Open("peaks");
        Assert.Equal(["50006|0"], CardPassModle.GetFlyBubbleConfig()!.GiftItemList);
    }

    [Fact]
    public void CoinsThatStillFlyDoNotCountInTheLevelThatReplacesTheirs()
    {
        for (var level = 0; level < 2; level++)
        {
            LevelSamples.Open("peaks");
            Host.Step(8);
            Assert.Equal("0", Text("SafeArea/TempBoxContent/GoldGroup/GoldCountText"));
            // Nine taps 0.1 apart leave coins in flight when the second round opens a new level.
            // Its counter must still read 0 after 8, so they may not be added there.
            for (var taps = 0; taps < 9; taps++)
            {
                LevelSamples.TapNext();
                Host.Step(0.1f);
            }
        }
    }

    [Fact]
    public void GiftsAreShownOneAfterAnotherAndThenPlayBegins()
    {
        LevelSamples.Open("peaks+add2+add5+coins1+coins2+coins3+gold+streak");
        Host.Step(14);
        // Halfway through, the gifts are still being shown, and the level may not begin before the
        // last one is done.
        Assert.Equal(LevelState.New, Window.Level.State);
        Host.Step(14);
        var level = Window.Level;
        // The stock of 17 grows by 2 and 5 from add2 and add5, which makes 24.
        Assert.Equal(
            (LevelState.Playing, 17 + 7, 1700, CardType.AddGold),
            (level.State, level.Stock.Count, level.Counters.GoldCount, level.Cards[0].Type)
        );
        Assert.DoesNotContain(Window.Node.Find("FlyGoldPoint")!.Children, static node =>
            node.Name.StartsWith("ShowItem", StringComparison.Ordinal)
        );
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheEndSignOfALongLayoutScrollsIntoSightAndTheArrowLeaves(bool isResizedMeanwhile)
    {
        LevelSamples.Open("long");
        Host.Step(9);
        var sign = Window.Node.Find("Table/Layout/LongBottomPanel/Flag")!;
        var arrow = Window.Node.Find("LongFrontPanel")!;
        Assert.True(arrow.Active && sign.CanvasPosition.X > Screen.Canvas.X / 2);
        // Enough wild cards to get through the long layout, since one is used whenever no card on
        // the table fits.
        Game.Wallet.CardPlayerModle.Instance.AddItemCount(CardItemType.WildCard, 99, null);
        for (var moves = 0; moves < 200 && Window.Level.LayoutEnd > CardPassDefine.LongLast; moves++)
        {
            if (Window.Level.CanPlayAny())
                LevelSamples.TapNext();
            else
                Window.Click("BtnList/wildCardBtn");
            Host.Step(0.1f);
            // Waits for the layout to scroll up after a move. The last move skips this, so the
            // resize below falls into the middle of the final scroll.
            if (Window.Level.LayoutEnd > CardPassDefine.LongLast)
                Host.Step(1.4f);
        }
        if (isResizedMeanwhile)
            Screen.Resize(1024, 768);
        Host.Step(3);
        Screen.Resize(1334, 750);
        Host.Step(0.1f);
        // Canvas positions count from the centre, so half the width is the right edge. The sign
        // must stand at least 30 inside it, measured at the restored size.
        Assert.Equal((true, false), (sign.ActiveInTree && sign.CanvasPosition.X < Screen.Canvas.X / 2 - 30, arrow.Active));
    }
}
