/*
 * Checks that wrappers around nodes convert between world and parent space, report bad paths, and
 * go on answering after the node is destroyed. World units are 100 times larger than local ones,
 * which explains the numbers throughout. The second test builds on one list and cell step by step,
 * so each expected value depends on the scales and turns set before it.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Common;

namespace Game.Tests.Common;

public sealed class GameObjectWrapperTests : Scene
{
    [Fact]
    public void AWrapperOutlivesItsNode()
    {
        var cell = new GameObject("Cell", new GameObject("List") { WorldPosition = Vector2.One });
        var icon = new GameObject("Icon", cell);
        var wrapper = new UIGameObjectWrapper(cell);
        wrapper.SetPosition(new Vector2(3, 4), Space.World);
        // The list stands at (1, 1), so the cell is (2, 3) world units away from it, which is
        // (200, 300) locally.
        Assert.Equal(new Vector2(200, 300), wrapper.GetPosition(Space.Self));
        Assert.Same(cell, wrapper.TryGetItem(""));
        Assert.Null(wrapper.TryGetItem(null));
        Assert.Empty(Lines);
        Assert.Null(wrapper.GetItem("Icon/Missing"));
        Assert.Null(wrapper.GetItem(null));
        wrapper.AttachChild((GameObjectWrapper?)null);
        // The two failed GetItem calls and the missing child report one line each. TryGetItem
        // fails silently, and an empty path means the node itself.
        Assert.Equal(3, Lines.Count);

        var clicks = "";
        wrapper.BindButton("Icon", () => clicks += "a");
        // Binding again replaces the action, so the click adds only "b".
        wrapper.BindButton("Icon", () => clicks += "b");
        icon.Get<Button>()!.Click();
        Assert.Equal("b", clicks);
        Assert.Null(wrapper.BindButton(static () => { }));
        Assert.Equal((5, cell.GetInstanceID()), (Lines.Count, wrapper.GetInstanceID()));
        Assert.NotEqual(icon.GetInstanceID(), cell.GetInstanceID());

        cell.Destroy();
        // Setters on a destroyed node do nothing, and getters give null, false or the default.
        wrapper.SetActive(true);
        wrapper.SetScale(2);
        Assert.Equal((null, false, default), (wrapper.Name, wrapper.GetActive(), wrapper.GetPosition(Space.World)));
    }

    [Fact]
    public void TurnAndSizeInTheWorldAllowForTheParent()
    {
        var list = new Node { Name = "List" };
        var cell = new GameObjectWrapper(new GameObject("Cell"));
        list.SetScale(new Vector2(2, 4), Space.Self);
        list.AttachChild(cell, new Vector2(50, 0), scale: Vector2.Zero);
        cell.SetScale(new Vector2(2), Space.World);
        // A scale with a zero in it is refused. The cell keeps (1, 0.5), its world scale 2 divided
        // by the list's (2, 4).
        cell.SetScale(new Vector2(5, 0), Space.Self);
        Assert.Equal(
            ("CellList", 1, new Vector2(1, 0.5f)),
            (cell.GetNameMark(), list.GetChildCount(), cell.GetScale(Space.Self))
        );
        // (50, 50) scales to (50, 25), moves by (50, 0) to (100, 25), scales with the list to
        // (200, 100), and is (2, 1) in world units.
        Near(new Vector2(2, 1), cell.TransformPoint(new Vector2(50)));
        Near(new Vector2(50), cell.InverseTransformPoint(new Vector2(2, 1)));
        Near(Vector2.One, cell.TransformVector(new Vector2(50)));

        list.SetScale(new Vector2(1), Space.Self);
        list.SetRotation(30, Space.Self);
        cell.SetEulerAngles(new Vector3(0, 0, 90), Space.World);
        // The list is already turned by 30, so 60 remain for the cell to reach 90.
        Assert.Equal(new Vector3(0, 0, 60), cell.GetEulerAngles(Space.Self));
        Near(Vector2.Normalize(cell.TransformVector(Vector2.UnitX)), cell.GetRight());

        var seen = cell.GetPosition(Space.World);
        // Detaching must keep the cell where it is seen, though its local position was relative to
        // a turned list.
        list.DetachChild(cell);
        list.Dispose();
        Near(seen, cell.GetPosition(Space.World));
        Assert.Equal(("Cell", Vector2.One, 0), (cell.GetNameMark(), list.GetScale(Space.World), list.GetChildCount()));
    }
}
