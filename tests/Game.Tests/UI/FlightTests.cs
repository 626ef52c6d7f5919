/*
 * Checks the icons that fly across the screen when something is won: where they land, which path,
 * sound and trail they take, and what is left once they are done. Tests start flights through the
 * effect manager or its helpers, step the host past the flight time, then look at the active
 * children of the effect root and at what the callbacks recorded. Callbacks have to run once per
 * flight, even if the icons are hidden on the way, and the icons must go even if a callback
 * throws.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Frame;
using Game.Hotel;
using Game.Rooms;
using Game.Tests.Hotel;
using Game.UI;

namespace Game.Tests.UI;

public sealed class FlightTests : Scene
{
    /// <summary>
    /// The two goals lie about 626 units apart, so a landing within 0.1 of one cannot be mistaken
    /// for the other.
    /// </summary>
    private static readonly Vector2 Counter = new(300, 200);
    private static readonly Vector2 Asked = new(-250, -100);

    public FlightTests() => Host.Step(0.1f);

    private static EffectManager Effects => EffectManager.Instance;

    /// <summary>
    /// The query runs anew at each use, so it shows the icons of that moment. Inactive nodes under
    /// the root are left out.
    /// </summary>
    private static IEnumerable<GameObject> Seen => UIRoot.Instance.EffectRoot.Children.Where(static node => node.Active);

    [Theory]
    [InlineData(HotelEnergyModel.RefillItemId, ResourceId.Energy, false, true)]
    [InlineData(ResourceId.infinity_energy, ResourceId.Energy, false, true)]
    [InlineData(200, ResourceId.Coin, false, true)] // Coins of the furthest world.
    [InlineData(Boosters.TimedShortWork, BoosterItems.Hourglass, false, true)]
    [InlineData(ResourceId.Diamond, ResourceId.Diamond, true, false)]
    [InlineData(ResourceId.WildCard, ResourceId.WildCard, true, false)]
    [InlineData(BoosterItems.HelpingHand, BoosterItems.HelpingHand, true, true)]
    public void ARewardGoesWhereItIsCountedUnlessItIsSentElsewhere(int item, int countedAs, bool isSent, bool reachesCounter)
    {
        var counter = new GameObject("Counter") { CanvasPosition = Counter };
        // The counter answers only to the id the item is counted as, so a refill item reaches it
        // only if it is looked up as energy. For other ids the lookup gives null.
        Effects.AddCounters(id => id == countedAs ? counter : null);
        var landings = new List<Vector2>();
        // The position is read inside the callback, which works only if the icon is still active
        // when it reports its landing. The helping hand has a goal passed in too, yet is expected
        // at the counter.
        Effects.FlyRewards(item, 1, default, () => landings.Add(Seen.First().CanvasPosition), destPos: isSent ? Asked : null);
        Host.Step(3);
        Assert.True(Vector2.Distance(reachesCounter ? Counter : Asked, Assert.Single(landings)) < 0.1f);
        Assert.Empty(Seen);
        Assert.Empty(Lines);
    }

    [Fact]
    public void AParabolaHangsThroughBelowTheStraightWay()
    {
        Effects.Fly(new Flight("icons/star", new(-300, 0), new(300, 0)) { Path = FlyItemType.Parabola, Seconds = 1 });
        Host.Step(0.5f);
        // Halfway through the second the straight line would be at height 0, and the icon hangs
        // about 100 below it.
        Assert.Equal(-100, Seen.First().CanvasPosition.Y, 3f);
    }

    [Fact]
    public void WhatHasASoundOfItsOwnAsksForNoSecond()
    {
        var heard = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.OnFlyStarAudio, _ => heard++);
        foreach (var item in new[] { ResourceId.Gold, ResourceId.Star, ResourceId.Diamond, ResourceId.Coin, ResourceId.WildCard })
            Effects.FlyRewards(item, 1, default);
        Host.Step(0.1f);
        // Only the wild card has no sound of its own.
        Assert.Equal(1, heard);
    }

    [Theory]
    [InlineData(ResourceId.Star)]
    [InlineData(ResourceId.Gold)]
    [InlineData(BoosterItems.HelpingHand)]
    public void WhatIsCollectedIsToldOnceAsItLeavesAndOnceAsItLands(int item)
    {
        var heard = new List<string>();
        foreach (var name in (string[])[EventEnum.OnFlyStar, EventEnum.OnFlyStarOver])
            EventDispatcher.Instance.AddEventListener(name, _ => heard.Add(name));
        // An amount of 3 still gives a single pair of events, in this order.
        CurrencyUtils.FlyCurrencyItem(item, 3, default);
        Host.Step(3);
        Assert.Equal([EventEnum.OnFlyStar, EventEnum.OnFlyStarOver], heard);
    }

    [Fact]
    public void HiddenFlightsStillCallBackAndLeaveNothingOnTheNextOne()
    {
        var star = new GameObject("Model");
        var goal = new GameObject("Goal") { CanvasPosition = Counter };
        var landed = 0;
        Effects.FlyStar(star, default, goal, 0.5f, () => landed++);
        // Three copies share one callback, so the five icons of these three calls make only three
        // landings.
        Effects.FlyObjects(star, default, Asked, 0.5f, 3, 0, () => landed++);
        Effects.FlyRoomItemExp(default, goal, 0.5f, () => landed++);
        Host.Step(0.2f);
        // A star, three copies of it, and one point of experience.
        Assert.Equal(5, Seen.Count());
        Effects.HideAll();
        // The icons are gone at once, but the callbacks are counted only after the flight time has
        // passed. Hiding must not swallow them, as callers go on from there.
        Host.Step(0.6f);
        Assert.Empty(Seen);
        Host.Step(1);
        Assert.Equal(3, landed);

        Effects.FlyDiamond(default, Asked);
        // The flight started after the hidden ones must have a fully opaque icon and exactly two
        // children, so no alpha or trail has been carried over.
        var body = Assert.Single(Seen);
        Assert.Equal((1, 2), (body.Find<Image>("Icon")!.Alpha, body.Children.Count));
    }

    [Fact]
    public void AnIconLeavesTheScreenAlsoWhenWhoeverWaitsForItFails()
    {
        Effects.FlyDiamond(default, Asked, action: static () => throw new InvalidOperationException());
        Host.Step(4);
        Assert.Empty(Seen);
    }

    [Fact]
    public void AHookChoosesTheTreeOfFlyingExperience()
    {
        MethodInjector.I.InjectExpEffectPathDelegate(
            static (choose, usual) =>
                choose(usual).Replace("vfx_Trail_Reputation_0", "vfx_FlyTrail_Star", StringComparison.Ordinal)
        );
        Effects.FlyRoomItemExp(default, new GameObject("Goal"), 0.5f);
        Assert.StartsWith("vfx_FlyTrail_Star", Assert.Single(Seen).Name, StringComparison.Ordinal);
    }

    [Fact]
    public void ThrownCopiesStayWhereTheyLand()
    {
        // The call returns the copies themselves, so they can still be inspected after the flight.
        // Both must rest on the goal, not vanish like the icons above.
        var copies = QZ7FXUtils.Instance.FlyToTarget(
            new GameObject("Gift"),
            new GameObject("From"),
            new GameObject("To") { CanvasPosition = Counter },
            2
        );
        Host.Step(2);
        Assert.Equal([Counter, Counter], copies.Select(static copy => Vector2.Round(copy.CanvasPosition)));
    }
}
