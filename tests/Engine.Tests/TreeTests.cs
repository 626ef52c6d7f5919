using System.Collections;
using System.Numerics;
using Engine.Animation;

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

        var hidden = new GameObject("b") { Active = false };
        hidden.Add<Probe>();
        Host.Frame(0.01f);
        Assert.Equal("awake b, update a, late a", Taken());
        hidden.Active = true;
        Assert.Equal("enable b", Taken());
        Host.Frame(0.01f);
        Assert.Equal("start b, update a, update b, late a, late b", Taken());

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
        Assert.Equal(new Vector2(290, 140), corner.CanvasPosition);
        var filling = new GameObject("filling", panel);
        filling.Stretch(5);
        Assert.Equal(new Vector2(390, 190), filling.Size);
        panel.Size = new(600, 200);
        Assert.Equal(new Vector2(590, 190), filling.Size);
        Assert.Equal(new Vector2(390, 140), corner.CanvasPosition);
        panel.Rotation = 90;
        panel.Scale = new(2);
        Assert.True(Vector2.Distance(new(100 - 180, 50 + 580), corner.CanvasPosition) < 0.01f);
        Assert.True(corner.Contains(corner.CanvasPosition + new Vector2(10, -10)));

        var place = corner.CanvasPosition;
        corner.SetParent(Root.Node, keepPlace: true);
        Assert.True(Vector2.Distance(place, corner.CanvasPosition) < 0.01f);
        Assert.Equal(2, corner.Scale.X, 3);
    }

    private static IEnumerator Walk(List<string> steps)
    {
        steps.Add("now");
        yield return null;
        steps.Add("next");
        yield return Inner(steps);
        yield return Wait.Seconds(0.5f);
        steps.Add("later");
        yield return Wait.EndOfFrame;
        steps.Add("end");
    }

    private static IEnumerator Inner(List<string> steps)
    {
        steps.Add("inner");
        yield return null;
        steps.Add("inner end");
    }

    private static IEnumerator Fail()
    {
        yield return null;
        throw new InvalidOperationException("oops");
    }

    [Fact]
    public void RoutinesRunAtOnceWaitAndEndWithTheirOwner()
    {
        var owner = new GameObject("owner").Add<Probe>();
        List<string> steps = [];
        owner.StartRoutine(Fail());
        var routine = owner.StartRoutine(Walk(steps));
        Assert.Equal("now", string.Join(",", steps));
        Host.Frame(0.01f);
        Host.Frame(0.01f);
        Assert.Equal("now,next,inner,inner end", string.Join(",", steps));
        Host.Step(0.45f);
        Assert.Equal(4, steps.Count);
        Host.Step(0.1f);
        Assert.Equal("end", steps[^1]);
        Assert.True(routine.IsDone);
        Assert.Contains(Lines, line => line.Contains("oops"));

        steps.Clear();
        owner.StartRoutine(Walk(steps));
        owner.Node.Active = false;
        Host.Step(1);
        owner.Node.Active = true;
        Host.Step(1);
        Assert.Equal("now", string.Join(",", steps));
        owner.Node.Active = false;
        Assert.True(owner.StartRoutine(Walk(steps)).IsDone);
        Assert.Single(steps);
    }

    [Fact]
    public void TweensEndInEveryWayExactlyOnce()
    {
        List<string> calls = [];
        Tween Move(GameObject node, string name) =>
            node.MoveTo(new(100, 0), 0.5f)
                .SetEase(Ease.Linear)
                .OnComplete(() => calls.Add(name + " complete"))
                .OnKill(() => calls.Add(name + " kill"));

        var node = new GameObject("node");
        Move(node, "plain");
        node.Position = new(50, 0);
        Host.Step(0.25f);
        Assert.Equal(75, node.Position.X, 1);
        Host.Step(0.25f);
        Assert.Equal("plain complete, plain kill", string.Join(", ", calls));

        calls.Clear();
        var killed = Move(node, "killed");
        killed.Kill();
        killed.Kill();
        Move(node, "jumped").Complete();
        var kept = Move(node, "kept").Keep();
        var doomed = new GameObject("doomed");
        Move(doomed, "doomed");
        doomed.Destroy();
        Host.Step(0.6f);
        Assert.Equal("killed kill, jumped complete, jumped kill, doomed kill, kept complete", string.Join(", ", calls));
        kept.Kill();
        Assert.Equal("kept kill", calls[^1]);
    }

    [Fact]
    public void SequencesLoopForwardAndBack()
    {
        List<string> calls = [];
        var node = new GameObject("node");
        Tweens
            .Sequence(node)
            .Append(node.MoveTo(new(100, 0), 0.5f).SetEase(Ease.Linear))
            .AppendCall(() => calls.Add("there"))
            .Append(node.MoveTo(new(0, 0), 0.5f).SetEase(Ease.Linear))
            .SetLoops(2)
            .OnComplete(() => calls.Add("done"));
        Host.Step(0.75f);
        Assert.Equal(50, node.Position.X, 0.5f);
        Host.Step(0.5f);
        Assert.Equal(50, node.Position.X, 0.5f);
        Host.Step(0.8f);
        Assert.Equal("there,there,done", string.Join(",", calls));

        node.ScaleTo(2, 0.2f).SetEase(Ease.Linear).SetLoops(-1, backAndForth: true);
        Host.Step(0.3f);
        Assert.Equal(1.5f, node.Scale.X, 0.05f);
        node.KillTweens();
        Host.Step(0.3f);
        Assert.Equal(1.5f, node.Scale.X, 0.05f);
    }
}
