/*
 * Sends presses, moves and wheel turns to boxes in a scene and compares which listeners heard
 * them. Places are counted from the middle of the screen, and Pixel turns them into what Pointer
 * takes. Box, Takes, PassesOn and Clicks build the nodes, whose handlers write to Notes. A test
 * gives input, lets Host run a frame and reads the result with Told; ToldByTap does all of this
 * for a single tap.
 */
using System.Collections;
using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Engine.Tests.Input;

public class PointerTests : Scene
{
    /// <summary>
    /// The place is that of the box's middle. Among boxes of one parent, a later one lies in front.
    /// </summary>
    private static GameObject Box(string name, float x, float y, float width, float height, GameObject? parent = null) =>
        new(name, parent) { Anchored = new(x, y), Size = new(width, height) };

    private GameObject Takes(GameObject node, params PointerKind[] kinds)
    {
        foreach (var kind in kinds)
            node.Listen().On(kind, _ => Notes.Add($"{node.Name} {kind}"));
        return node;
    }

    /// <summary>
    /// Adds a second handler to the listener that Takes has filled, so the node notes the event and
    /// still hands it on.
    /// </summary>
    private GameObject PassesOn(GameObject node, PointerKind kind)
    {
        Takes(node, kind).Listen().On(kind, static pointer => pointer.PassOn());
        return node;
    }

    private GameObject Clicks(GameObject node) => Takes(node, PointerKind.Click);

    private string ToldByTap(float x, float y)
    {
        Tap(x, y);
        return Told();
    }

    /// <summary>
    /// A name for the case; what is done to a button "front" over the middle of a larger one, "back"; who then gets a tap at 10, 10.
    /// </summary>
    public static readonly TheoryData<string, Action<GameObject, GameObject>, string> Covers = new()
    {
        { "later sibling", (_, _) => { }, "front Click" },
        { "inactive", (front, _) => front.Active = false, "back Click" },
        { "listener off", (front, _) => front.Listen().Enabled = false, "back Click" },
        {
            "turned away",
            (front, _) =>
            {
                // Upright, the box reaches only 4 to each side, so a tap 10 to the right misses
                // it.
                front.Size = new(100, 8);
                front.Rotation = 90;
            },
            "back Click"
        },
        {
            "turned under the finger",
            (front, _) =>
            {
                // Now the long side runs through 10, 10, which is about 14 from the middle and
                // well within its half length of 50.
                front.Size = new(100, 8);
                front.Rotation = 45;
            },
            "front Click"
        },
        { "no size left", (front, _) => front.Scale = Vector2.Zero, "back Click" },
        {
            "canvas order",
            (front, back) =>
            {
                // The higher order lies in front, whatever the order of the siblings.
                front.Add<Canvas>().Order = 2;
                back.Add<Canvas>().Order = 3;
            },
            "back Click"
        },
        {
            "sorting layer",
            (front, back) =>
            {
                front.Add<Canvas>().Order = 2;
                // The layer counts before the order, so the 2 of the front canvas does not help
                // it.
                back.Add<Canvas>().Layer = SortingLayer.Guide;
            },
            "back Click"
        },
        { "room camera", (front, _) => front.Add<Canvas>().Camera = CanvasCamera.Room, "back Click" },
        { "lets pointers through", (front, _) => front.Add<Group>().BlocksPointers = false, "back Click" },
        { "frozen", (front, _) => front.Add<Group>().Interactable = false, "" },
        { "invisible", (front, _) => front.Add<Group>().Alpha = 0, "front Click" },
        {
            "masked",
            (front, _) =>
            {
                // The mask shows only 150 to 250 across. The button keeps its place in the middle,
                // so it is masked there and can't be touched.
                var mask = Box("mask", 200, 0, 100, 100);
                mask.Add<RectMask>();
                front.SetParent(mask, true);
            },
            "back Click"
        },
        { "under a picture", (_, _) => Box("picture", 0, 0, 100, 100).Add<Image>(), "front Click" },
        { "under a touched picture", (_, _) => Box("picture", 0, 0, 100, 100).Add<Image>().Touch = true, "" },
        { "through a spotlight's hole", (_, _) => Cover(new(new(10, 10), new(30, 30))), "front Click" },
        { "beside a spotlight's hole", (_, _) => Cover(new(new(25, 25), new(32, 32))), "" },
        { "corner of a rectangular hole", (_, _) => Cover(new(new(25, 25), new(32, 32), Round: false)), "front Click" },
    };

    /// <summary>
    /// The cover catches every tap outside its hole. A round hole of 32 at 25, 25 has a radius of
    /// 16, and 10, 10 is about 21 away, so the tap is caught. The rectangular one reaches from 9 to
    /// 41 and lets it through.
    /// </summary>
    private static void Cover(SpotlightHole hole)
    {
        var cover = Box("cover", 0, 0, 500, 500).Add<Spotlight>();
        cover.Touch = true;
        cover.Holes.Add(hole);
    }

    /// <summary>
    /// An empty result means that something in front took the tap without handling it: a frozen
    /// group does so, while one that does not block pointers lets it through. Being invisible
    /// changes nothing.
    /// </summary>
    [Theory, MemberData(nameof(Covers), DisableDiscoveryEnumeration = true)]
    public void TheFrontMostCatcherGetsTheTap(string name, Action<GameObject, GameObject> change, string expected)
    {
        var back = Clicks(Box("back", 0, 0, 200, 200));
        var front = Clicks(Box("front", 0, 0, 100, 100));
        change(front, back);
        Assert.Equal((name, expected), (name, ToldByTap(10, 10)));
    }

    [Fact]
    public void ParentsHandleWhatChildrenDoNot()
    {
        var behind = Clicks(Box("behind", 0, 0, 400, 400));
        var list = Takes(Box("list", 0, 0, 300, 300), PointerKind.Drag, PointerKind.Wheel);
        var button = Clicks(Box("button", 0, 0, 100, 100, list));

        Assert.Equal("button Click", ToldByTap(0, 0));
        // The list has no handler for clicks, yet it covers what lies behind, so this tap reaches
        // nobody.
        Assert.Equal("", ToldByTap(120, 0));
        Assert.Same(button, Pointer.NodeAt(Pixel(0, 0)));
        // Asked for a kind, NodeAt goes up from the button to the first parent that handles it.
        Assert.Same(list, Pointer.NodeAt(Pixel(0, 0), PointerKind.Drag));

        Pointer.Wheel(Pixel(0, 0), new(0, 1));
        Pointer.Down(Pixel(0, 0));
        Pointer.Move(Pixel(0, 50));
        Pointer.Up(Pixel(0, 50));
        Host.Frame(1 / 60f);
        Assert.Equal("list Wheel, list Drag", Told());

        Host.Step(1);
        // The hint lies over the list; whatever it passes on reaches the button, but never the same listener twice.
        var hint = PassesOn(Box("hint", 0, 0, 300, 300), PointerKind.Click);
        PassesOn(Box("touched", 0, 0, 50, 50, hint), PointerKind.Enter);
        // Nothing on the inner box takes clicks, so its parent, the hint, gets the click and
        // passes it on to the button, where it ends.
        Assert.Equal("touched Enter, hint Click, button Click", ToldByTap(0, 0));
        // Without the button the click ends at the list, which takes none but still covers the
        // node behind. Only when the list is gone too does it get there.
        button.Destroy();
        Host.Step(1);
        Assert.Equal("hint Click", ToldByTap(0, 0));
        list.Destroy();
        Assert.Equal("hint Click, behind Click", ToldByTap(0, 0));
    }

    [Fact]
    public void ADragOrLongPressThatSomebodyTookDoesNotClick()
    {
        PointerKind[] all = [PointerKind.Down, PointerKind.Up, PointerKind.Click, PointerKind.EndDrag];
        var node = Takes(Box("a", 0, 0, 200, 200), all);
        // Presses at the first place, holds for the given seconds, moves through all places and
        // lets go at the last.
        void Gesture(float seconds, params float[] places)
        {
            Pointer.Down(Pixel(places[0], 0));
            Host.Step(seconds);
            foreach (var x in places)
                Pointer.Move(Pixel(x, 0));
            Pointer.Up(Pixel(places[^1], 0));
            Host.Frame(1 / 60f);
        }
        // A way of 5 is still a click, while one of 50 is a drag and ends without a click.
        Gesture(0.1f, 0, 5);
        Assert.Equal("a Down, a Up, a Click", Told());
        Gesture(0.1f, 0, 50);
        Assert.Equal("a Down, a Up, a EndDrag", Told());
        // Nobody listens for a long press yet, so even a long hold clicks.
        Gesture(0.7f, 0);
        Assert.Equal("a Down, a Up, a Click", Told());
        // A long press must be counted in real time, since game time stands still from here on.
        Time.Scale = 0;
        Takes(node, PointerKind.LongPress);
        Gesture(0.7f, 0);
        Assert.Equal("a Down, a LongPress, a Up", Told());
        // The finger ends at 150, outside the box that reaches to 100, but the pressed node still
        // gets its up and the end of the drag.
        Gesture(0.1f, 0, 150);
        Assert.Equal("a Down, a Up, a EndDrag", Told());

        Pointer.Down(Pixel(0, 0));
        // A cancelled press ends with an up and no click.
        Pointer.Cancel();
        Host.Frame(1 / 60f);
        Assert.Equal("a Down, a Up", Told());
        Assert.False(Pointer.IsDown);
    }

    [Fact]
    public void ADraggedThingStaysUnderTheFinger()
    {
        Screen.Resize(667, 375);
        var outer = Box("outer", 0, 0, 600, 600);
        // The inner box hears the drag begin but passes it on, so the drag goes to the outer one.
        // The button on top takes only clicks and does not hold it up.
        var inner = PassesOn(Box("inner", 0, 0, 600, 600, outer), PointerKind.BeginDrag);
        Takes(Box("button", 0, 0, 600, 600, inner), PointerKind.Click);
        var way = Vector2.Zero;
        // The sum must equal the finger's whole way in the units of the scene, not in pixels of
        // this smaller screen. It includes the first stretch, before the press counted as a drag.
        outer.Listen().On(PointerKind.Drag, pointer => way += pointer.Delta);
        Pointer.Down(Pixel(0, 0));
        for (var x = 1; x <= 100; x++)
            Pointer.Move(Pixel(x, 2 * x));
        Host.Frame(1 / 60f);
        Screen.Resize(1334, 750);
        Assert.Equal("inner BeginDrag", Told());
        Assert.Equal(100, way.X, 0.01);
        Assert.Equal(200, way.Y, 0.01);
    }

    [Fact]
    public void APressClicksWhatThePlayerSawWhenItBegan()
    {
        var button = Clicks(Box("button", 0, 0, 100, 100));
        // Pressed, the button shrinks from 50 to 45 on each side, so the release at 49 is outside
        // it and must still click.
        button.Listen().On(PointerKind.Down, _ => button.Scale = new(0.9f));
        Assert.Equal("button Click", ToldByTap(49, 49));

        button.Scale = Vector2.One;
        // The window opens under the finger between press and release. Neither it nor the button
        // it now covers may get this click.
        button.Listen().On(PointerKind.Down, _ => Clicks(Box("new window", 0, 0, 500, 500)));
        Assert.Equal("", ToldByTap(0, 0));
        Host.Step(1);
        Assert.Equal("new window Click", ToldByTap(0, 0));

        Root.Node.DestroyChildren();
        Clicks(Box("behind", 0, 0, 100, 100));
        var closing = Clicks(Box("closing", 0, 0, 100, 100));
        // The press belonged to the button that is gone, so the release must not click the one
        // behind it.
        closing.Listen().On(PointerKind.Down, _ => closing.Destroy());
        Assert.Equal("", ToldByTap(0, 0));
        Host.Step(1);
        Assert.Equal("behind Click", ToldByTap(0, 0));
    }

    private sealed class Late : Component
    {
        /// <summary>
        /// The test puts its own list here, so that notes from the routine and from the pointer
        /// keep their common order.
        /// </summary>
        public List<string> Notes = [];

        public IEnumerator Show()
        {
            yield return Wait.EndOfFrame;
            Notes.Add("shown");
        }
    }

    [Fact]
    public void ATapShowsItsEffectInTheSameFrame()
    {
        var node = Box("a", 0, 0, 100, 100);
        var late = node.Add<Late>();
        late.Notes = Notes;
        // This handler fails first, and the next one on the same listener must still run.
        node.Listen().On(PointerKind.Click, _ => throw new InvalidOperationException("broken"));
        node.Listen().On(PointerKind.Click, _ => late.StartRoutine(late.Show()));
        // The target is null where a press hits nothing.
        Pointer.WentDown += pointer => Notes.Add($"down on {pointer.Target?.Name ?? "nothing"}");
        Assert.Equal("down on a, shown", ToldByTap(0, 0));
        Assert.Single(Lines, static line => line.Contains("broken"));
        Assert.Equal("down on nothing", ToldByTap(300, 300));
    }

    [Fact]
    public void TheMouseEntersAndLeavesWhatMovesUnderIt()
    {
        var node = Takes(Box("a", 0, 0, 100, 100), PointerKind.Enter, PointerKind.Exit);
        Pointer.Move(Pixel(0, 0));
        Host.Frame(1 / 60f);
        // The mouse stays still and the node moves away, so what lies under the pointer must be
        // looked up each frame and not only on a move.
        node.Anchored = new(200, 0);
        Host.Frame(1 / 60f);
        Assert.Equal("a Enter, a Exit", Told());
    }

    [Fact]
    public void RoomsAreTouchedThroughTheirMovingCamera()
    {
        var room = new GameObject("room");
        room.Add<Canvas>().Camera = CanvasCamera.Room;
        Clicks(Box("lamp", 400, 100, 20, 20, room));
        // One unit of the camera's position is 100 units of the room, so 4, 1 puts the lamp at
        // 400, 100 in the middle of the screen.
        Camera.Room.Position = new(4, 1);
        Camera.Room.Zoom = 2;
        // Zoom 2 makes the lamp reach 20 from the middle instead of 10, so 15 hits and 25 misses.
        Assert.Equal("lamp Click", ToldByTap(15, 15));
        Assert.Equal("", ToldByTap(25, 0));
    }

    [Fact]
    public void AMovingMouseMakesNoGarbage()
    {
        for (var i = 0; i < 20; i++)
            Clicks(Box("a", i * 10, 0, 100, 100));
        void Move()
        {
            for (var i = 0; i < 100; i++)
            {
                // Presses at 0, 10, 20 and so on and releases at 7, 17, 27, so both held and free
                // moves are counted.
                if (i % 10 == 0)
                    Pointer.Down(Pixel(i, 0));
                Pointer.Move(Pixel(i, i % 30));
                if (i % 10 == 7)
                    Pointer.Up(Pixel(i, 0));
                Host.Frame(1 / 60f);
            }
        }
        // What is made or grows only at first has done so after two rounds.
        Move();
        Root.Node.DestroyChildren();
        // Move never turns the wheel, so this handler stays silent. A note would make a string and
        // spoil the count.
        Takes(Box("a", 0, 0, 300, 300), PointerKind.Wheel);
        Move();
        // Counts this thread only, so work on other threads can't disturb a result that has to be
        // exactly zero.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Move();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
