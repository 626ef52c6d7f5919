/*
 * Checks the flights of TransformFly and FlyUnit, in which copies of a template travel along a
 * bent path to a target and report their landing, and the curve helpers behind such paths. The
 * constructor makes the parent that holds the copies and a switched-off, turned template. The
 * landing callback fills the landed list with numbers, so order and count can be compared after
 * each step of time.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Game.Common;

namespace Game.Tests.Common;

public sealed class TransformFlyTests : Scene
{
    private readonly GameObject parent;
    private readonly GameObject template;
    private readonly List<int> landed = [];

    public TransformFlyTests()
    {
        parent = new GameObject("Parent");
        template = new GameObject("Coin") { Active = false, Rotation = 90 };
    }

    [Fact]
    public void CopiesLandOneAfterAnotherWhereTheTargetIsThen()
    {
        var target = new GameObject("Target") { WorldPosition = new Vector2(5, 0) };
        var all = TransformFly.FlyToTargetTransform(
            template,
            target,
            template,
            null,
            parent,
            TransformFly.FlyData.DefaultData,
            landed.Add
        );
        // The returned value is the time until the last copy has landed, not that of a single
        // flight.
        Assert.Equal(0.95f, all, 0.001f);
        Host.Step(0.4f);
        // The target moves while the copies are under way, and they must head for the new place.
        // The first copy is further along and therefore higher than the third.
        target.WorldPosition = new Vector2(0, 5);
        Host.Step(0.05f);
        Assert.True(parent.Children[0].WorldPosition.Y > parent.Children[2].WorldPosition.Y);
        Host.Step(0.1f);
        Assert.Equal([0], landed);
        // A target that vanishes must not strand the copies: the remaining ones still land, report
        // and are cleared away.
        target.Destroy();
        Host.Step(0.5f);
        Assert.Equal([0, 1, 2], landed);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void OnlyTheFirstToLandCarriesTheTip()
    {
        var tip = new GameObject("Tip", template);
        TransformFly.FlyToTargetPos(
            default,
            Vector2.One,
            template,
            null,
            parent,
            new(2, 0.5f, true, 0.5f, TransformFly.ControlType.Right),
            landed.Add,
            0.2f,
            tip
        );
        // The tip is a child of the template and is looked up in each copy, where just one of the
        // two shows it. The copies start with a turn of 0, not with the template's 90.
        Assert.Equal([(false, 0), (true, 0)], parent.Children.Select(copy => (copy.Find("Tip")!.Active, copy.Rotation)));
        // A copy destroyed on its way must cause no failure. Of two flights, a single landing with
        // the number 0 is reported by 1.1 seconds.
        parent.Children[0].Destroy();
        Host.Step(0.6f);
        Assert.Empty(landed);
        Host.Step(0.5f);
        Assert.Equal([0], landed);
    }

    [Fact]
    public void WhatElseMovesANodeStopsWithItsFlightAndCanGoOn()
    {
        FlyUnit.Start(default, Vector2.One, default, parent, 0.2f, 0, () => landed.Add(1));
        Host.Step(0.1f);
        // KillTweens ends other movements of the node but not the flight, which still lands.
        parent.KillTweens();
        var turn = parent.RotateTo(90, 1);
        Host.Step(1.5f);
        Assert.Equal([1], landed);
        Assert.Equal(Vector2.One, parent.WorldPosition);
        // In 1.5 seconds the turn would have been complete, so a value below 45 shows that the
        // landing halted it. It is paused and not ended, as it reaches 90 once it is released.
        Assert.InRange(parent.Rotation, 1, 45);
        turn.Paused = false;
        Host.Step(1);
        Assert.Equal(90, parent.Rotation);
    }

    [Fact]
    public void PathsAreBentToASide()
    {
        var left = TransformFly.getControlType(default, new Vector2(4, 0), TransformFly.ControlType.Left);
        var right = TransformFly.getControlType(default, new Vector2(4, 0), TransformFly.ControlType.Right);
        // Both control points lie one unit from the middle of the way. For a way along positive x,
        // left is below and right is above.
        Assert.Equal(1, Vector2.Distance(left, new Vector2(2, 0)), 0.001f);
        Assert.Equal(1, Vector2.Distance(right, new Vector2(2, 0)), 0.001f);
        Assert.True(left.Y < 0 && right.Y > 0);
        // The start is left out and the end included. The first point is at t = 0.25: x = 2 * 0.75
        // * 0.25 + 0.0625 = 0.4375 and y = 0.375.
        Assert.Equal(
            [new Vector2(0.4375f, 0.375f), new Vector2(0.75f, 0.5f), new Vector2(0.9375f, 0.375f), new Vector2(1, 0)],
            BezierUtils.GetBeizerList(default, new Vector2(1, 1), new Vector2(1, 0), 4)
        );
        Assert.Equal(
            new Vector2(0.5f, 0.75f),
            BezierUtils.CalculateCubicBezierPoint3(0.5f, default, new Vector2(0, 1), new Vector2(1, 1), new Vector2(1, 0))
        );
    }
}
