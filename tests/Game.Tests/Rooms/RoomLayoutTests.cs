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
    public void NoBubbleLiesUnderTheBarAndThePanelKeepsOffThePiece(int width, int height)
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
            var room = RoomManager.Instance.CurrentInRoom!;
            foreach (var node in room.AllNodesDic.Values)
            {
                faults.AddRange(FaultsOfBubble(node));
                room.FocusOff();
                room.FocusOn(node);
                faults.AddRange(FaultsOfPanel(node).Select(static fault => fault + ", with the camera on the piece"));
                room.FocusOff();
                room.Reveal(node);
                faults.AddRange(FaultsOfPanel(node).Select(static fault => fault + ", with the camera at rest"));
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static IEnumerable<string> FaultsOfBubble(RoomNode node)
    {
        Window.ShowNewBubble(node.Config.Id);
        var bubble = Window.GetBubbleTransform(node.Config.Id)!;
        var middle = bubble.CanvasPosition;
        var room = Screen.Canvas / 2 - Vector2.Abs(middle) - bubble.Size / 2;
        if (room.X < 0 || room.Y < 0)
            yield return $"{node.Id} is off the screen";
        foreach (var button in UIMainGroupController.Instance!.Node.GetBelow<Button>())
        {
            var half = button.Node.Size * button.Node.CanvasScale / 2;
            var low = button.Node.CanvasPosition - half;
            var high = button.Node.CanvasPosition + half;
            if (button.Node.ActiveInTree && SelectUIFit.SharedArea(middle, bubble.Size, low, high) > 0)
                yield return $"{node.Id} lies under {button.Node.Name}";
        }
    }

    private static IEnumerable<string> FaultsOfPanel(RoomNode node)
    {
        var (low, high) = SelectUIFit.BoxOf(node);
        var size = high - low;
        var inRoom = Vector2.Min(node.Box.High, Room.DesignSize / 2) - Vector2.Max(node.Box.Low, -Room.DesignSize / 2);
        var fits = Vector2.Min(Screen.Canvas, inRoom * Room.GoalZoom);
        var seen = SelectUIFit.SharedArea(Vector2.Zero, Screen.Canvas, low, high);
        if (seen < 0.99f * fits.X * fits.Y)
            yield return $"{node.Id} is cut off";

        var panel = Window.SelectPanel.GameObject!.Size;
        var (place, scale) = SelectUIFit.Place(Screen.Canvas, panel, low, high);
        var hiddenShare = SelectUIFit.SharedArea(place, panel * scale, low, high) / (size.X * size.Y);
        var fillsScreen = size.X > Screen.Canvas.X * 0.75f;
        if (hiddenShare > (fillsScreen ? 0.1f : 0.03f))
            yield return $"{node.Id}: {hiddenShare:P0} hidden";
    }
}
