/*
 * Lets a small component, Actor, note its hooks and compares the whole sequence with an expected
 * text. Actors share one static delegate, Act, which a test sets directly or through Tell before
 * the hooks it wants to see. Host.Frame runs a frame, and Told returns the notes joined by commas
 * and empties them, so each check covers only what came since the last. The last test replaces
 * fixed sequences with random changes and checks the order of each actor's hooks by rule.
 */
using System.Collections;
using Engine.Animation;
using Engine.Input;
using Engine.Prefabs;

namespace Engine.Tests;

/// <summary>The order of hooks in a frame, also when a tree changes while its hooks run.</summary>
public class FrameTests : Scene
{
    /// <summary>
    /// Lets the prefab texts below name Actor as an element.
    /// </summary>
    public FrameTests() => Prefab.Register(typeof(FrameTests).Assembly);

    /// <summary>Does in each hook what the test says.</summary>
    private sealed class Actor : Component
    {
        /// <summary>
        /// Static because Awake runs inside Add, before the caller holds the component and could
        /// set anything on it.
        /// </summary>
        public static Action<Actor, string> Act = static (_, _) => { };

        protected override void Awake() => Act(this, "awake");

        protected override void OnEnable() => Act(this, "enable");

        protected override void Start() => Act(this, "start");

        protected internal override void Update(float dt) => Act(this, "update");

        protected internal override void LateUpdate(float dt) => Act(this, "late");

        protected override void OnDisable() => Act(this, "disable");

        protected override void OnDestroy() => Act(this, "destroy");

        /// <summary>
        /// The clip in the prefab text calls this by its name, so a new name must be changed there
        /// too.
        /// </summary>
        [ClipCall]
        public void OnClip() => Act(this, "clip");
    }

    /// <summary>Notes only these hooks from now on, or all of them if none is named.</summary>
    private void Tell(params string[] hooks) =>
        Actor.Act = (actor, hook) =>
        {
            if (hooks.Length == 0 || hooks.Contains(hook))
                Notes.Add($"{hook} {actor.Node.Name}");
        };

    /// <summary>
    /// Notes the name once for each wait that has passed. A single null wait is passed as [null],
    /// since a bare null would be taken as the array itself and fail in the loop.
    /// </summary>
    private IEnumerator Steps(string name, params object?[] waits)
    {
        foreach (var wait in waits)
        {
            yield return wait;
            Notes.Add(name);
        }
    }

    [Fact]
    public void HooksRunInTheirOrder()
    {
        Tell();
        var node = new GameObject("a");
        node.Add<Actor>();
        // Awake and enable run within Add, while start waits for the next frame.
        Assert.Equal("awake a, enable a", Told());
        Host.Frame(0.01f);
        Assert.Equal("start a, update a, late a", Told());

        // On an inactive node only awake runs. Enable follows when the node is switched on, and
        // start in the frame after that.
        var hidden = new GameObject("b") { Active = false };
        hidden.Add<Actor>();
        Host.Frame(0.01f);
        Assert.Equal("awake b, update a, late a", Told());
        hidden.Active = true;
        Assert.Equal("enable b", Told());
        Host.Frame(0.01f);
        // All updates come before the first late update, so the hooks go by phase and not by
        // actor.
        Assert.Equal("start b, update a, update b, late a, late b", Told());

        // A destroyed node counts as false and can't be found from this moment, but its disable
        // and destroy hooks wait for the end of the next frame.
        node.Destroy();
        Assert.False(node);
        Assert.Null(Root.TryFind("a"));
        Assert.Equal("", Told());
        Host.Frame(0.01f);
        Assert.Equal("update b, late b, disable a, destroy a", Told());
        // A component destroyed by itself, outside a frame, gets both hooks at once, unlike those
        // of a destroyed node.
        hidden.Get<Actor>()!.Destroy();
        Assert.Equal("disable b, destroy b", Told());
    }

    [Fact]
    public void AnExceptionStopsOnlyItsOwnHook()
    {
        Actor.Act = (actor, hook) =>
        {
            if (hook == "update" && actor.Node.Name == "bad")
                throw new InvalidOperationException("broken");
            Notes.Add($"{hook} {actor.Node.Name}");
        };
        // The bad actor comes first, so the good one is updated only if the exception does not end
        // the round.
        new GameObject("bad").Add<Actor>();
        new GameObject("good").Add<Actor>();
        Host.Frame(0.01f);
        Assert.Contains("update good", Notes);
        Assert.Contains(Lines, line => line.Contains("Actor on 'bad'") && line.Contains("broken"));
    }

    [Fact]
    public void TheStepsOfAFrameFollowEachOther()
    {
        Actor.Act = static (_, _) => { };
        var row = GameObject.Instantiate(
            Prefab.Read(
                """
                <Node size="200 100"><HorizontalLayout /><Node name="Part" size="20 20" />
                  <Clip name="play" length="0"><Event at="0" call="OnClip" /></Clip>
                </Node>
                """,
                "row.xml"
            )
        );
        var actor = row.Add<Actor>();
        var late = new GameObject("late") { Size = new(10, 10) };
        // Gets awake, enable and start over with while Act does nothing, so that the next frame
        // holds only the steps under test.
        Host.Frame(0.01f);

        Tell("update", "late", "clip", "destroy");
        row.Name = "row";
        row.Listen()
            .On(PointerKind.Click, _ =>
            {
                Notes.Add("input");
                // Work posted by posted work still runs in this frame, before the updates: "work,
                // more" precedes "update row".
                MainThread.Post(() =>
                {
                    Notes.Add("work");
                    MainThread.Post(() => Notes.Add("more"));
                });
            });
        actor.StartRoutine(Steps("routine", [null]));
        row.Get<Animator>()!.Play("play");
        // A tween of no length still reports once, in this frame, just as the clip of no length
        // still fires its event at 0.
        Tweens.Number(0, 1, 0, _ => Notes.Add("tween"));
        actor.StartRoutine(AtEnd());
        Pointer.Down(Screen.Size / 2);
        Pointer.Up(Screen.Size / 2);
        Host.Frame(0.01f);
        Assert.Equal("input, work, more, update row, routine, clip row, tween, late row, end 10, destroy row", Told());

        IEnumerator AtEnd()
        {
            yield return null;
            // The layout runs after this step and before the end of the frame, so the new child
            // already has its place there.
            late.SetParent(row);
            yield return Wait.EndOfFrame;
            // The row centres its children without gaps: widths of 20 and 10 reach from -15 to 15,
            // which puts the middle of the second at 10.
            Notes.Add($"end {late.Position.X}");
            // Even a node destroyed this late gets its destroy hook in the same frame.
            row.Destroy();
        }
    }

    /// <summary>
    /// Two siblings, "a" and "b": what "a" does in a hook, and which hooks still run in this frame and the next.
    /// </summary>
    public static readonly TheoryData<string, Action<GameObject>, string> Changes = new()
    {
        { "awake", a => a.Destroy(), "awake a, awake b, enable b, start b, update b, destroy a, update b" },
        { "awake", a => a.Find("../b")!.Destroy(), "awake a, enable a, start a, update a, update a" },
        { "awake", a => a.Get<Actor>()!.Destroy(), "awake a, destroy a, awake b, enable b, start b, update b, update b" },
        { "awake", a => a.Active = false, "awake a, awake b, enable b, start b, update b, update b" },
        {
            "enable",
            a => a.SetParent(null),
            "awake a, awake b, enable a, enable b, start a, start b, update a, update b, update a, update b"
        },
        { "enable", a => a.Active = false, "awake a, awake b, enable a, disable a, enable b, start b, update b, update b" },
        { "enable", a => a.Parent!.Destroy(), "awake a, awake b, enable a, disable a, destroy a, destroy b" },
        {
            "start",
            a => a.Destroy(),
            "awake a, awake b, enable a, enable b, start a, start b, update b, disable a, destroy a, update b"
        },
        {
            "start",
            a => a.Get<Actor>()!.Enabled = false,
            "awake a, awake b, enable a, enable b, start a, disable a, start b, update b, update b"
        },
        {
            "update",
            a => a.Find("../b")!.Destroy(),
            "awake a, awake b, enable a, enable b, start a, start b, update a, disable b, destroy b, update a"
        },
        {
            "update",
            _ => throw new InvalidOperationException("no"),
            "awake a, awake b, enable a, enable b, start a, start b, update a, update b, update a, update b"
        },
    };

    /// <summary>
    /// In the expected texts all awakes come before the first enable, and a second update belongs
    /// to the second frame. A node destroyed in its own awake is never enabled, so it gets destroy
    /// without disable. One destroyed in start misses its update but gets disable and destroy at
    /// the end of that frame. An actor destroyed before its awake leaves no notes.
    /// </summary>
    [Theory, MemberData(nameof(Changes), DisableDiscoveryEnumeration = true)]
    public void ATreeMayChangeInAnyHook(string when, Action<GameObject> change, string expected)
    {
        var top = Prefab.Read(
            """<Node name="top"><Node name="a"><Actor /></Node><Node name="b"><Actor /></Node></Node>""",
            "top.xml"
        );
        // The change is made once; otherwise a change in update would come again in the second
        // frame.
        var changed = false;
        Actor.Act = (actor, hook) =>
        {
            if (hook == "late")
                return;
            Notes.Add($"{hook} {actor.Node.Name}");
            if (hook != when || actor.Node.Name != "a" || changed)
                return;
            changed = true;
            change(actor.Node);
        };
        GameObject.Instantiate(top).Name = "top";
        Host.Frame(0.01f);
        Host.Frame(0.01f);
        // Comparing pairs makes a failure name the hook as well.
        Assert.Equal((when, expected), (when, Told()));
    }

    [Fact]
    public void ChildrenMayChangeWhileSomebodyWalksThem()
    {
        var top = new GameObject("top");
        foreach (var name in "abcd")
            _ = new GameObject($"{name}", top);
        // The walk keeps to the children there were when it began: b is visited though a's turn
        // destroyed it, and the four new nodes are not. Afterwards c is first, b is gone and the
        // new ones stand last.
        foreach (var child in top.Children)
        {
            Notes.Add(child.Name);
            if (child.Name == "a")
                top.Find("b")!.Destroy();
            if (child.Name == "c")
                child.SetFirst();
            _ = new GameObject("new", top);
        }
        Assert.Equal("a, b, c, d", Told());
        Assert.Equal("c a d new new new new", string.Join(' ', top.Children.Select(child => child.Name)));
        // Destroyed children leave the list at once, without waiting for a frame.
        foreach (var child in top.Children)
            child.Destroy();
        Assert.Empty(top.Children);
    }

    [Fact]
    public void WhatIsBornBelowADestroyedNodeNeverLives()
    {
        var window = new GameObject("window");
        var panel = new GameObject("panel", window);
        window.Destroy();
        Tell("awake", "enable", "update", "destroy");
        // The panel counts as destroyed along with its window, so whatever is put below it is dead
        // from the start, the prefab's inner node included.
        var clone = GameObject.Instantiate(Prefab.Read("""<Node><Node name="a"><Actor /></Node></Node>""", "late.xml"), panel);
        var added = panel.Add<Actor>();
        clone.Active = false;
        // Changes to a destroyed node are ignored without an exception, so the position stays at
        // zero.
        clone.Position = new(5, 5);
        // What is destroyed counts as false.
        Assert.All<bool>([clone, added, new GameObject("later", panel), clone.Find("a")], Assert.False);
        Assert.Equal(new(0, 0), clone.Position);
        // A routine started on a destroyed owner is done at once and never notes its name.
        Assert.True(added.StartRoutine(Steps("routine", [null])).IsDone);
        Host.Step(0.1f);
        // Not even destroy is told, because awake never ran.
        Assert.Equal("", Told());
    }

    [Fact]
    public void WhatComesLastInAFrameIsReadyForItsPicture()
    {
        Tell("start", "update");
        var owner = new GameObject("owner").Add<Actor>();
        Host.Frame(0.01f);
        owner.StartRoutine(Open());
        // Drops the notes of the first frame.
        Told();
        Host.Frame(0.01f);
        Assert.Equal("update owner, start window", Told());

        static IEnumerator Open()
        {
            yield return Wait.EndOfFrame;
            // Made when the updates of this frame are over, it still gets its start now, while its
            // update waits for the next frame.
            new GameObject("window").Add<Actor>();
        }
    }

    /// <summary>
    /// Whatever happens to a tree, even from within its hooks, each component gets its hooks once and in order.
    /// </summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void EveryComponentLivesOneOrderlyLife(int seed)
    {
        var random = new Random(seed);
        // The last hook of each actor that changed its state. Start, update and late are checked
        // against it but never stored.
        var state = new Dictionary<Actor, string>();
        var faults = new List<string>();
        var depth = 0;
        Actor.Act = Live;
        for (var i = 0; i < 3000; i++)
        {
            Change();
            // Ten changes pile up between frames, so hooks that wait for a frame meet a tree that
            // has moved on.
            if (i % 10 == 0)
                Host.Frame(0.01f);
        }
        // Runs the destroy hooks that still wait, or actors already gone from the tree would seem
        // unfinished.
        Host.Frame(0.01f);
        var alive = Root.Node.GetBelow<Actor>();
        foreach (var (actor, last) in state)
        {
            // An actor gone from the tree must have ended with destroy and a running one with
            // enable. The others were either never enabled or disabled last.
            var fits =
                !alive.Contains(actor) ? last == "destroy"
                : actor.IsRunning ? last == "enable"
                : last is "awake" or "disable";
            if (!fits)
                faults.Add($"ended as '{last}'");
        }
        Assert.Empty(faults);
        Assert.Empty(Lines);
        // Fails a run that made or kept too few actors to prove anything.
        Assert.True(state.Count > 300 && alive.Count > 5);

        // Notes each hook, and now and then changes the tree from within it.
        void Live(Actor actor, string hook)
        {
            // An actor not seen before yields an empty text, which only awake may follow.
            var before = state.GetValueOrDefault(actor, "");
            // The frame hooks are right only while the actor is enabled and its node active up the
            // tree. Destroy falls to the last case, so an enabled actor must be disabled first.
            var fits = hook switch
            {
                "awake" => before == "",
                "enable" => before is "awake" or "disable",
                "start" or "update" or "late" => before == "enable" && actor.Node.ActiveInTree && actor.Enabled,
                "disable" => before == "enable",
                _ => before is "awake" or "disable",
            };
            if (!fits)
                faults.Add($"{hook} after '{before}'");
            // Stored before the nested change, which may run further hooks on this same actor and
            // must find its new state.
            if (hook is not ("start" or "update" or "late"))
                state[actor] = hook;
            // One hook in twelve makes a change. Such changes nest four deep at most, which keeps
            // hooks from setting off each other without end.
            if (depth > 3 || random.Next(12) > 0)
                return;
            depth++;
            Change();
            depth--;
        }

        void Change()
        {
            var nodes = Root.Node.GetBelow<Actor>();
            var node = nodes.Count == 0 ? Root.Node : nodes[random.Next(nodes.Count)].Node;
            // With more than 60 actors the draw ends at 7, so nothing is added until the tree has
            // thinned. Otherwise 8 copies a node and 9 and 10 make a new one.
            switch (random.Next(nodes.Count > 60 ? 8 : 11))
            {
                case 0:
                    node.Destroy();
                    break;
                case 1:
                    node.Active = !node.Active;
                    break;
                case 2:
                    node.Get<Actor>()?.Destroy();
                    break;
                case 3 or 4:
                    if (node.Get<Actor>() is { } actor)
                        actor.Enabled = !actor.Enabled;
                    break;
                case 5:
                    // The new parent may be the node itself or one below it. The call must bear
                    // that without an exception, which would end the test or leave a line.
                    node.SetParent(
                        nodes.Count == 0 ? null : nodes[random.Next(nodes.Count)].Node,
                        keepPlace: random.Next(2) == 0
                    );
                    break;
                case 6:
                    node.SiblingIndex = random.Next(5);
                    break;
                case 7:
                    node.Active = true;
                    break;
                case 8 when node != Root.Node:
                    // A copy may go below its own source, which makes the tree deeper. For the
                    // root the guard fails and the default case runs.
                    GameObject.Instantiate(node, random.Next(2) == 0 ? node : null);
                    break;
                default:
                    new GameObject("n", random.Next(2) == 0 ? node : null).Add<Actor>();
                    break;
            }
        }
    }
}
