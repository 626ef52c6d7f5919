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
        Assert.Equal(new Vector2(200, 300), wrapper.GetPosition(Space.Self));
        Assert.Same(cell, wrapper.TryGetItem(""));
        Assert.Null(wrapper.TryGetItem(null));
        Assert.Empty(Lines);
        Assert.Null(wrapper.GetItem("Icon/Missing"));
        Assert.Single(Lines);

        var clicks = "";
        wrapper.BindButton("Icon", () => clicks += "a");
        wrapper.BindButton("Icon", () => clicks += "b");
        icon.Get<Button>()!.Click();
        Assert.Equal("b", clicks);

        cell.Destroy();
        wrapper.SetActive(true);
        wrapper.SetScale(2);
        Assert.Equal((null, false, default), (wrapper.Name, wrapper.GetActive(), wrapper.GetPosition(Space.World)));
    }
}
