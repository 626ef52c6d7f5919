/*
 * Checks the node tree: the order in which hooks run, what one throwing hook does to the rest, how
 * paths are looked up and how rectangles are placed. Probe writes each of its hooks with its
 * node's name into Calls, and Taken reads that list out and empties it, so an assertion judges
 * what has happened since the one before. Calls is static and outlives a test, so the constructor
 * clears it.
 */
using System.Numerics;

namespace Engine.Tests;

public class TreeTests : Scene
{
    private static readonly List<string> Calls = [];

    public TreeTests() => Calls.Clear();

    private sealed class Probe : Component
    {
        protected override void Awake() => Calls.Add("awake " + Node.Name);

        protected override void OnEnable() => Calls.Add("enable " + Node.Name);

        protected override void Start() => Calls.Add("start " + Node.Name);

        protected internal override void Update(float dt) => Calls.Add("update " + Node.Name);

        protected internal override void LateUpdate(float dt) => Calls.Add("late " + Node.Name);

        protected override void OnDisable() => Calls.Add("disable " + Node.Name);

        protected override void OnDestroy() => Calls.Add("destroy " + Node.Name);
    }

    private sealed class Thrower : Component
    {
        protected internal override void Update(float dt) => throw new InvalidOperationException("broken");
    }

    private static string Taken()
    {
        var text = string.Join(", ", Calls);
        Calls.Clear();
        return text;
    }

    [Fact]
    public void HooksRunInTheirOrder()
    {
        var node = new GameObject("a");
        node.Add<Probe>();
        Assert.Equal("awake a, enable a", Taken());
        Host.Frame(0.01f);
        Assert.Equal("start a, update a, late a", Taken());

        // Adding a component to an inactive node still wakes it, but enable, start and the updates
        // wait until the node is active. Its start then comes in the next frame, ahead of the
        // updates of both nodes.
        var hidden = new GameObject("b") { Active = false };
        hidden.Add<Probe>();
        Host.Frame(0.01f);
        Assert.Equal("awake b, update a, late a", Taken());
        hidden.Active = true;
        Assert.Equal("enable b", Taken());
        Host.Frame(0.01f);
        Assert.Equal("start b, update a, update b, late a, late b", Taken());

        // The node counts as gone at once, for the bool test and for paths, but its hooks wait for
        // the next frame. There it gets no more updates, and disable and destroy follow the late
        // updates. A destroyed component gets both at once.
        node.Destroy();
        Assert.False(node);
        Assert.Null(Root.TryFind("a"));
        Assert.Equal("", Taken());
        Host.Frame(0.01f);
        Assert.Equal("update b, late b, disable a, destroy a", Taken());
        hidden.Get<Probe>()!.Destroy();
        Assert.Equal("disable b, destroy b", Taken());
    }

    [Fact]
    public void AnExceptionStopsOnlyItsOwnHook()
    {
        new GameObject("bad").Add<Thrower>();
        new GameObject("good").Add<Probe>();
        Host.Frame(0.01f);
        Assert.Contains("update good", Calls);
        Assert.Contains(Lines, line => line.Contains("Thrower on 'bad'") && line.Contains("broken"));
    }

    [Fact]
    public void PathsFindInactiveChildrenAndNameWhatIsMissing()
    {
        var window = new GameObject("Window") { Active = false };
        var close = new GameObject("Close", new GameObject("Root", window));
        Assert.Same(close, Root.Find("Window/Root/Close"));
        Assert.Same(close, window.Find("Root/Close"));
        // A path begins among the direct children, and TryFind logs nothing when it fails; Find
        // logs one line.
        Assert.Null(window.TryFind("Close"));
        Assert.Empty(Lines);
        Assert.Null(window.Find("Root/Open"));
        Assert.Contains("'Root/Open'", Assert.Single(Lines));
    }

    [Fact]
    public void RectanglesFollowAnchorsPivotsTurnsAndScales()
    {
        var panel = new GameObject("panel") { Size = new(400, 200), Anchored = new(100, 50) };
        var corner = new GameObject("corner", panel)
        {
            AnchorMin = Vector2.One,
            AnchorMax = Vector2.One,
            Pivot = Vector2.One,
            Size = new(40, 20),
            Anchored = new(-10, -10),
        };
        // The panel's upper right corner is at (100 + 200, 50 + 100); 10 less each way gives (290,
        // 140).
        Assert.Equal(new Vector2(290, 140), corner.CanvasPosition);
        var filling = new GameObject("filling", panel);
        filling.Stretch(5);
        Assert.Equal(new Vector2(390, 190), filling.Size);
        panel.Size = new(600, 200);
        Assert.Equal(new Vector2(590, 190), filling.Size);
        Assert.Equal(new Vector2(390, 140), corner.CanvasPosition);
        // 290 to the right and 90 up, turned by a quarter and doubled.
        panel.Rotation = 90;
        panel.Scale = new(2);
        Assert.True(Vector2.Distance(new(100 - 180, 50 + 580), corner.CanvasPosition) < 0.01f);
        // After the quarter turn the corner's rectangle reaches right and down from its pivot, so
        // this point lies inside; unturned, it would lie outside.
        Assert.True(corner.Contains(corner.CanvasPosition + new Vector2(10, -10)));

        var place = corner.CanvasPosition;
        corner.SetParent(Root.Node, keepPlace: true);
        Assert.True(Vector2.Distance(place, corner.CanvasPosition) < 0.01f);
        Assert.Equal(2, corner.Scale.X, 3);
    }
}
