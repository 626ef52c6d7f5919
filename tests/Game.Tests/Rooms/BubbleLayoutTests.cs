/*
 * Checks how the bubbles of a room are laid out and how a dragged thing behaves. BubbleFDG moves
 * nodes that overlap apart and reports new places through a callback, so the tests gather these in
 * a dictionary by id. BubbleLabelInfo picks the side on which a label goes, and MBDrag reports
 * when a thing enters, leaves or is dropped on its target.
 */
using System.Numerics;
using Engine;
using Game.Rooms.Decorating;
using static Game.Rooms.Decorating.BubbleLabelInfo;

namespace Game.Tests.Rooms;

public sealed class BubbleLayoutTests : Scene
{
    [Theory]
    [InlineData(50, false)]
    [InlineData(2, false)]
    [InlineData(50, true)]
    public void BubblesThatOverlapComeApartAndTheOthersStay(float gap, bool isPinned)
    {
        var first = Marker(1, Vector2.Zero, isPinned);
        var told = new Dictionary<int, Vector2>();

        BubbleFDG.StartSimulatePos([first, Marker(2, new Vector2(gap, 0)), Marker(3, new Vector2(0, 150))], told.Add);

        // A pinned bubble is never reported, since it does not move; the other one has to make all
        // the room.
        Assert.Equal(!isPinned, told.ContainsKey(1));
        // Each bubble has size 100, so about that distance ends the overlap. For a pinned first
        // bubble the default is zero, which is just where it stands.
        Assert.InRange(Vector2.Distance(told.GetValueOrDefault(1), told[2]), 99, 120);
        Assert.Equal(new Vector2(0, 150), told[3]);
    }

    [Fact]
    public void ABubbleIsNotPushedOverTheEdge()
    {
        var told = new Dictionary<int, Vector2>();

        // The last argument corrects each place, here so that no coordinate falls below 0. The
        // first bubble cannot give way to the left, so the second has to go the whole distance.
        BubbleFDG.StartSimulatePos([Marker(1, Vector2.Zero), Marker(2, new Vector2(20, 0))], told.Add, static place =>
            Vector2.Max(place, Vector2.Zero)
        );

        Assert.Equal(Vector2.Zero, told[1]);
        Assert.True(told[2].X >= 99);
    }

    [Theory]
    [InlineData(-100, 100, BubbleArea.LeftTop, 45, 212, -212)]
    [InlineData(100, 100, BubbleArea.RightTop, 315, -212, -212)]
    [InlineData(-100, -100, BubbleArea.LeftBottom, 135, 212, 212)]
    [InlineData(0, 0, BubbleArea.RightBottom, 225, -212, 212)]
    public void ALabelLeadsAwayFromItsCorner(float x, float y, BubbleArea area, float angle, float labelX, float labelY)
    {
        var root = new GameObject("Area") { Size = new Vector2(400) };

        // The label lies on the opposite diagonal: a bubble at the upper left has its label at
        // (212, -212), which is 300 away at 45 degrees. A bubble in the very middle counts as
        // RightBottom.
        var label = new BubbleLabelInfo(new GameObject("Bubble", root) { Position = new Vector2(x, y) }, root);

        Assert.Equal(
            (area, angle, new Vector2(labelX, labelY)),
            (label.Area, MathF.Round(label.Angle), Vector2.Round(label.LabelPos))
        );
    }

    [Fact]
    public void ADraggedThingTellsOfItsTargetAndSpringsBack()
    {
        var thing = new GameObject("Thing", Game.UI.UIRoot.Instance.EffectRoot) { Size = new Vector2(60) };
        thing.Add<Engine.UI.HitArea>();
        var told = new List<string>();
        var drag = thing.Add<MBDrag>();
        drag.target = new GameObject("Target") { Size = new Vector2(100), Position = new Vector2(300, 0) };
        drag.onEnterExitTarget = over => told.Add($"over {over}");
        drag.onDragEnd = over => told.Add($"end {over}");

        // The target lies 300 to the right of the thing. The first drag runs across it and ends
        // beyond, so it tells of entering, leaving and a miss. The second starts from the old
        // place again and ends on the target.
        Do("drag Thing to 1300 375\ndrag Thing to 967 375");

        Assert.Equal(["over True", "over False", "end False", "over True", "end True"], told);
        Assert.Equal(Vector2.Zero, thing.Position);
        Assert.Equal(Vector2.One, RoomView.Instance.GetNormalizedPosition(Screen.Size));
    }

    /// <summary>
    /// A pinned marker is a real UIBubbleIcon on an object, while a free one needs only an id and a
    /// place.
    /// </summary>
    private static IFDGNode Marker(int id, Vector2 at, bool isPinned = false) =>
        isPinned ? new UIBubbleIcon(id, new GameObject("Icon") { Size = new Vector2(100), Position = at }) : new Free(id, at);

    /// <summary>
    /// Its own place never changes. Where the layout would put it is known only from the callback.
    /// </summary>
    private sealed record Free(int Id, Vector2 At) : IFDGNode
    {
        public float Size => 100;

        public bool IsPin => false;

        public Vector2 GetPosition() => At;
    }
}
