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
            var window = UIDecorationMainController.I!;
            foreach (var node in room.AllNodesDic.Values)
            {
                window.ShowNewBubble(node.Config.Id);
                var bubble = window.GetBubbleTransform(node.Config.Id)!;
                var middle = bubble.CanvasPosition;
                var size = bubble.Size;
                if (Vector2.Min(Screen.Canvas / 2 - Vector2.Abs(middle) - size / 2, Vector2.Zero) != Vector2.Zero)
                    faults.Add($"{node.Id} is off the screen");
                faults.AddRange(
                    from button in UIMainGroupController.Instance!.Node.GetBelow<Button>()
                    let box = button.Node.Size * button.Node.CanvasScale / 2
                    where
                        button.Node.ActiveInTree
                        && SelectUIFit.Hidden(middle, size, button.Node.CanvasPosition - box, button.Node.CanvasPosition + box)
                            > 0
                    select $"{node.Id} lies under {button.Node.Name}"
                );
                foreach (var isFocused in (bool[])[true, false])
                {
                    room.FocusOff();
                    if (isFocused)
                        room.FocusOn(node);
                    else
                        room.Reveal(node);
                    var (low, high) = SelectUIFit.BoxOf(node);
                    var panel = window.SelectPanel.GameObject!.Size;
                    var (place, scale) = SelectUIFit.Place(Screen.Canvas, panel, low, high);
                    var share = SelectUIFit.Hidden(place, panel * scale, low, high) / ((high - low).X * (high - low).Y);
                    var inRoom =
                        Vector2.Min(node.Box.High, Room.DesignSize / 2) - Vector2.Max(node.Box.Low, -Room.DesignSize / 2);
                    var fits = Vector2.Min(Screen.Canvas, inRoom * Room.GoalZoom);
                    if (SelectUIFit.Hidden(Vector2.Zero, Screen.Canvas, low, high) < 0.99f * fits.X * fits.Y)
                        faults.Add($"{node.Id} is cut off, focused: {isFocused}");
                    var fillsRoom = high.X - low.X > Screen.Canvas.X * 0.75f;
                    if (share > (fillsRoom ? 0.1f : 0.03f))
                        faults.Add($"{node.Id}: {share:P0} hidden, focused: {isFocused}");
                }
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
