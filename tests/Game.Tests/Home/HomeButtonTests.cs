/*
 * Checks how features put buttons on the home bar and how its left column scrolls. Features
 * register a factory with a column and an order, and the bar calls it again whenever an event or
 * UpdateButtons refreshes it, so a button comes or goes with what its factory returns. Events are
 * queued, so their effect shows only after the player's next step.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using static Game.Homecoming.HomeBar;

namespace Game.Tests.Home;

public sealed class HomeButtonTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ButtonsComeAndGoWithTheirFeaturesAndKeepTheirOrder()
    {
        // The factories below capture these two flags, so changing a flag and queueing an event is
        // enough to swap the buttons.
        var isOpen = false;
        var isOffered = true;
        Sockets.Instance.HomeButton(HomeColumn.Left, (int)ButtonType.Slot, parent => Button("Slot", parent));
        // A button that cannot be made is left out. The others still come.
        Sockets.Instance.HomeButton(HomeColumn.Left, order: 12, static _ => throw new InvalidOperationException("broken"));
        Sockets.Instance.HomeButton(HomeColumn.Left, (int)ButtonType.SeasonMap, parent =>
            isOpen ? Button("Season", parent) : null
        );
        Sockets.Instance.HomeButton(HomeColumn.Right, order: 20, parent => isOffered ? Button("Offer", parent) : null);
        EventDispatcher.Queue(EventEnum.ACTIVITY_UPDATE);
        player.Do("see Slot\nsee Offer\ngone Season");
        // Taps beside them are for the room.
        var beside = Instance!.GetButton(ButtonType.Slot)!.CanvasPosition + new Vector2(150, 0);
        // The point lies 150 units to the right of the button. The column must not catch taps
        // there, although it stands close by.
        Assert.DoesNotContain(Pointer.NodesAt(Camera.Interface.CanvasToScreen(beside)), static node => node.Name == "LeftUI");

        isOpen = true;
        isOffered = false;
        EventDispatcher.Queue(EventEnum.OffersChanged);

        player.Do("see Season\ngone Offer\ngone ArrowGroup/Down");
        // Season was registered after Slot but stands before it, so the order number decides and
        // not the time of arrival.
        Assert.Equal(
            ["Season", "Slot"],
            Instance!
                .GetButton(ButtonType.Slot)!
                .Parent!.Children.Select(static button => button.Name)
                .Intersect(["Slot", "Season"])
        );
        Instance.RemoveButton(ButtonType.Slot);
        Assert.Null(Instance.GetButton(ButtonType.Slot));

        // The event has come back. Then its button is destroyed, and stays away.
        Instance.UpdateButtons();
        // Removing a button lets the next update make it anew, while destroying it is final for
        // that factory.
        Instance.GetButton(ButtonType.Slot)!.Destroy();
        Instance.UpdateButtons();
        Assert.Null(Instance.GetButton(ButtonType.Slot));
    }

    [Fact]
    public void AFullColumnScrollsToTheButtonThatIsAskedFor()
    {
        // One set of all buttons fits the column. Two sets never do.
        HomeSamples.FullBar();
        player.Do("wait 0.1\ngone LeftUI/Viewport/ArrowGroup/Down");
        HomeSamples.FullBar();
        var last = Button("Last", null);
        var calls = 0;
        Instance!.AddActivityBtn(last);
        player.Do("wait 1\nsee LeftUI/Viewport/ArrowGroup/Down\ngone LeftUI/Viewport/ArrowGroup/UP");

        // The call takes either the button itself or its type, and both callbacks count towards
        // the three at the end.
        Instance.RefreshLeftBtnPosToMiddle(last, () => calls++);
        Instance.RefreshLeftBtnPosToMiddle(ButtonType.MapEctype, () => calls++);

        player.Do(
            """
            wait 0.1
            tap Last
            gone LeftUI/Viewport/ArrowGroup/Down
            tap LeftUI/Viewport/ArrowGroup/UP
            gone LeftUI/Viewport/ArrowGroup/UP
            """
        );
        Instance.ShowBtnUnlockAnimation(last.WorldPosition, () => calls++);
        player.Do("wait 1\nsee BtnUnlockAnim\nwait 2.2\ngone BtnUnlockAnim");
        // Two scrolls and one unlock animation, each calling back exactly once.
        Assert.Equal(3, calls);
    }

    /// <summary>
    /// Makes a real home button from its prefab. Without a parent it stays loose until it is added
    /// to the bar.
    /// </summary>
    private static GameObject Button(string name, GameObject? parent)
    {
        var button = GameObject.Instantiate(Resources.Load<GameObject>("UI/Osk3UI/MainUI/HomeButton")!, parent);
        button.Name = name;
        return button;
    }
}
