/*
 * Checks that the bubble of a place lies inside the canvas and clear of the main bar's active
 * buttons. The test enters the listed rooms in turn, collects what FaultsOfBubble yields for each
 * node and asserts only at the end, so one run names all the faults. The window size is static and
 * outlives the test, so Dispose sets it back.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Config.Rooms;
using Game.Home;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.Tests.Home;

namespace Game.Tests.Rooms;

/// <summary>Walks through every room in windows of three shapes.</summary>
public sealed class RoomLayoutTests : IDisposable
{
    private readonly Player player = new();

    private static UIDecorationMainController Window => UIDecorationMainController.I!;

    public void Dispose()
    {
        Screen.Resize(1334, 750);
        player.Dispose();
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1334, 750)]
    [InlineData(2560, 1080)]
    public void NoBubbleLiesUnderTheBar(int width, int height)
    {
        Screen.Resize(width, height);
        var faults = new List<string>();
        foreach (var row in HomeConfigModel.Instance.GetRoomList())
        {
            RoomsPast.GoTo(row.Id);
            RoomManager.Instance.EnterRoom(row.Id);
            Host.Step(0.7f);
            if (row.Id == 1)
                HomeSamples.FullBar();
            Host.Step(0.7f);
            foreach (var node in RoomManager.Instance.CurrentInRoom!.AllNodesDic.Values)
                faults.AddRange(FaultsOfBubble(node));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static IEnumerable<string> FaultsOfBubble(RoomNode node)
    {
        Window.ShowNewBubble(node.Config.Id);
        var bubble = Window.GetBubbleTransform(node.Config.Id)!;
        var middle = bubble.CanvasPosition;
        // Positions count from the middle of the canvas, so this is the gap to its edge: 667 - 600
        // - 50 leaves 17, but a middle at 630 gives -13.
        var room = Screen.Canvas / 2 - Vector2.Abs(middle) - bubble.Size / 2;
        if (room.X < 0 || room.Y < 0)
            yield return $"{node.Id} is off the screen";
        foreach (var button in UIMainGroupController.Instance!.Node.GetBelow<Button>())
        {
            // Boxes overlap only if their middles are nearer than this on both axes; widths of 100
            // and 80 reach 90, and boxes that just touch pass.
            var reach = (bubble.Size + button.Node.Size * button.Node.CanvasScale) / 2;
            var away = Vector2.Abs(middle - button.Node.CanvasPosition);
            if (button.Node.ActiveInTree && away.X < reach.X && away.Y < reach.Y)
                yield return $"{node.Id} lies under {button.Node.Name}";
        }
    }
}
