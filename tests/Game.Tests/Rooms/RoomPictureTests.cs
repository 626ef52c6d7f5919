/*
 * Judges rooms by what they draw and what a tap hits: the graphics below the room's transform, the
 * sprites of a design and the answers of TapTest. The tests reach a room through Enter, then
 * change designs directly on a node or, in the sample room, through the purchase steps of Buy.
 * Time moves only with Host.Step and Host.Frame, so the moment of a check is part of what it
 * proves.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Config.Rooms;
using Game.Rooms;
using Game.Rooms.Model;

namespace Game.Tests.Rooms;

public sealed class RoomPictureTests : Scene
{
    public RoomPictureTests() => Host.Frame(1 / 60f);

    [Fact]
    public void EveryDesignOfEveryRoomCanBeTriedChosenAndHit()
    {
        foreach (var row in HomeConfigModel.Instance.GetRoomList())
        {
            var room = Enter(row.Id);
            Assert.Equal(row.SumNodeCount, room.AllNodesDic.Count);
            // The designs of a place replace one another on the same node, so at the end each
            // place shows the last one of its list.
            foreach (var item in room.GetAllItemsOfRoom())
            {
                item.Node.SetItem(item.GraphicId, onFirstShowUp: true);
                item.PendingReceived();
                Assert.NotNull(item.Icon);
            }
            Host.Step(3);
            // Nothing of the earlier designs or of the effects stays behind: besides the pieces, and what moves on them, there are
            // the shell and its light.
            var shown = room.transform!.GetBelow<Graphic>().Where(static graphic => graphic.Node.ActiveInTree);
            // Lively graphics are left out unless their node is named "01". A room with 12 places
            // must therefore count 14.
            Assert.Equal(row.SumNodeCount + 2, shown.Count(static graphic => !graphic.Lively || graphic.Node.Name == "01"));
            // Taps a grid of 20 pixels, from 0 to 1320 across and 0 to 740 down, which spans the
            // window of 1334 by 750. OfType drops the points that hit no place, and each place
            // must be hit at least once.
            var hit = (
                from x in Enumerable.Range(0, 67)
                from y in Enumerable.Range(0, 38)
                select room.TapTest(new Vector2(x, y) * 20)
            ).OfType<RoomNode>();
            Assert.Equal(row.SumNodeCount, hit.Distinct().Count());
        }
        Assert.Empty(Lines);
    }

    // Points of the lobby's drawing, from its upper left.
    [Theory]
    [InlineData(12, 420, 620, 300105)]
    [InlineData(12, 1290, 790, 300102)]
    [InlineData(12, 1200, 200, 300101)]
    [InlineData(2, 420, 620, 300102)]
    [InlineData(0, 420, 620, 0)]
    public void ATapHitsTheForemostDesignAndNotTheBoxAboutIt(int furnished, int x, int y, long place)
    {
        RoomsPast.Furnish(RoomManager.Instance.GetRoom(1)!, furnished, design: 1);
        var room = Enter(1);
        // The room's own points are counted from the middle of its drawing, upwards.
        var point = new Vector2(x - 812.5f, 483 - y);
        // The drawing's point 420, 620 becomes -392.5, -137 in the room, and the camera turns that
        // into the screen point that TapTest takes. With 12 places furnished it hits 300105, with
        // two the 300102 behind it, and with none nothing, which counts as 0.
        Assert.Equal(place, room.TapTest(room.Camera.CanvasToScreen(point))?.Id ?? 0);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void NoEdgeOfTheRoomShowsWhileTheCameraMoves(int width, int height)
    {
        var room = Enter(8);
        Screen.Resize(width, height);
        Host.Step(0.1f);
        foreach (var node in room.AllNodesDic.Values)
        {
            room.FocusOff();
            room.FocusOn(node);
            // These 35 frames last about 0.58 seconds. Checking after each one covers the whole
            // way of the camera and not just its end.
            for (var frame = 0; frame < 35; frame++)
            {
                Host.Frame(1 / 60f);
                // Two opposite corners are enough for an upright rectangle. The factor pulls them
                // slightly towards the middle, so that rounding does not fail an exact fit.
                Assert.True(
                    room.transform!.Contains(room.Camera.ScreenToCanvas(Vector2.Zero) * 0.9999f)
                        && room.transform.Contains(room.Camera.ScreenToCanvas(Screen.Size) * 0.9999f)
                );
            }
            Assert.True(Vector2.Distance(node.ScreenPos, room.Camera.CanvasToScreen(node.Offset)) < 0.5f);
        }
        Screen.Resize(1334, 750);
    }

    [Fact]
    public void ANewWallIsWipedOverTheOneBeforeAnyWasTried()
    {
        var wall = Enter(1).GetNode(300101)!;
        // Read before the first try, because the cover must still show this design after a second
        // one is tried, and not the first one tried.
        var before = wall.CurrentItem!.Graphic.GetSprites();

        wall.Try(wall.ItemListWithOutOld[0]);
        Assert.Equal(before, Covers());
        wall.Try(wall.ItemListWithOutOld[1]);
        // A design that is shown without a motion is still only tried.
        wall.SetItem(wall.ItemListWithOutOld[2].GraphicId);
        wall.CurrentItem.PendingReceived();
        Assert.Equal(before, Covers());

        IEnumerable<Sprite?> Covers() =>
            wall
                .transform.GetBelow<Image>()
                .Where(image => image.Node is { Name: "last", ActiveInTree: true })
                .Select(image => image.Sprite);
    }

    [Fact]
    public void WhatMovesOnTheLastCurtainsGoesWithThem()
    {
        var window = Enter(1).GetNode(300106)!;
        var first = window.ItemListWithOutOld[0];
        var next = window.ItemListWithOutOld[1];
        window.Try(first);
        // Seen returns a finished list, so these sprites are still known after the next try has
        // replaced the design they belong to.
        var moving = Seen("Part");
        Assert.NotEmpty(moving);

        window.Try(next);
        Assert.Equal([.. first.Graphic.GetSprites(), .. moving], Seen("last"));

        List<Sprite?> Seen(string name) =>
            [
                .. window
                    .transform.GetBelow<Image>()
                    .Where(image => image.Node.Name == name && image.Node.ActiveInTree)
                    .Select(image => image.Sprite),
            ];
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    [InlineData(1)]
    public void TheCurtainsSheHasTriedStayWhenSheKeepsThem(float triedFor)
    {
        var window = Enter(1).GetNode(300106)!;
        var design = window.ItemListWithOutOld[0];
        window.Try(design);
        Host.Step(triedFor);
        design.PendingReceived();
        // This short step leaves no time for a slow ending: once she keeps the design, the old
        // cover must be gone and the new one full, however long it was tried.
        Host.Step(0.05f);
        var images = design.Graphic.transform!.GetBelow<Image>();
        Assert.DoesNotContain(images, static image => image.Node.Name == "last");
        // A parent without a Group dims nothing, so its alpha counts as 1.
        Assert.All(images.Where(static image => image.Node.Name is "01" or "Part"), static image =>
            Assert.Equal((1, 1), (image.Fill, image.Node.Parent!.Get<Group>()?.Alpha ?? 1))
        );
    }

    [Fact]
    public void ThePlacesOfTheSampleRoomFollowOneAnother()
    {
        HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        var room = Enter(501);
        // Being in the sample room does not change the room that is stored as hers.
        Assert.Equal(1, RoomManager.Instance.GetCurrentStorageRoomId());

        Buy("50101_1");
        // The list has stray spaces and names a place that is already furnished. The new place
        // must get its design, and 50101 must keep the one bought before.
        room.AutoInstallNode(" 50102 , 50101");
        Assert.Equal(
            (RoomNode.Status.AllItemPurchased, "50101_1"),
            (room.GetNode(50102)!.NodeStatus, room.Data.GetNodeSelectedItemId(50101))
        );
        Buy("50103_3");
        Buy("50104_1");
        Assert.Equal("Glow Crates Classic", Seen());
        Assert.Equal(
            14,
            room.GetNode(50103)!.transform.GetBelow<Particles>().First(particles => particles.Node.ActiveInTree).Rate
        );

        // Kept from before the next purchase, since a new design at 50101 also shifts the piece
        // that stands at 50102.
        var rack = room.GetNode(50102)!.CurrentItem!.Graphic.transform!.Position;
        Buy("50101_2");
        Assert.Equal(new Vector2(-40, 24), room.GetNode(50102)!.CurrentItem!.Graphic.transform!.Position - rack);
        // Switching off takes "Glow" out of the next list, but entering the room again brings it
        // back.
        room.GetNode(50103)!.SwitchLight(false);
        Buy("50105_1");
        Assert.Equal("Carpet Maritime", Seen());
        Assert.False(room.GetNode(50106)!.transform.Active);

        RoomManager.Instance.ExitRoom();
        // Buy and Seen capture this variable, so from here on they work on the room that was
        // entered anew.
        room = Enter(501);
        Assert.Equal("Glow Carpet Maritime", Seen());
        Assert.False(room.GetNode(50106)!.transform.Active);
        Assert.Empty(Lines);

        // Follows the order of a purchase: the place is owned first, then gets its design, and
        // only then are its status and the parts that depend on it brought up to date.
        void Buy(string itemId)
        {
            var node = room.GetNode(DataUtils.NodeOf(itemId))!;
            room.Data.BuyNodeSuccess(node.Id);
            room.BuyItem(node.Id, itemId);
            node.GetItem(itemId)!.PendingReceived();
            node.RefreshNodeStatus();
            room.HideNode(node.Id);
            room.CheckTriggeredSubPart();
            Host.Step(2);
        }

        // Intersect keeps the order of its first list and drops repeats, so the names come in the
        // order of the tree, each at most once.
        string Seen() =>
            string.Join(
                ' ',
                room.transform!.GetBelow<Image>()
                    .Where(image => image.Node.ActiveInTree)
                    .Select(image => image.Node.Name)
                    .Intersect(["Glow", "Carpet", "Crates", "Classic", "Maritime"])
            );
    }

    /// <summary>
    /// The room must be in the loaded tables, so 501 can be entered only after Visit. It is marked
    /// clean before it is entered.
    /// </summary>
    private static Room Enter(int roomId)
    {
        RoomManager.Instance.GetRoom(roomId)!.Data.AlreadyClean = true;
        RoomManager.Instance.EnterRoom(roomId);
        return RoomManager.Instance.CurrentInRoom!;
    }
}
