/*
 * Points a guide arrow at one side of a target, then at another 0.3 seconds later, and expects a
 * single child that has turned to 180 degrees and settled near y -2.5.
 */
using System.Numerics;
using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class ArrowTests : Scene
{
    [Fact]
    public void AnArrowMovesOnToItsNextTarget()
    {
        var arrow = new GameObject("Guide").Add<Arrow>();
        var target = new GameObject("Target");
        arrow.SetTarget(target, Arrow.LEFT, 0.5f);
        Host.Step(0.3f);
        arrow.SetTarget(target, Arrow.UP, 1);
        Host.Step(0.5f);
        var shown = Assert.Single(arrow.Node.Children);
        Assert.Equal((new Vector2(0.5f), 180f, 0f), (shown.Scale, shown.Rotation, shown.WorldPosition.X));
        Assert.InRange(shown.WorldPosition.Y, -2.51f, -2.4f);
    }
}
