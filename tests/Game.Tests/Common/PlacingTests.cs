/*
 * Checks where nodes end up when the helpers reparent, anchor, copy, scroll to or follow them, and
 * how the curve and picture helpers work. The constructor gives each test two fresh nodes: tilted,
 * with a quarter turn and a scale of 2, and node, with other values, so that a mix-up of local and
 * world values shows in the numbers. Tests that need a child put node under tilted themselves and
 * then compare its local values.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Tests.Common;

public sealed class PlacingTests : Scene
{
    private readonly GameObject tilted;
    private readonly GameObject node;

    public PlacingTests()
    {
        tilted = new("Tilted")
        {
            Position = new(200, 100),
            Rotation = 90,
            Scale = new(2),
            Size = new(400, 300),
        };
        node = new("Node")
        {
            Position = new(30, 40),
            Rotation = 20,
            Scale = new(3),
            Size = new(50, 60),
        };
    }

    /// <summary>
    /// The ways differ in what survives the move. AddChild resets place, turn and scale, while
    /// SetParent without the world position keeps the scale of 3. ChangeParent takes the given
    /// place but keeps the look in the world, so the turn becomes 20 - 90 = -70 and the scale 3 / 2
    /// = 1.5. CopyTransform takes over the twin's values and its parent too.
    /// </summary>
    [Fact]
    public void EachWayIntoAnotherNodeKeepsWhatItPromises()
    {
        var twin = new GameObject("Twin", tilted)
        {
            Position = new(5, 6),
            Rotation = 7,
            Scale = new(8),
        };
        (Action Move, Vector2 At, float Turn, float Scale)[] ways =
        [
            (() => CommonUtils.AddChild(tilted, node), default, 0, 1),
            (() => new GameObjectWrapper(node).SetParent(tilted, worldPositionStays: false), default, 0, 3),
            (() => node.ChangeParent(tilted, new Vector2(9, 9)), new(9, 9), -70, 1.5f),
            (() => TransformUtil.CopyTransform(twin, node), new(5, 6), 7, 8),
        ];
        foreach (var (move, at, turn, scale) in ways)
        {
            // Each way leaves node inside tilted with changed values, so the start has to be
            // restored before the next one runs.
            node.SetParent(null);
            node.Position = new(30, 40);
            node.Rotation = 20;
            node.Scale = new(3);
            move();
            Assert.Same(tilted, node.Parent);
            Near(at, node.Position);
            // Turn and scale travel as one vector so that Near can compare both with its
            // tolerance.
            Near(new(turn, scale), new(node.Rotation, node.Scale.X));
        }
    }

    [Fact]
    public void ANodeChangesItsParentInItsPlaceOrAnew()
    {
        var left = new GameObject("Left") { Position = new Vector2(-100, 0) };
        var right = new GameObject("Right") { Position = new Vector2(100, 0) };
        var icon = new GameObject("Icon", left) { Position = new Vector2(10, 20), Rotation = 30 };
        // Without a reset the icon stays where it is seen: -100 + 10 = -90 from the middle, which
        // is -90 - 100 = -190 inside right. The clone makes the way back, from -190 to 10 inside
        // left.
        icon.ChangeParent(right, resetMat: false);
        Assert.Equal((new Vector2(-190, 20), 30f), (icon.Position, icon.Rotation));
        var copy = GameObjectFactory.Clone(icon, left)!;
        Assert.Equal((left, new Vector2(10, 20), 30f), (copy.Parent, copy.Position, copy.Rotation));
        copy.Destroy();
        icon.ChangeParent(left, resetMat: true);
        // The count of 1 is the icon alone, so the destroyed copy must no longer be counted.
        Assert.Equal((Vector2.Zero, 0f, 1), (icon.Position, icon.Rotation, left.GetActiveChildCount()));
    }

    [Fact]
    public void ARectangleGoesToACornerIsCopiedAndComesBackToTheMiddle()
    {
        var copy = new GameObject("Copy", tilted);
        node.SetParent(tilted);
        node.SetRectTransformAnchor(AnchorType.LEFT_TOP);
        // An unknown value has to leave the corner set just before; the expected place below
        // depends on it.
        node.SetRectTransformAnchor((AnchorType)99); // no such corner
        node.Pivot = Vector2.UnitY;
        node.Anchored = new(10, -10);
        copy.CopyPositionFrom(node);
        // The left top corner of the 400 x 300 parent lies at (-200, 150) from its middle, and the
        // offset (10, -10) leads to (-190, 140).
        Assert.Equal((new Vector2(-190, 140), node.Size, node.Pivot), (copy.Position, copy.Size, copy.Pivot));
        node.MoveOrigin();
        Assert.Equal((Vector2.Zero, new Vector2(0.5f), Vector2.One), (node.Position, node.AnchorMin, node.Scale));
    }

    [Fact]
    public void PlacesAndDirectionsAreSeenFromInsideATurnedNode()
    {
        var wrapper = new GameObjectWrapper(tilted);
        Near(-Vector2.UnitX, wrapper.GetUp());
        // One world unit is 100 units of a node's own measure. The quarter turn makes up into
        // right, and the scale of 2 halves the 100 to 50.
        Near(new(50, 0), wrapper.InverseTransformVector(Vector2.UnitY));
        // The parent's place (200, 100) is (2, 1) in the world, so the point lies one unit above
        // it and gives the same (50, 0).
        Near(new(50, 0), CommonUtils.WorldToCanvasPos(tilted, new(2, 2)));
        Assert.Equal(
            [true, false, false],
            new Vector2[] { new(6, 3), new(7, 0), new(0, -4) }.Select(static at => CommonUtils.CheckObjectInScene(at))
        );
    }

    /// <summary>
    /// The content can scroll by 1000 - 200 = 800. An entry at 0 starts at 450 from the left;
    /// centring takes off half of the spare 100, so 400 / 800 = 0.5, while alignment 1 puts it at
    /// the left edge, 450 / 800 = 0.5625. At -450 and 450 the results would be below 0 and above 1
    /// and are clamped.
    /// </summary>
    [Theory]
    [InlineData(-450, 0.5f, 0)]
    [InlineData(0, 0.5f, 0.5f)]
    [InlineData(0, 1, 0.5625f)]
    [InlineData(200, 0.5f, 0.75f)]
    [InlineData(450, 0.5f, 1)]
    public void AListCentresAnEntryAsFarAsItsEndsAllow(float x, float alignment, float share)
    {
        var view = new GameObject("View") { Size = new(200, 100) }.Add<ScrollView>();
        view.Content = new GameObject("Content", view.Node) { Size = new(1000, 100) };
        var entry = new GameObject("Entry", view.Content) { Position = new(x, 0), Size = new(100, 100) };
        Assert.Equal(share, CommonUtils.CalculateHorizontalNormalizedPosition(view, entry, alignment), 0.001f);
    }

    [Fact]
    public void AFollowerMovesOnlyAfterAStepSideways()
    {
        // A leader 0.05 to the side is ignored even though it is 460 higher; once the sideways
        // step is large enough, both coordinates are taken over.
        node.Add<FollowUtil>().followTr = tilted;
        (Vector2 Leader, Vector2 Follower)[] steps = [(new(30.05f, 500), new(30, 40)), (new(31, 500), new(31, 500))];
        foreach (var (leader, follower) in steps)
        {
            tilted.Position = leader;
            Host.Step(0.1f);
            Assert.Equal(follower, node.Position);
        }
    }

    /// <summary>
    /// The start is not part of the list. With two steps the first point is at t = 0.5: x = (3 * 8
    /// + 8) / 8 = 4 and y = (3 * 8 + 3 * 8) / 8 = 6.
    /// </summary>
    [Fact]
    public void ALineWithTwoPullsPassesBetweenThem() =>
        Assert.Equal([new(4, 6), new(8, 0)], BezierUtils.GetBeizerList3(default, new(0, 8), new(8, 8), new(8, 0), 2));

    [Fact]
    public void PicturesAreCollectedAndHiddenTogetherThoughOneIsGone()
    {
        node.SetParent(tilted);
        var outer = tilted.Add<Image>();
        var inner = node.Add<Image>();
        var found = new List<Image>();
        // Collect appends without clearing the list, which is why outer is found twice after the
        // second call.
        ComponentCollector.Collect(tilted, found, recrusive: false);
        ComponentCollector.Collect(tilted, found, recrusive: true);
        Assert.Equal([outer, outer, inner], found);
        // The destroyed and the null entry stand before outer, so outer is reached just when both
        // are passed over without an exception.
        var all = new RendererWrapper([inner, null, outer]);
        node.Destroy();
        all.SetVisible(false);
        Assert.False(outer.Enabled);
    }
}
